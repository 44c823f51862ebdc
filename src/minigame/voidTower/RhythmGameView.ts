import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { PoolMgr } from '../../core/pool/PoolMgr';
import { ResPath } from '../../core/res/ResPath';
import { type Tween, tween } from '../../engine/tween';
import { AudioClipPlayer } from '../../ui/audio/AudioClipPlayer';
import { AudioMgr } from '../../ui/audio/AudioMgr';
import { ClipStateType } from '../../ui/audio/ClipStateType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { CommonTipsDialog, TipsAnswer, type TipsDialogArgs } from '../../ui/common/dialog/CommonTipsDialog';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { MiniGameStageTable } from './MiniGameStageTable';
import { Judgement, RhythmGameModel } from './RhythmGameModel';
import type { NoteKind } from './RhythmNoteComponent';
import { RhythmTrack } from './RhythmTrack';
import { VoidTowerModule } from './VoidTowerModule';

/** Seconds before a game that begins anew. */
const BREATH = 0.5;
/** Of an opacity: nobody sees it, but it is drawn. */
const FAINT = 1;
const kinds: readonly NoteKind[] = [1, 2];

/** A layer of the void tower: the player taps along with the notes, for half as many points as it has notes. */
@RegisterClass('RhythmGameView')
export class RhythmGameView extends View<{ id: number }> {
  override isFullScreen = true;
  override coverNotch = true;
  private readonly titleLb = this.c('title', GameLabel);
  private readonly target = this.c('target', GameLabel);
  private readonly score = this.c('score', GameLabel);
  private readonly comboLb = this.c('comboLb', GameLabel);
  private readonly track = this.c('track', RhythmTrack);
  private readonly hitLine = this.g('hitLine');
  private readonly buttons = kinds.map(kind => this.c(`btn_${kind}`, ScaleButton));
  /** By `Judgement`. */
  private readonly effects = ['hit', 'good', 'miss'].map(name => this.g(name));
  private readonly lights = ['hit', 'good', 'miss'].map(name => this.c(`${name}Light`, SpinePlayer));
  private readonly reStar = this.c('reStar', ColorBtn);
  private readonly exit = this.c('exit', ColorBtn);
  private game?: RhythmGameModel;
  private music?: AudioClipPlayer;
  private pulse?: Tween;

  protected override onInit(): void {
    this.track.onJudged = judgement => this.onJudged(judgement);
    this.track.onOver = () => this.onOver();
  }

  override onOpen(): void {
    this.begin();
  }

  protected override onShow(): void {
    this.buttons.forEach((button, i) => {
      this.listen(button, TouchEventType.TouchStart, () => this.onTap(kinds[i]!));
    });
    this.listen(this.reStar, TouchEventType.Click, () => this.ask('确定重新开始？', () => this.begin(BREATH)));
    this.listen(this.exit, TouchEventType.Click, () => this.ask('确定退出游戏？', () => this.close()));
    this.loadMusic();
  }

  protected override onHide(): void {
    this.track.clear();
    this.game = undefined;
    this.stopMusic();
  }

  override refresh(): void {
    const { target = 0, score = 0, combo = 0 } = this.game ?? {};
    this.titleLb.string = `第${this.args.id}关`;
    this.target.string = `${target}分`;
    this.score.string = `${score}分`;
    this.comboLb.string = `${combo < 2 ? 0 : combo}`;
  }

  private begin(delay = 0): void {
    const [noteCount, groupCount, speed] = MiniGameStageTable.get(this.args.id)!.gameArgs!;
    this.game = new RhythmGameModel(noteCount, groupCount, speed);
    this.track.begin(this.game, delay);
    this.music?.stop();
    this.track.scheduleOnce(this.startMusic, delay);
    this.rehearse();
    this.refresh();
  }

  /** Every light once before the first note: pictures that only come with a hit would make the game stutter. */
  private rehearse(): void {
    for (const judgement of this.effects.keys()) this.flash(judgement, FAINT);
  }

  private flash(judgement: Judgement, opacity = 255): void {
    const effect = this.effects[judgement]!;
    Object.assign(effect, { active: true, opacity });
    this.lights[judgement]!.playOnce(['hit', 'ui_good', 'ui_miss'][judgement]!, () => {
      effect.active = false;
    });
  }

  private onTap(kind: NoteKind): void {
    this.pulse?.stop();
    this.pulse = tween(this.hitLine).to(0.05, { scale: 1.2 }).to(0.05, { scale: 1 }).start();
    this.track.tap(kind);
  }

  private onJudged(judgement: Judgement): void {
    for (const effect of this.effects) effect.active = false;
    this.flash(judgement);
    if (judgement !== Judgement.Miss) AudioMgr.Ins.playSound('hit_note');
    this.refresh();
  }

  private onOver(): void {
    const { isPassed: isPass } = this.game!;
    const { id: level } = this.args;
    this.close();
    VoidTowerModule.Ins.onHostGameResult(VoidTowerModule.Ins, [{ isPass, level }]);
  }

  /** The game goes on meanwhile: if it is over by then, the answer means nothing. */
  private ask(message: string, run: () => void): void {
    const { game } = this;
    const isSame = () => game === this.game;
    const question: TipsDialogArgs = {
      message,
      clickCB({ kind }) {
        if (kind === TipsAnswer.Confirm && isSame()) run();
      },
    };
    UIMgr.Ins.open(CommonTipsDialog, ViewLayerType.Tooltip, question);
  }

  /** In place of the game's own, as soon as it is there. */
  private loadMusic(): void {
    if (!AudioMgr.Ins.musicEnabled) return;
    this.music = PoolMgr.Ins.impl(AudioClipPlayer);
    this.music.on(ClipStateType.Loaded, () => AudioMgr.Ins.pauseBgm(), this);
    this.music.preload(ResPath.bgmPath('rhythm_game'));
  }

  /** Again and again: a song may be shorter than the game. */
  private readonly startMusic = (): void => this.music?.play(AudioMgr.Ins.bgmVolume, true);

  private stopMusic(): void {
    if (!this.music) return;
    PoolMgr.Ins.recover(this.music);
    this.music = undefined;
    AudioMgr.Ins.resumeBgm();
  }
}

/** All its waves are full, so that its notes always come at the same time. */
sampleArgs(RhythmGameView, () => ({ id: 10 }));
