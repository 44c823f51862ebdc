import { toast } from '../../core/open/toast';
import { hostApps } from '../../core/settings';
import { HostType } from '../../net/web/HostType';
import { readAnswer } from '../../net/web/readAnswer';
import { WebApi } from '../../net/web/WebApi';
import { webParams } from '../../net/web/webParams';
import type { WxHost } from '../hosts/WxHost';
import { platformPort } from '../platformPort';
import { blockScreen } from './blockScreen';
import type { HostOrder } from './HostOrder';
import { noteOrder } from './noteOrder';

const CANCELLED = -2;

/** On an iPhone another mini program takes the money. */
export function payByMiniProgram(wx: WxHost, order: HostOrder): void {
  const query = Object.entries({
    serverid: order.serverId,
    productid: order.itemSDKId,
    productname: order.itemName,
    game_openid: order.uuid,
    extra: order.orderId,
    price: order.itemPrice,
    notify_url: $pf('notify_url', ''),
  });
  const { payAppId: appId, payPath } = hostApps.wx;
  wx.navigateToMiniProgram?.({ appId, path: payPath + query.map(([name, value]) => `${name}=${value}`).join('&') });
}

/** The order centre signs what the host is asked for. */
export function payByMidas(wx: WxHost, order: HostOrder): void {
  const env = $pf('PayEnv', 0);
  const signData = JSON.stringify({
    mode: 'goods',
    offerId: hostApps.wx.offerId,
    buyQuantity: 1,
    env,
    currencyType: 'CNY',
    platform: 'android',
    zoneId: '1001',
    productId: order.itemSDKId,
    goodsPrice: Math.round(order.itemPrice * 100), // fen
    outTradeNo: order.orderId,
    attach: '',
  });
  const params = webParams({ action: 'wxGoodsPay', env, signData, sessionKey: platformPort.agent().payAccount });
  const release = blockScreen();
  const isAwaited = noteOrder(order);
  WebApi.post2(HostType.Pay, params, (_, text) => {
    if (!isAwaited()) {
      release();
      return;
    }
    const { paySig, signature } = readAnswer<{ paySig?: string; signature?: string }>(text) ?? {};
    if (!paySig || !signature || !wx.requestMidasPaymentGameItem) {
      release();
      toast.show('支付失败，请稍后再试');
      $log.info(`支付无法发起 ${order.orderId}`);
      return;
    }
    wx.requestMidasPaymentGameItem({
      signData,
      paySig,
      signature,
      success() {
        release();
        toast.show('支付成功!');
        $log.payCall({ orderId: order.orderId });
      },
      fail({ errCode, errMsg }) {
        release();
        toast.show(errCode === CANCELLED ? '支付取消!' : `${errMsg},code:${errCode}`);
      },
    });
  });
}
