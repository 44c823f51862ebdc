import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { RandomUtil } from '../../../core/math/RandomUtil';
import { toast } from '../../../core/open/toast';
import { EATYE } from '../../../data/EATYE';
import type { ScoreData } from '../../../minigame/score/scoreData';
import { GameTune } from '../../../minigame/voidTower/GameTune';
import type { Judgement } from '../../../minigame/voidTower/RhythmGameModel';
import type { NoteKind } from '../../../minigame/voidTower/RhythmNoteComponent';
import { TapVerdict } from '../../../minigame/voidTower/TapVerdict';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { SpineModelComponent } from '../../../ui/common/model/SpineModelComponent';
import type { TextListItem } from '../../../ui/common/text/cells/TextListItem';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { sampleArgs } from '../../../ui/view/samples';
import { View } from '../../../ui/view/View';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { ActModule } from '../../ActModule';
import { type ActArgs, ActWindow } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import { ComboTapGame } from './ComboTapGame';
import { ComboTapScore } from './ComboTapScore';
import { ComboTapTrack } from './ComboTapTrack';
import type { ComboTapConfig } from './comboTap';
import { sampleComboTap } from './sampleComboTap';

const kinds: readonly NoteKind[] = [1, 2];

/** Notes run towards a ring, and the player taps along while somebody dances to it. */
@RegisterClass('ActComboTapView')
export class ActComboTapView extends ActWindow(View)<ActArgs> {
  override isFullScreen = true;
  override coverNotch = true;
  private readonly dancer = this.c('dancer', SpineModelComponent);
  private readonly startPanel = this.g('startPanel');
  private readonly rules = this.c('rules', LayoutListView<TextListItem>);
  private readonly attempts = this.c('attempts', GameLabel);
  readonly startBtn = this.c('startBtn', ColorBtn);
  private readonly gamePanel = this.g('gamePanel');
  private readonly lbNode = this.c('lbNode', GameLabel);
  private readonly comboLb = this.c('comboLb', GameLabel);
  readonly track = this.c('track', ComboTapTrack);
  private readonly verdict = this.c('verdict', TapVerdict);
  private readonly buttons = kinds.map(kind => this.c(`btn_${kind}`, ScaleButton));
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly tune = new GameTune('festival_tap');
  private readonly game = new ComboTapScore(this);
  private round?: ComboTapGame;

  private get config(): ComboTapConfig | undefined {
    return ActModule.Ins.getInfo<ComboTapConfig>(this.code)?.config ?? undefined;
  }

  protected override onInit(): void {
    this.track.onJudged = judgement => this.onJudged(judgement);
  }

  protected override onShow(): void {
    super.onShow();
    this.buttons.forEach((button, i) => {
      this.listen(button, TouchEventType.TouchStart, () => this.track.tap(kinds[i]!));
    });
    this.listen(this.startBtn, TouchEventType.Click, this.start);
    this.listen(this.closeBtn, TouchEventType.Click, this.leave);
  }

  protected override onHide(): void {
    super.onHide();
    this.game.drop();
    this.rest();
  }

  /** New data leaves a running game alone. */
  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const { isOn } = this.game;
    this.startPanel.active = !isOn;
    this.gamePanel.active = isOn;
    if (isOn) return;
    this.rest();
    this.attempts.string = `${this.game.plays}次`;
    this.rules.items = this.config?.[3][3] ?? [];
  }

  private rest(): void {
    this.track.clear();
    this.tune.stop();
    this.dancer.loopAction('daiji');
  }

  private start(): void {
    const { config } = this;
    if (!config || this.game.plays < 1) {
      toast.show('次数不足');
      return;
    }
    const [, points, patterns] = config[3];
    this.round = new ComboTapGame(RandomUtil.pick(patterns)!, points);
    this.game.begin();
    this.refresh();
    this.showScore();
    this.verdict.rehearse();
    this.track.begin(this.round);
    this.tune.start();
    this.dancer.loopAction('tiaowu');
  }

  /** While notes are still to come, only the game ends, and no play is lost. */
  private leave(): void {
    if (!this.track.isReleasing) {
      this.close();
      return;
    }
    this.game.drop();
    this.refresh();
  }

  private onJudged(judgement: Judgement): void {
    const round = this.round!;
    this.verdict.show(judgement);
    this.showScore();
    if (round.isOver) this.game.end(round.score);
  }

  private showScore(): void {
    const { score, combo } = this.round!;
    this.lbNode.string = `${score}分`;
    this.comboLb.string = `${combo < 2 ? 0 : combo}`;
  }
}

sampleArgs(ActComboTapView, () => sampleAct(EATYE.Act17, sampleComboTap, { count: 3 } satisfies ScoreData));
