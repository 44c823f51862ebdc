import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { sampleArgs } from '../../ui/view/samples';
import type { CastThing } from './castThing';
import { sampleThings } from './sampleThings';
import { ThingSuccessPopup } from './ThingSuccessPopup';

interface DoneArgs {
  thing: CastThing;
  closeCb?(): void;
}

/** A treasure or weapon has taken up all the souls that it can. */
@RegisterClass('ToySoulCastDonePopup')
export class ToySoulCastDonePopup extends ThingSuccessPopup<DoneArgs> {
  private readonly btnSure = this.c('btnSure', ColorBtn);

  override onOpen(args: DoneArgs): void {
    super.onOpen(args);
    this.showThing(args.thing);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.btnSure, TouchEventType.Click, this.close);
  }
}

sampleArgs(ToySoulCastDonePopup, () => ({ thing: sampleThings().toy }));
