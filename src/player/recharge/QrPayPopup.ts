import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { engine } from '../../engine/Engine';
import type { Node } from '../../engine/Node';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { PayGoodsModule } from './PayGoodsModule';
import { RechargeEventType } from './RechargeEventType';

/** Of the game's width. */
const SCREEN_SHARE = 0.6;

interface QrOrder {
  /** The picture's path or address. */
  qrCode: string;
  orderId: string;
}

/** The player pays with their phone. The window goes when the server has the money. */
@RegisterClass('QrPayPopup')
export class QrPayPopup extends PopupView<QrOrder> {
  private readonly qrCode = this.c('qrCode', GameSprite);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override init(node: Node): void {
    node.setScale((SCREEN_SHARE * engine.screen.design.width) / node.width);
    super.init(node);
  }

  override refresh({ qrCode } = this.args): void {
    this.qrCode.source = qrCode;
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(PayGoodsModule.Ins, RechargeEventType.OrderPaid, (_, [orderId]: [string]) => {
      if (orderId && orderId === this.args.orderId) this.close();
    });
  }
}

sampleArgs(QrPayPopup, () => ({ qrCode: 'ui/common/qr_code', orderId: '1' }));
