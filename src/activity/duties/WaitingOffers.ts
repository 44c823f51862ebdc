import { BattleSceneMgr } from '../../battle/view/BattleSceneMgr';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TimerMgr } from '../../core/time/TimerMgr';
import { MainStateEventType } from '../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { UIMgr } from '../../ui/view/UIMgr';
import { ViewEventType } from '../../ui/view/ViewEventType';
import { type Offer, openOnce } from './openOnce';

/** Offers that come while the player is busy wait until they are not, and then come one after the other. */
export class WaitingOffers {
  /** By activity, which has the newest to offer. */
  private readonly offers = new Map<number, Offer>();

  start(): void {
    UIMgr.Ins.on(ViewEventType.Close, this.showSoon, this);
    MainStateMgr.Ins.on(MainStateEventType.StateChanged, this.showSoon, this);
  }

  stop(): void {
    UIMgr.Ins.off(ViewEventType.Close, this.showSoon, this);
    MainStateMgr.Ins.off(MainStateEventType.StateChanged, this.showSoon, this);
    this.offers.clear();
  }

  make(id: number, offer: Offer): void {
    if (isBusy()) this.offers.set(id, offer);
    else openOnce(id, offer);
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
      openOnce(id, offer);
    }
  };
}

/** The player is anywhere but on the home screen with nothing before it. */
export function isBusy(): boolean {
  const { state, isHomeInFront } = MainStateMgr.Ins;
  const isElsewhere = state !== 0 && !isHomeInFront;
  return isElsewhere || UIMgr.Ins.getViews(ViewLayerType.Window).length > 0 || BattleSceneMgr.Ins.isOtherBattleSeen;
}
