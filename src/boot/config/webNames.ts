/** The web services have one address and are told apart by `page`; two of them are asked by `action`. */
export const WebPage = {
  login: 'login',
  register: 'register',
  serverList: 'serverlist',
  latestServers: 'latestserver',
  /** Tells which server the player enters. */
  enterServer: 'enterserver',
  notice: 'notice',
  maintenance: 'maintenance',
  payList: 'paylist',
  order: 'order',
  /** The order is paid at an address that the player copies. */
  orderByUrl: 'orderurl',
  /** The host asks for the payment by itself. */
  hostOrder: 'hostorder',
  testPay: 'testpay',
  phoneBinding: 'phonebind',
  redeem: 'redeem',
  /** What other players have written. */
  report: 'report',
} as const;

/** Fields whose names the services fix. */
export const WebField = {
  account: 'user',
  accountId: 'accountId',
  serverId: 'serverId',
  channel: 'channel',
  subChannel: 'subChannel',
  clientKind: 'clientKind',
  sdkUid: 'sdkUid',
  /** Of the configuration. */
  version: 'ver',
  orderId: 'orderID',
  goodsId: 'itemId',
  roleId: 'roleId',
} as const;
