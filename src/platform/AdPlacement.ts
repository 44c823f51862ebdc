/** Where the game offers an advert. */
export enum AdPlacement {
  HangupIncome = 1,
  ShopRefresh = 2,
  SoulCast = 3,
  TileStackProp = 5,
  Boost = 6,
  LineHint = 7,
  AdvPath = 8,
}

export interface AdRequest {
  /** "test" shows one that pays nothing. */
  slotKey: AdPlacement | 'test';
}
