import type { ActArgs } from '../../activity/view/ActWindow';
import { BaseActView } from '../../activity/view/BaseActView';
import { sampleAct } from '../../activity/view/sampleAct';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ResPath } from '../../core/res/ResPath';
import { EATYE } from '../../data/EATYE';
import { SummonerRankRules } from '../../player/summoner/SummonerRankRules';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { TextListItem } from '../../ui/common/text/cells/TextListItem';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { MarkStrip } from '../score/MarkStrip';
import { ScoreGame } from '../score/ScoreGame';
import type { ScoreData } from '../score/scoreData';
import { JumpHeroComponent } from './JumpHeroComponent';
import type { JumpActConfig } from './jumpAct';
import { sampleJump } from './sampleJump';

/** The jumping game of a festival, where each point pays. The player jumps in their own skin. */
@RegisterClass('ActJumpGameView')
export class ActJumpGameView extends BaseActView<JumpActConfig, ScoreData> {
  private readonly title = this.c('title', GameSprite);
  private readonly timeLeft = this.c('lb_time', GameLabel);
  private readonly lake = this.c('lake', GameSprite);
  private readonly caption = this.c('caption', GameLabel);
  private readonly best = this.c('number', GameLabel);
  private readonly marks = this.c('marks', MarkStrip);
  private readonly startPanel = this.g('startPanel');
  readonly startBtn = this.c('startBtn', ColorBtn);
  private readonly rules = this.c('rules', LayoutListView<TextListItem>);
  readonly board = this.c('board', JumpHeroComponent);
  private readonly game = new ScoreGame(this, 'gameScore');

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const { info, data } = this;
    if (!info?.config || !data) return;
    const [marks, config] = info.config;
    const { hGrade = 0 } = data;
    this.setTitleImage(this.title);
    this.startCountdown(this.timeLeft);
    this.caption.string = '最高分数';
    this.best.string = String(hGrade);
    this.marks.show(marks, hGrade);
    this.startPanel.active = !this.game.isOn;
    if (this.game.isOn) return;
    this.lake.source = ResPath.extPath('jump', config[7] || 'bg_lake');
    this.rules.items = config[6];
    this.board.hero.figure.model = SummonerRankRules.summonerModelPath();
    this.board.setup(config);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.startBtn, TouchEventType.Click, this.start);
  }

  protected override onHide(): void {
    super.onHide();
    this.game.leave(this.board.score);
  }

  private start(): void {
    this.game.begin();
    this.startPanel.active = false;
    this.board.play(score => this.game.end(score));
  }
}

sampleArgs(ActJumpGameView, () => sampleAct(EATYE.Act71, sampleJump, { hGrade: 230 } satisfies ScoreData));
