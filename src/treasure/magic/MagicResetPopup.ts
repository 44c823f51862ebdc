import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import type { EntityList } from '../../net/records/SEntity';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { MagicProxy } from './MagicProxy';

/** Before a weapon becomes as it was at first: the player sees what comes back. */
@RegisterClass('MagicResetPopup')
export class MagicResetPopup extends PopupView<{ uuid: string }> {
  private readonly returned = this.c('returned', ScrollListView<ItemIcon>);
  private readonly nothing = this.g('nothing');
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override refresh(): void {
    const { args } = this;
    this.returned.items = [];
    this.nothing.active = false; // until the server says so
    const onAnswer = ({ refundPreview }: { refundPreview?: EntityList }) => {
      if (this.args === args) this.returned.items = refundPreview?.entities ?? [];
    };
    MagicProxy.Ins.resetPreview({ uuid: args.uuid }, [onAnswer]);
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.confirmBtn, TouchEventType.Click, () => {
      MagicProxy.Ins.reset({ uuid: this.args.uuid });
      this.close();
    });
  }
}

sampleArgs(MagicResetPopup, () => ({ uuid: 'begun' }));
