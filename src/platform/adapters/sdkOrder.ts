import type { HostOrder } from './HostOrder';

/** An order as the SDKs of installed apps want it. */
export function sdkOrder(text: string): object {
  const order: HostOrder = JSON.parse(text);
  return {
    amount: order.itemPrice,
    goodsName: order.itemName,
    baseGoodsName: order.itemDesc,
    attach: order.orderId,
    apId: order.itemSDKId,
    serverIDStr: String(order.serverId),
    serverName: order.serverName,
    gameRoleID: String(order.playerId),
    gameRoleName: order.name,
    Ext: order.orderId,
  };
}
