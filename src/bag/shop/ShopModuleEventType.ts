export enum ShopModuleEventType {
  /** What a shop offers has come from the server: `{ shopType }`. */
  GoodsUpdated = 0,
  /** Something was bought in the maze, which has requests of its own. */
  GoodsBought = 1,
}
