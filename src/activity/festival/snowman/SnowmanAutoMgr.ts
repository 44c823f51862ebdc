import { BaseManager } from '../../../core/base/BaseManager';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { RegisterManager } from '../../../core/base/RegisterManager';
import { single } from '../../../core/base/single';
import { TimerMgr } from '../../../core/time/TimerMgr';
import { EATYE } from '../../../data/EATYE';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { RewardParser } from '../../../net/entity/RewardParser';
import { NetSession } from '../../../net/session/NetSession';
import type { ActAnswer, ActRequest } from '../../ActActions';
import { ActModule } from '../../ActModule';
import { fieldIn, goalPlot, type SnowmanConfig, type SnowmanData, unseenMove } from './snowmen';

/** Seconds from one move to the next. */
const PAUSE = 2;

export function affordableSnowmen({ 0: [[kind, code, num]] }: SnowmanConfig): number {
  return Math.floor((EntityFactory.Ins.createByType(kind, code)?.hasNum ?? 0) / num);
}

/** Snowmen that are built and merged by themselves. While the player looks on, the window does it; else it goes on here. */
@RegisterManager
@RegisterClass('SnowmanAutoMgr')
export class SnowmanAutoMgr extends BaseManager {
  static get Ins() {
    return single(SnowmanAutoMgr);
  }

  autoOn = false;
  /** The player has a new field and hasn't been shown it. */
  introPending = false;
  private timer = 0;

  override onLogout(): void {
    this.end();
    this.introPending = false;
  }

  start(): void {
    this.stop();
    this.timer = TimerMgr.Ins.loop(PAUSE, () => this.autoTick());
  }

  stop(): void {
    TimerMgr.Ins.remove(this.timer);
  }

  private end(): void {
    this.stop();
    this.autoOn = false;
  }

  /** What depends on the field waits until the last answer is there. */
  private autoTick(): void {
    if (ActModule.Ins.reloading || !NetSession.Ins.isConnected() || !NetSession.Ins.isSettled) return;
    const code = EATYE.Act249;
    const config = ActModule.Ins.getInfo<SnowmanConfig>(code)?.config;
    const data = ActModule.Ins.getData<SnowmanData>(code);
    const field = ActModule.Ins.isOpen(code) && fieldIn(config, data);
    const move = field && !goalPlot(field, data!) && unseenMove(field, data!, affordableSnowmen(config!));
    if (move) ActModule.Ins.doActionNotifyFirst({ code, jsonArgs: JSON.stringify(move) }, { window: this });
    else this.end();
  }

  // ---------------------------------------------------------------- for `ActActions`

  readonly isShown = true;

  onActionResult(_: ActRequest, { reward, cost }: ActAnswer): void {
    RewardParser.Ins.apply(reward, cost, false);
  }

  onActionRefused(): void {
    this.end();
  }
}
