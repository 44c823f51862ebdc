import { AgentMgr } from '../../boot/login/AgentMgr';
import type { HostOrder } from '../../platform/adapters/HostOrder';
import { RoleModule } from '../RoleModule';
import type { OrderAnswer } from './orderCentre';
import type { PayOrder } from './PayOrder';

/** Ingots for a yuan. */
const RATE = 10;

/** What the host has to know to ask the player for the money. */
export function hostOrderOf({ goods }: PayOrder, { orderID = '', prepareId = '', ext = '' }: Made): HostOrder {
  const { account, channel, currentServer } = AgentMgr.Ins;
  const { info, vip } = RoleModule.Ins;
  const { id, name, price, sdkItemId = '', currency } = goods;
  const playerId = info?.roleId ?? 0;
  const serverId = currentServer?.s_id ?? '';
  const serverName = currentServer?.s_name ?? '';
  const level = info?.level ?? 0;
  const reserved = {
    role_id: playerId,
    player_level: level,
    area: serverId,
    areaName: serverName,
    item_id: id,
    platform: channel,
    uuid: account,
  };
  return {
    method: 'buyGoods',
    itemId: String(id),
    itemSDKId: sdkItemId,
    itemPrice: price,
    localPrice: price,
    count: 1,
    orderId: orderID,
    itemOriginPrice: price,
    price_currency_code: currency || 'CNY',
    itemName: name,
    itemDesc: name,
    prepare_id: prepareId,
    reserved: encodeURIComponent(JSON.stringify(reserved)),
    playerId,
    name: info?.name ?? '',
    serverId,
    serverName,
    rate: RATE,
    uuid: account,
    level,
    sdkExt: ext,
    vipLevel: vip.vipLevel,
    coinName: '',
  };
}

type Made = NonNullable<OrderAnswer['data']>;
