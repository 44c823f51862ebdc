import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { EventDispatcher } from '../../core/events/EventDispatcher';
import { TimerMgr } from '../../core/time/TimerMgr';
import type { PointLike } from '../../engine/math';
import { stopTweens, tween } from '../../engine/tween';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import type { Copies } from '../score/Copies';
import { TrapDefenseEventType } from './TrapDefenseEventType';
import { levelTable } from './trapBoard';
import { saveLevel } from './trapProgress';

/** Energy for a monster that was killed. */
const BOUNTY = 5;

/** What all parts of the trap defence share. The screen hands it its labels and templates. */
@RegisterClass('TrapDefenseModel')
export class TrapDefenseModel extends EventDispatcher {
  static get Ins() {
    return single(TrapDefenseModel);
  }

  curLevel = 1;
  /** In `heroList`; -1 for none. */
  selectedHero = -1;
  isStop = false;
  KillNum = 0;
  killTarget = 0;

  costLb!: GameLabel;
  /** It stands in the panel that is shown with it. */
  tipsLabel!: GameLabel;
  monsters!: Copies;
  /** Numbers that rise from who is hurt. */
  floats!: Copies;

  private _costNum = 150;
  private tipTimer = 0;

  /** Energy. */
  get costNum(): number {
    return this._costNum;
  }

  set costNum(energy: number) {
    this._costNum = energy;
    this.costLb.string = String(energy);
  }

  onMonsterKilled(): void {
    this.KillNum++;
    this.costNum += BOUNTY;
    if (this.KillNum < this.killTarget) return;
    saveLevel(Math.min(this.curLevel + 1, levelTable.length));
    if (UIMgr.Ins.isOpen('TrapDefenseResultView')) return;
    this.emit(TrapDefenseEventType.LevelWon);
    UIMgr.Ins.open('TrapDefenseResultView', ViewLayerType.ExtGame, true);
  }

  // ---------------------------------------------------------------- hints

  popTips(text: string, seconds: number): void {
    const panel = this.tipsLabel.node.parent!;
    this.tipsLabel.string = text;
    panel.active = true;
    this.stopCountdown();
    this.tipTimer = TimerMgr.Ins.once(seconds, () => {
      panel.active = false;
    });
  }

  /** A hint that is shown stays. */
  stopCountdown(): void {
    TimerMgr.Ins.remove(this.tipTimer);
  }

  /** Rises from a place on the board, and is gone. */
  showDamage(value: number, { x, y }: PointLike): void {
    const node = this.floats.show({ x: x + 14, y: y + 23 });
    node.getComponent(GameLabel)!.string = String(value);
    stopTweens(node);
    tween(node)
      .by(0.15, { y: 30 })
      .call(() => this.floats.hide(node))
      .start();
  }

  resetFloats(): void {
    this.stopCountdown();
    this.floats.hideAll();
  }
}
