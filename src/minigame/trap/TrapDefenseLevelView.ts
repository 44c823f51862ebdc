/*
 * Leads the player through the levels: it resets the board, the bar and the labels for the saved
 * level, starts the game on a tap, and toggles the pause. The other parts are reached through the
 * shared TrapDefenseModel, which is given its labels here and sends back the events for a restart
 * or the next level. Both events end in startLevel, unless the last level has been won.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ResPath } from '../../core/res/ResPath';
import type { Node } from '../../engine/Node';
import { stopTweens, tween } from '../../engine/tween';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { goToLogin } from '../panel/goToLogin';
import { Copies } from '../score/Copies';
import { TrapDefenseEventType } from './TrapDefenseEventType';
import { TrapDefenseGame } from './TrapDefenseGame';
import { TrapDefenseModel } from './TrapDefenseModel';
import { TrapHeroBarComponent } from './TrapHeroBarComponent';
import { levelTable } from './trapBoard';
import { savedLevel } from './trapProgress';

/** Seconds in which the hand shows how to place a hero. */
const HAND_TIME = 2;

/** Stands before the login: the player places heroes, who keep monsters from a treasure. */
@RegisterClass('TrapDefenseLevelView')
export class TrapDefenseLevelView extends View {
  override isFullScreen = true;
  private readonly heroBar = this.c('heroBar', TrapHeroBarComponent);
  private readonly game = this.c('game', TrapDefenseGame);
  private readonly startBtn = this.c('startBtn', ColorBtn);
  private readonly levelLb = this.c('title', GameLabel);
  private readonly pauseIcon = this.c('pauseIcon', GameSprite);
  private readonly pauseMask = this.g('pauseMask');
  private readonly tipsLb = this.c('tipsLb', GameLabel);
  private readonly finger = this.g('finger');
  private readonly energyLb = this.c('energyLb', GameLabel);
  private readonly floatLb = this.g('floatLb');

  protected override onInit(): void {
    const floats = new Copies(this.floatLb);
    // The model writes to these labels without a check, so they must be set before a level starts,
    // shows a tip or changes the energy.
    Object.assign(TrapDefenseModel.Ins, { floats, costLb: this.energyLb, tipsLabel: this.tipsLb });
  }

  override onOpen(): void {
    this.startLevel();
    // Comes after startLevel, because the hint depends on the curLevel that is set there.
    this.showHint();
  }

  protected override onShow(): void {
    const model = TrapDefenseModel.Ins;
    this.listen(this.startBtn, TouchEventType.Click, this.onStart);
    this.listen(this.pauseIcon.node, 'touch-end', this.onPauseTap);
    this.listen(this.hint, 'touch-start', this.hideHint);
    this.listen(model, TrapDefenseEventType.Restart, this.startLevel);
    this.listen(model, TrapDefenseEventType.NextLevel, this.onNextLevel);
  }

  /**
   * The hand's tween repeats without end and the tip's timer may still be running, so both are
   * stopped here.
   */
  protected override onHide(): void {
    this.hideHint();
    TrapDefenseModel.Ins.stopCountdown();
  }

  private startLevel(): void {
    const model = TrapDefenseModel.Ins;
    // Read anew at each start. A win has already saved the following level, so winning level 3
    // makes this 4, while a restart after a defeat finds the same level again.
    model.curLevel = savedLevel();
    this.levelLb.string = `第${model.curLevel}关`;
    model.resetFloats();
    this.setStopped(false);
    this.startBtn.node.active = true;
    this.heroBar.resetBar();
    this.game.resetLevel();
    // resetFloats has stopped the timer that would have hidden an earlier tip, so the panel is
    // switched off by hand. This must come before popTips, which switches it on again.
    this.tipsLb.node.parent!.active = false;
    if (model.curLevel === 1) model.popTips('把灵将拖到空位上，别让小妖搬走宝箱！', 3);
  }

  private onStart(): void {
    this.game.startGame();
    this.startBtn.node.active = false;
  }

  private onPauseTap(): void {
    const model = TrapDefenseModel.Ins;
    this.setStopped(!model.isStop);
    // isStop already holds the new value: the first tap makes it true and sends Pause, the second
    // sends Resume.
    model.emit(model.isStop ? TrapDefenseEventType.Pause : TrapDefenseEventType.Resume);
  }

  private setStopped(isStop: boolean): void {
    TrapDefenseModel.Ins.isStop = isStop;
    this.pauseMask.active = isStop;
    this.pauseIcon.source = ResPath.commonPath(isStop ? 'btn_play' : 'btn_pause');
  }

  private onNextLevel(): void {
    // curLevel is still the level just won, as saving does not change it. With ten levels, 9 leads
    // on to 10, and 10 leads to the login.
    if (TrapDefenseModel.Ins.curLevel < levelTable.length) this.startLevel();
    else goToLogin(this.name);
  }

  // ---------------------------------------------------------------- the first hint

  private get hint() {
    return this.finger.parent!;
  }

  /** A hand drags a hero from its card to a slot, again and again. */
  private showHint(): void {
    const { finger, hint } = this;
    // Stops a hand that is still moving, and leaves the hint hidden on levels above 1.
    this.hideHint();
    if (TrapDefenseModel.Ins.curLevel > 1) return;
    hint.active = true;
    const [card, slot] = [this.heroBar.cards[2]!.node, this.game.slotsNode.children[1]!];
    // Both stand elsewhere when the phone is turned.
    const onUpdate = (_: Node, ratio: number) => {
      const from = card.toWorld();
      // Goes the given share of the way from card to slot: from x 80 to x 200, a ratio of 0.25
      // gives 110. The sum is in world coordinates, so it is converted for the finger's parent.
      finger.position = hint.toLocal(slot.toWorld().sub(from).mul(ratio).add(from));
    };
    // The tween has no target values and serves as a clock; onUpdate does the moving.
    tween(finger).to(HAND_TIME, {}, { onUpdate }).delay(0.1).repeatForever().start();
  }

  private hideHint(): void {
    stopTweens(this.finger);
    this.hint.active = false;
  }
}
