/** The purchase that is under way. */
export class PayOrder {
  /** Of the goods, here and at the host. */
  itemId = '';
  sdkItemId = '';
  goodsName = '';
  /** Yuan. */
  amount = 0;
  quantity = 0;
  gold = 0;
  goldEx = 0;
  /** Given by the order centre, as `prepareId`, `orderDt` and `sdkExt` are. */
  orderID = '';
  roleName = '';
  roleId: number | bigint = 0;
  serverId = '';
  prepareId = '';
  serverName = '';
  /** 0 from the recharge window, 2 from an activity. */
  kind = 0;
  userID = '';
  orderDt = 0;
  goodsFlag = false;
  /** What the buyer's window wants to have back. */
  code = '';
  extra: object = {};
  sdkExt = '';
  currency = '';
  action = '';
  onDone?: () => void;
}

/** An order as the host gets it, as JSON. */
export interface HostOrder {
  method: string;
  itemId: string;
  itemSDKId: string;
  /** Yuan, as the other prices. */
  itemPrice: number;
  localPrice: number;
  itemOriginPrice: number;
  price_currency_code: string;
  count: number;
  orderId: string;
  itemName: string;
  itemDesc: string;
  prepare_id: string;
  reserved: string;
  playerId: number | bigint | string;
  name: string;
  level: number;
  vipLevel: number;
  serverId: string | number;
  serverName: string;
  rate: number;
  /** The account. */
  uuid: string;
  sdkExt: string;
  coinName: string;
}
