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
