import { listOf } from '../../../core/base/readJson';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import type { NodeOwner } from '../../../ui/view/NodeOwner';
import { NodePanel } from '../../../ui/view/NodePanel';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { ActHelpTable } from '../../ActHelpTable';
import { ActModule } from '../../ActModule';
import { ActModuleEventType } from '../../ActModuleEventType';
import { ActCountdown } from '../../view/ActCountdown';

/** A pack that is on sale for so many seconds from `st` on. */
interface Pack {
  st: number;
  dua: number;
  /** How often the player has bought it. */
  times?: number;
}

/** The way to another activity, whose packs help in this one, with the time left for the first of them. */
export class FloorGift extends NodePanel {
  private readonly button = this.c('giftBtn', ColorBtn);
  private readonly timeLeft = this.c('giftText', GameLabel);
  private readonly countdown = new ActCountdown();
  private actId = 0;
  private id = 0;

  /** For the view's `onShow`. */
  listenTo(view: NodeOwner): void {
    view.listen(this.button, TouchEventType.Click, () => ActModule.Ins.openAct(this.id));
    view.listen(ActModule.Ins, ActModuleEventType.DataUpdated, (_, [id]: [number]) => {
      if (id === this.id) this.show(this.actId);
    });
    view.untilHidden(() => this.countdown.stop());
  }

  show(actId: number): void {
    this.actId = actId;
    this.id = ActHelpTable.get(actId)?.linkAct ?? 0;
    this.countdown.stop();
    this.timeLeft.string = '';
    this.button.node.active = ActModule.Ins.isOpen(this.id);
    const now = TimeMgr.Ins.serverTime();
    const packs = listOf(ActModule.Ins.getData<{ giftL?: readonly Pack[] }>(this.id)?.giftL);
    const ends = packs.filter(({ times }) => !times).map(({ st, dua }) => st + dua);
    const end = Math.min(...ends.filter(end => end > now));
    if (!Number.isFinite(end)) return;
    const textOf = (left: number) => TimeMgr.Ins.formatCountdown(left);
    this.countdown.until(end, this.timeLeft, textOf, () => this.show(actId));
  }
}
