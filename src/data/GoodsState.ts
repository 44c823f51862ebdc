/** State of a reward, an offer or a goal. Lists sort by it: what can be claimed comes first, what is done last. */
export enum GoodsState {
  CANGET = 1,
  LOCKED = 2,
  CANBUY = 3,
  NeedRecharge = 4,
  CanExchange = 5,
  UNFINISHED = 6,
  GOTO = 7, // unfinished, and the row leads to where it is done
  RECEIVED = 8,
  HASBUY = 9,
  Hidden = 1000,
}
