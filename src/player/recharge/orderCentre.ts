import { WebField, WebPage } from '../../boot/config/webNames';
import { AgentMgr } from '../../boot/login/AgentMgr';
import { Switch } from '../../data/SwitchKey';
import { HostType } from '../../net/web/HostType';
import { HttpClient } from '../../net/web/HttpClient';
import { HttpMethodType } from '../../net/web/HttpMethodType';
import { readAnswer } from '../../net/web/readAnswer';
import { WebApi } from '../../net/web/WebApi';
import { packable, webParams } from '../../net/web/webParams';
import { webPort } from '../../net/web/webPort';
import { SDKMgr } from '../../platform/SDKMgr';
import { RoleModule } from '../RoleModule';
import { whileSamePlayer } from '../whileSamePlayer';
import type { SentGoods } from './PayGoods';
import type { PayOrder } from './PayOrder';

export interface PayListAnswer {
  list?: readonly SentGoods[];
  /** Ids of what the player has bought before. */
  bought?: readonly (number | string)[];
}

export interface OrderAnswer {
  status?: string;
  data?: { orderID?: string; prepareId?: string; ext?: string };
  /** Where the order is paid, when it is paid at an address. */
  url?: string;
}

/** Nothing while the configuration names none: then nothing is sent, and nobody would answer. */
const address = () => webPort.hosts().getHost(HostType.Pay);

export function requestPayList(done: (answer: PayListAnswer) => void): void {
  const serverId = AgentMgr.Ins.currentServer?.s_id;
  const params = webParams({
    action: WebPage.payList,
    os_code: SDKMgr.Ins.sdk.getOsId(),
    [WebField.channel]: AgentMgr.Ins.channel,
    area: serverId,
    [WebField.serverId]: serverId,
    [WebField.roleId]: RoleModule.Ins.info?.roleId,
  });
  const take = whileSamePlayer(done);
  WebApi.get2(HostType.Pay, params, (_error, text) => {
    const answer = text && readScrambled(text);
    if (answer) take(answer);
  });
}

function readScrambled(text: string): PayListAnswer | undefined {
  try {
    return readAnswer($$u(text));
  } catch {
    return undefined;
  }
}

/** Of the login, for accounts that a host keeps. */
function hostAccount() {
  const { app_id, cch_id, sdkUid, loginToken } = AgentMgr.Ins;
  return app_id ? { app_id, cch_id, [WebField.sdkUid]: sdkUid, token: loginToken } : {};
}

/** The answer is its text; nothing when the centre could not be reached. */
export function requestOrder({ goods, kind, code, extra }: PayOrder, done: (text?: string) => void): void {
  if (!address()) {
    done();
    return;
  }
  const { account, payAccount, channel, subChannel, currentServer } = AgentMgr.Ins;
  const { info } = RoleModule.Ins;
  const { loginExt } = SDKMgr.Ins;
  const name = $oppo ? packable : (text = '') => text;
  const isByUrl = SDKMgr.Ins.getSwitch<unknown>(Switch.PayVariant, false);
  const params = webParams({
    action: isByUrl ? WebPage.orderByUrl : SDKMgr.Ins.getSwitch<string>(Switch.PayPage, WebPage.order),
    channelId: '',
    flag: 'custom',
    ...hostAccount(),
    gold: goods.diamond,
    goldEx: 0,
    level: info?.level ?? 0,
    price: goods.price,
    roleName: name(info?.name),
    os_code: SDKMgr.Ins.sdk.getOsId(),
    [WebField.channel]: channel,
    [WebField.roleId]: info?.roleId,
    [WebField.goodsId]: goods.id,
    goodsFlag: goods.goodsFlag ?? false,
    payKind: kind,
    createTime: info?.createTime ?? 0,
    [WebField.serverId]: currentServer?.s_id,
    serverName: name(currentServer?.s_name),
    [WebField.subChannel]: subChannel,
    udid: account,
    user_id: account,
    code,
    sdkItemId: goods.sdkItemId,
    itemName: name(goods.name),
    extension: encodeURIComponent(JSON.stringify(extra)),
    ...(Object.keys(loginExt).length ? { ext: JSON.stringify(loginExt) } : {}),
    payAccount,
  });
  const send = $isNative || $preview ? WebApi.get : $oppo ? WebApi.get2 : WebApi.post2;
  send(HostType.Pay, params, (_error, text) => done(text));
}

/** On a page without a host nobody pays: the centre takes the order as paid. */
export function settleOrder({ goods, code }: PayOrder, orderId: string, done: (isPaid: boolean) => void): void {
  const params = webParams({
    page: WebPage.testPay,
    [WebField.orderId]: orderId,
    [WebField.goodsId]: goods.id,
    [WebField.roleId]: RoleModule.Ins.info?.roleId,
    [WebField.serverId]: AgentMgr.Ins.currentServer?.s_id,
    price: goods.price,
    os_code: SDKMgr.Ins.sdk.getOsId(),
    [WebField.channel]: AgentMgr.Ins.channel,
    code,
    pid: webPort.hosts().PtId,
  });
  params.add('sign', WebApi.calSign(params, HttpMethodType.Get));
  const answered = (_error?: Error, text?: string) => done(readAnswer<{ msg?: string }>(text)?.msg === 'success');
  HttpClient.Ins.get(address() ?? '', answered, params, undefined, true);
}

/** For a payment that the host asks for by itself. Nothing when the centre refuses. */
export function requestHostOrder(done: (orderId?: string) => void): void {
  const { account, payAccount, channel, subChannel, currentServer } = AgentMgr.Ins;
  const { info } = RoleModule.Ins;
  const params = webParams({
    action: WebPage.hostOrder,
    channelId: '',
    flag: 'custom',
    ...hostAccount(),
    level: info?.level ?? 0,
    os_code: SDKMgr.Ins.sdk.getOsId(),
    [WebField.channel]: channel,
    [WebField.roleId]: info?.roleId,
    createTime: info?.createTime ?? 0,
    [WebField.serverId]: currentServer?.s_id,
    [WebField.subChannel]: subChannel,
    udid: account,
    user_id: account,
    roleName: packable(info?.name),
    payAccount,
  });
  const answered = whileSamePlayer(done);
  WebApi.get2(HostType.Pay, params, (_error, text) => {
    const { code, data } = readAnswer<{ code?: number; data?: { orderId?: string } }>(text) ?? {};
    answered(code === 200 ? data?.orderId : undefined);
  });
}
