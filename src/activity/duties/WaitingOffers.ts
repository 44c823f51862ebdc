import { BattleSceneMgr } from '../../battle/view/BattleSceneMgr';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TimerMgr } from '../../core/time/TimerMgr';
import { MainStateEventType } from '../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { UIMgr } from '../../ui/view/UIMgr';
import { ViewEventType } from '../../ui/view/ViewEventType';
import { type Offer, openOnce } from './openOnce';

/**
 * Offers that come while the player is busy wait until they are not. Then one of them opens, and for some minutes no
 * other: an activity that still has something to offer does so again with its next news, or at the next login.
 */
export class WaitingOffers {
  /** Seconds: who is met by a row of offers reads none. Tests that want to see all of them do without. */
  static pause = 300;
  /** By activity, which has the newest to offer. */
  private readonly offers = new Map<number, Offer>();
  /** 0 when another one may come. */
  private pauseTimer = 0;

  start(): void {
    UIMgr.Ins.on(ViewEventType.Close, this.showSoon, this);
    MainStateMgr.Ins.on(MainStateEventType.StateChanged, this.showSoon, this);
  }

  stop(): void {
    UIMgr.Ins.off(ViewEventType.Close, this.showSoon, this);
    MainStateMgr.Ins.off(MainStateEventType.StateChanged, this.showSoon, this);
    this.offers.clear();
    this.endPause();
  }

  make(id: number, offer: Offer): void {
    if (this.pauseTimer) return;
    if (isBusy()) this.offers.set(id, offer);
    else this.open(id, offer);
  }

  /** With the next tick: while windows are being closed, none can open. */
  private showSoon(): void {
    if (this.offers.size) TimerMgr.Ins.callFew(this.showNext);
  }

  /** Some have been seen or bought by now. */
  private readonly showNext = (): void => {
    for (const [id, offer] of this.offers) {
      if (isBusy()) return;
      this.offers.delete(id);
      this.open(id, offer);
    }
  };

  private open(id: number, offer: Offer): void {
    if (!openOnce(id, offer) || !WaitingOffers.pause) return;
    this.offers.clear();
    this.pauseTimer = TimerMgr.Ins.once(WaitingOffers.pause, () => this.endPause());
  }

  private endPause(): void {
    TimerMgr.Ins.remove(this.pauseTimer);
    this.pauseTimer = 0;
  }
}

/** The player is anywhere but on the home screen with nothing before it. */
export function isBusy(): boolean {
  const { state, isHomeInFront } = MainStateMgr.Ins;
  const isElsewhere = state !== 0 && !isHomeInFront;
  return isElsewhere || UIMgr.Ins.getViews(ViewLayerType.Window).length > 0 || BattleSceneMgr.Ins.isOtherBattleSeen;
}
