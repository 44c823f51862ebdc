import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { SDKMgr } from '../../platform/SDKMgr';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';

interface UrlOrder {
  /** Where it is paid. */
  url?: string;
  name: string;
  /** Yuan. */
  price: number;
}

/** The player pays in a browser, at an address to be copied. */
@RegisterClass('PayUrlPopup')
export class PayUrlPopup extends PopupView<UrlOrder> {
  private readonly goodsName = this.c('goodsName', GameLabel);
  private readonly lb_desc = this.c('lb_desc', GameLabel);
  private readonly copyBtn = this.c('copyBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override refresh({ name, price } = this.args): void {
    this.goodsName.string = name;
    this.lb_desc.string = `您当前准备花费${price}元进行购买`;
  }

  protected override onShow(): void {
    this.listen(this.copyBtn, TouchEventType.Click, this.copy);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  private copy(): void {
    const { url } = this.args;
    if (url) SDKMgr.Ins.sdk.copyText(url, isCopied => isCopied && toast.show('复制成功'));
    else toast.show('暂无支付地址');
  }
}

sampleArgs(PayUrlPopup, () => ({ url: 'https://pay.example/1', name: '6480元宝', price: 648 }));
