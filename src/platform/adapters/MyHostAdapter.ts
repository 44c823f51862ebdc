import { RegisterClass } from '../../core/base/RegisterClass';
import { Logger } from '../../core/log/Logger';
import { toast } from '../../core/open/toast';
import { hostApps } from '../../core/settings';
import { engine } from '../../engine/Engine';
import { hosts } from '../hosts/hosts';
import { blockScreen } from './blockScreen';
import type { HostOrder } from './HostOrder';
import { insetTop } from './insetTop';
import { ReadyAdapter } from './ReadyAdapter';

/** The host counts in tenths of a yuan. */
const COINS_OF_YUAN = 10;

/** A mini game of Alipay. */
@RegisterClass('MyHostAdapter')
export class MyHostAdapter extends ReadyAdapter {
  private get my() {
    return hosts.my!;
  }

  protected override start(): void {
    this.my.setKeepScreenOn?.({ keepScreenOn: true });
    Logger.log('屏幕常亮');
    this.my.onMemoryWarning?.(() => {
      Logger.warn('内存不足!');
      this.my.triggerGC?.();
    });
    if ($android) insetTop();
  }

  override login(): void {
    const release = blockScreen();
    this.my.getAuthCode({
      scopes: 'auth_base',
      success: ({ authCode }) => {
        release();
        this.reportLogin({ app_id: hostApps.my.appId, hostToken: authCode });
      },
      fail: error => {
        release();
        Logger.log('登录失败', error);
        this.reportLoginFailure(error);
      },
    });
  }

  override logout(): void {
    Logger.log('logout');
    this.reportLogout();
  }

  override pay(text: string): void {
    const order: HostOrder = JSON.parse(text);
    const release = blockScreen();
    try {
      this.my.requestGamePayment({
        customId: order.orderId,
        buyQuantity: Math.round(order.itemPrice * COINS_OF_YUAN),
        success: release,
        fail: error => {
          release();
          Logger.log('支付失败', error);
        },
      });
    } catch (error) {
      release();
      Logger.error('支付失败', error);
      toast.show('支付失败，请稍后再试');
    }
  }

  override exitGame(): void {
    engine.end();
  }
}
