export enum RechargeEventType {
  GoodsListChanged = 0,
  /** Perhaps with the activity that opens it. */
  VoucherMarketChanged = 2,
  /** The server has the money; with the order's id. */
  OrderPaid = 3,
}
