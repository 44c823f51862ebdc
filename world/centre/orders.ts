import { WebField } from '../../src/boot/config/webNames';
import type { Query } from './readQuery';

/** Goods of this kind are sold for money. */
const INGOT_MARKET = 1010;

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
  kind: INGOT_MARKET,
  name: `${diamond}元宝`,
  price,
  diamond,
  give: diamond,
}));

interface Order {
  roleId: string;
  goodsId: number;
  isPaid: boolean;
}

const orders = new Map<string, Order>();

/** What somebody has bought. */
export interface Payment {
  roleId: string;
  /** Yuan. */
  price: number;
  /** With what the first purchase gives on top. */
  ingots: number;
}

/** Told of each payment: the game server hands out what was bought. */
export const onPaid: ((payment: Payment) => void)[] = [];

const boughtBy = (roleId: string | undefined): number[] =>
  [...orders.values()].filter(order => order.isPaid && order.roleId === roleId).map(order => order.goodsId);

export const payList = (query: Query) => ({ list: goods, bought: boughtBy(query[WebField.roleId]) });

export function createOrder(query: Query): object {
  const roleId = query[WebField.roleId];
  const goodsId = Number(query[WebField.goodsId]);
  if (!roleId || !goods[goodsId - 1]) return { status: 'error', msg: '订单不完整' };
  const orderID = `v${Date.now()}${orders.size}`;
  orders.set(orderID, { roleId, goodsId, isPaid: false });
  return { status: 'ok', data: { orderID, prepareId: '', ext: '' } };
}

/** Nobody pays in this world. An order can be settled once. */
export function settleOrder(query: Query): object {
  const order = orders.get(query[WebField.orderId] ?? '');
  if (!order || order.isPaid) return { msg: 'no such order' };
  const { roleId, goodsId } = order;
  const { price, diamond, give } = goods[goodsId - 1]!;
  const ingots = boughtBy(roleId).includes(goodsId) ? diamond : diamond + give;
  order.isPaid = true;
  for (const listener of onPaid) listener({ roleId, price, ingots });
  return { msg: 'success' };
}
