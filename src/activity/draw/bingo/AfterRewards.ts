import { MainStateEventType } from '../../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../../ui/state/MainStateMgr';
import type { NodeOwner } from '../../../ui/view/NodeOwner';

/** What a window does when the player has seen the rewards that lie over it. */
export class AfterRewards {
  private next?: () => void;

  /** For `onShow`. */
  listen(view: NodeOwner): void {
    view.listen(MainStateMgr.Ins, MainStateEventType.RewardPopupClosed, () => {
      const { next } = this;
      this.next = undefined;
      next?.();
    });
  }

  wait(next: () => void): void {
    this.next = next;
  }

  rest(): void {
    this.next = undefined;
  }
}
