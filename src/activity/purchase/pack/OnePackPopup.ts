import { TimeMgr } from '../../../core/time/TimeMgr';
import type { Label } from '../../../engine/components/Label';
import { ActModule } from '../../ActModule';
import type { ActArgs } from '../../view/ActWindow';
import { livePacks, type Pack } from './PackAct';
import { PackPopup } from './PackPopup';

/** Has only one pack, and closes when there is none. `packOffer` makes the nodes. */
export abstract class OnePackPopup<P extends Pack = Pack, Args extends ActArgs = ActArgs> extends PackPopup<P, Args> {
  protected override get pack(): P | undefined {
    return livePacks<P>(this.code)[0];
  }

  override refresh(args?: Args): void {
    super.refresh(args);
    if (this.pack) this.showPack(this.pack);
    else this.close();
  }

  /** Until the first pack's time is over. */
  protected showTime(label: Label): void {
    const textOf = (left: number) => TimeMgr.Ins.formatDuration(left);
    this.countdown.until(ActModule.Ins.getEndTime(this.code), label, textOf, () => this.refresh());
  }
}
