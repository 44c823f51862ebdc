import { port } from '../../engine/port';

/** What the income needs of the recharge. */
export const incomePort = port({
  /** In yuan, of goods that can be bought now. */
  price: (_goodsId: number): number | undefined => undefined,
  /** `code` comes back with the goods, and `extra` tells the server what they are for. */
  buy: (_goodsId: number, _code: string, _extra: { activityType: number; code: number }): void => {},
});
