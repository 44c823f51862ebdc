import { WebField } from '../../src/boot/config/webNames';
import { port } from '../../src/engine/port';
import type { OrderAnswer, PayListAnswer } from '../../src/player/recharge/orderCentre';
import { MarketKind, type SentGoods } from '../../src/player/recharge/PayGoods';
import { PayKind } from '../../src/player/recharge/PayOrder';
import type { Query } from './readQuery';

/** Yuan, and the ingots for them. The first purchase gives as many again. */
const ingots = [
  [6, 60],
  [30, 300],
  [68, 680],
  [128, 1280],
  [328, 3280],
  [648, 6480],
] as const;

/** What activities sell costs one of these, in yuan. */
type PackPrice = 6 | 30 | 68 | 98 | 128 | 328 | 648;
const packPrices: readonly PackPrice[] = [6, 30, 68, 98, 128, 328, 648];

/** The goods that an activity's configuration names for that price. */
export const packGoods = (price: PackPrice) => 1000 + price;

const goods: readonly SentGoods[] = [
  ...ingots.map(([price, diamond], i) => ({
    code_id: i + 1,
    is_show: 1,
    kind: MarketKind.Ingots,
    name: `${diamond}元宝`,
    price,
    diamond,
  })),
  ...packPrices.map(price => ({
    code_id: packGoods(price),
    is_show: 0,
    kind: MarketKind.Ingots,
    name: `${price}元礼包`,
    price,
    diamond: 0,
  })),
];

type Options = Readonly<Record<string, unknown>>;

/** What somebody has bought. */
export interface Payment {
  roleId: string;
  /** Yuan. */
  price: number;
  /** With what the first purchase gives on top. */
  ingots: number;
  /** Of an activity: which of its products, and what else it wants to know. */
  pack?: { activity: number; code: string; options: Options };
}

interface Order extends Payment {
  goodsId: number;
  isPaid: boolean;
}

const orders = port(new Map<string, Order>());

/** The game server hands out what was bought. It says whether it could: nobody pays for nothing. */
export const shop = port({ handOut: (_payment: Payment): boolean => false });

const boughtBy = (roleId: string | undefined): number[] =>
  [...orders.values()].filter(order => order.isPaid && order.roleId === roleId).map(order => order.goodsId);

export const payList = (query: Query): PayListAnswer => ({ list: goods, bought: boughtBy(query[WebField.roleId]) });

export function createOrder(query: Query): OrderAnswer & { msg?: string } {
  const roleId = query[WebField.roleId];
  const wanted = goods.find(({ code_id }) => String(code_id) === query[WebField.goodsId]);
  if (!roleId || !wanted) return { status: 'error', msg: '订单不完整' };
  const { price, diamond, code_id } = wanted;
  const orderID = `v${Date.now()}${orders.size}`;
  orders.set(orderID, { roleId, goodsId: Number(code_id), price, ingots: diamond, pack: packOf(query), isPaid: false });
  return { status: 'ok', data: { orderID, prepareId: '', ext: '' } };
}

/** Activities name themselves in one way or the other. */
function packOf({ payKind, code = '', extension = '{}' }: Query): Payment['pack'] {
  if (Number(payKind) !== PayKind.Activity) return undefined;
  const options: Options = JSON.parse(decodeURIComponent(extension));
  return { activity: Number(options['actCode'] ?? options['activityType']), code, options };
}

/** Nobody pays in this world. An order can be settled once. */
export function settleOrder(query: Query): { msg: string } {
  const order = orders.get(query[WebField.orderId] ?? '');
  if (!order || order.isPaid) return { msg: 'no such order' };
  const { roleId, price, pack, goodsId } = order;
  const isFirst = !boughtBy(roleId).includes(goodsId);
  const payment = { roleId, price, ingots: isFirst ? order.ingots * 2 : order.ingots, pack };
  order.isPaid = true; // who hears of it may ask at once what was bought
  order.isPaid = shop.handOut(payment);
  return { msg: order.isPaid ? 'success' : 'nobody can have this' };
}
