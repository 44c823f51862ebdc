export enum MarketKind {
  Ingots = 1010,
  /** For vouchers, and only for a time. */
  Vouchers = 1012,
}

/** As the order centre names it. */
export interface SentGoods {
  code_id: number | string;
  /** 1: the recharge window lists it. The others are sold by activities. */
  is_show: number;
  kind: MarketKind;
  name: string;
  /** Yuan. */
  price: number;
  /** To be shown in place of the price, and a text to be shown as it is. */
  showPrice?: number;
  priceText?: string;
  /** Ingots. */
  diamond: number;
  /** What comes on top of vouchers. */
  give?: number;
  /** JSON: [kind, code, amount] of each thing. */
  reward?: string;
  /** What the host knows the goods by. */
  sdkItemId?: string;
  currency?: string;
  goodsFlag?: boolean;
}

/** Something that is sold for money. */
export interface PayGoods extends SentGoods {
  id: number | string;
  /** 1 when the player has bought it before. */
  buy_num: 0 | 1;
}
