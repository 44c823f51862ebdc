/**
 * Shapes of what is handed to the log; fields left out get their defaults in `ClientLog`, not
 * here.
 */
export type LogFields = Record<string, unknown>;

export interface LoggedOrder {
  orderId: string | number;
  productId?: string | number;
  goodsId?: string | number;
  price?: number;
  localPrice?: number;
  showPrice?: string | number;
  sdkOrderId?: string;
  sdkOrderId2?: string;
  currencySymbol?: string;
  reward?: string;
  payInfo?: string;
}

export interface LoggedPayment {
  /**
   * Without it, `payCall` takes the last created order, while `paySucc` posts nothing.
   */
  orderId?: string | number;
  /** When the server had the money. */
  serverSucTime?: number;
  sdkOrderId?: string;
  sdkOrderId2?: string;
}

export interface LoggedTrackback {
  oriErr?: string;
  file?: string;
  opMsg?: string;
  localstr?: string;
  upvaluestr?: string;
  err?: string;
}
