import { WebField } from '../../src/boot/config/webNames';
import type { Query } from './readQuery';

/** Where goods are offered: for money, and for vouchers. */
enum Market {
  Ingots = 1010,
  Vouchers = 1012,
}

/** Yuan, and the ingots for them. The first purchase gives as many again. */
const ingots = [
  [6, 60],
  [30, 300],
  [68, 680],
  [128, 1280],
  [328, 3280],
  [648, 6480],
] as const;

const goods = ingots.map(([price, diamond], i) => ({
  code_id: i + 1,
  is_show: 1,
  kind: Market.Ingots,
  name: `${diamond}元宝`,
  price,
  diamond,
  give: diamond,
}));

export interface Order {
  orderID: string;
  roleId: string;
  goodsId: string;
  isPaid: boolean;
}

const orders = new Map<string, Order>();

/** Told of each payment: the game server hands out what was bought. */
export const onPaid: ((order: Order) => void)[] = [];

export function payList(query: Query): object {
  const own = [...orders.values()].filter(order => order.isPaid && order.roleId === query[WebField.roleId]);
  return { list: goods, bought: own.map(order => Number(order.goodsId)) };
}

export function createOrder(query: Query): object {
  const { [WebField.roleId]: roleId, [WebField.goodsId]: goodsId } = query;
  if (!roleId || !goodsId) return { status: 'error', msg: '订单不完整' };
  const orderID = `v${Date.now()}${orders.size}`;
  orders.set(orderID, { orderID, roleId, goodsId, isPaid: false });
  return { status: 'ok', data: { orderID, prepareId: '', ext: '' } };
}

/** Nobody pays in this world. An order can be settled once. */
export function settleOrder(query: Query): object {
  const order = orders.get(query[WebField.orderId] ?? '');
  if (!order || order.isPaid) return { msg: 'no such order' };
  order.isPaid = true;
  for (const listener of onPaid) listener(order);
  return { msg: 'success' };
}
