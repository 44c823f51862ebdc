import { toast } from '../core/open/toast';
import { TimerMgr } from '../core/time/TimerMgr';
import { RedDotKey } from '../data/RedDotKey';
import { RedDotMgr } from '../ui/common/reddot/RedDotMgr';
import { AutoAction, autoOptions, decide } from './autoRule';
import type { FishingModule } from './FishingModule';
import { FishingModuleEventType } from './FishingModuleEventType';
import { SpiritTable } from './fishingTables';
import { fitsBounty } from './fitsBounty';

/** Seconds after which it goes on although nobody has answered. */
const HOLD = 20;
/** Before the next cast, after one that has brought nothing. */
const PAUSE = 1;

/** Casts again and again, and does with each catch what the player has told it. */
export class AutoFishing {
  private _isOn = false;
  /** An answer is on its way, or the player decides. */
  private isHeld = false;
  /** 0 has no end. */
  private holdLeft = 0;
  private timer = 0;

  constructor(private readonly fishing: FishingModule) {}

  get isOn(): boolean {
    return this._isOn;
  }

  set isOn(isOn: boolean) {
    if (isOn === this._isOn) return;
    this.stop();
    this._isOn = isOn;
    if (!isOn) toast.show('已停止托管');
    RedDotMgr.Ins.refreshDot(RedDotKey.FishCatchWaiting);
    this.fishing.emit(FishingModuleEventType.AutoChanged);
  }

  /** Without a word. */
  stop(): void {
    this._isOn = this.isHeld = false;
    this.holdLeft = 0;
    TimerMgr.Ins.remove(this.timer);
  }

  // ---------------------------------------------------------------- waiting

  /** Until `release`, or until nobody can be expected to answer any more. */
  hold(seconds = HOLD): void {
    if (!this._isOn) return;
    this.isHeld = true;
    this.holdLeft = seconds;
  }

  holdForPlayer(): void {
    this.hold(0);
  }

  release(): void {
    this.isHeld = false;
    this.holdLeft = 0;
    this.goOn();
  }

  /** Every second. */
  tick(): void {
    if (this.holdLeft > 0 && --this.holdLeft === 0) this.release();
  }

  // ---------------------------------------------------------------- what comes next

  /** Some time after a catch that has brought nothing. */
  goOnLater(): void {
    TimerMgr.Ins.remove(this.timer);
    this.timer = TimerMgr.Ins.once(PAUSE, () => this.goOn());
  }

  /** The next cast, unless a spirit still waits. */
  goOn(): void {
    if (!this._isOn || this.isHeld || this.fishing.isFishing) return;
    if (this.fishing.caughtFish) this.settle();
    else this.fishing.cast();
  }

  private settle(): void {
    const { fishing } = this;
    const spirit = fishing.caughtFish!;
    const row = SpiritTable.get(spirit.code);
    const { hasRoom } = fishing;
    const decision = decide({ spirit, row, hasRoom, fitsBounty: fitsBounty(spirit) }, autoOptions());
    if (decision.note) fishing.toastInView(decision.note);
    switch (decision.action) {
      case AutoAction.Keep:
        fishing.keepCaught();
        break;
      case AutoAction.Sell:
        fishing.sellCaught(true);
        break;
      case AutoAction.Submit:
        fishing.submitCaught();
        break;
      case AutoAction.Ask:
        fishing.openCatchPopup();
    }
  }
}
