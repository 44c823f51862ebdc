import { BattleCmdQueue } from '../battle/BattleCmdQueue';
import { BattleCmdKind } from '../battle/BattleCommand';
import { TimerMgr } from '../core/time/TimerMgr';
import { BattleType } from '../data/BattleType';
import { Vec3 } from '../engine/math';
import { FunnelStepType } from '../platform/FunnelStepType';
import { SDKMgr } from '../platform/SDKMgr';
import { SummonerModule } from '../player/summoner/SummonerModule';

/** Seconds without a tap after which the player counts as idle, and between two looks at that. */
const IDLE_AFTER = 2;
const IDLE_CHECK = 3;
/** Who has come that far needs no help. */
const EXPERIENCED = 50;
/** Seconds. */
const AUTO_FIRE = 0.1;

/** How the player strikes in the adventure's battle, and when they stop. Times are those of `TimerMgr`. */
export class BattleTaps {
  /** Since the battle began. */
  count = 0;
  private lastTap = -IDLE_AFTER;
  private lastNotice = 0;
  private idleTimer = 0;
  private fireTimer = 0;
  private hasTapped = false;

  /** `onIdle` is called once for each pause. */
  constructor(private readonly onIdle: () => void) {}

  get isIdle(): boolean {
    return this.lastTap + IDLE_AFTER < TimerMgr.Ins.now;
  }

  add(): void {
    this.count++;
    this.lastTap = TimerMgr.Ins.now;
    const { level = 0 } = SummonerModule.Ins.info ?? {};
    if (!this.idleTimer && level < EXPERIENCED) this.idleTimer = TimerMgr.Ins.loop(IDLE_CHECK, () => this.checkIdle());
    if (!this.hasTapped) SDKMgr.Ins.reportStep(FunnelStepType.FirstTapDamage);
    this.hasTapped = true;
  }

  /** For testers: strikes by itself until it is called again. */
  toggleAutoFire(): void {
    if (this.fireTimer) this.stopFire();
    else this.fireTimer = TimerMgr.Ins.loop(AUTO_FIRE, fire);
  }

  stop(): void {
    this.count = 0;
    TimerMgr.Ins.remove(this.idleTimer);
    this.idleTimer = 0;
    this.stopFire();
  }

  private stopFire(): void {
    TimerMgr.Ins.remove(this.fireTimer);
    this.fireTimer = 0;
  }

  private checkIdle(): void {
    if (!this.isIdle || this.lastNotice === this.lastTap) return;
    this.lastNotice = this.lastTap;
    this.onIdle();
  }
}

const fire = () => BattleCmdQueue.Ins.push(BattleType.Risk, { type: BattleCmdKind.Move, args: { pos: new Vec3() } });
