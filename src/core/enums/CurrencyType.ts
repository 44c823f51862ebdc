/** Ids of the player's counters. The server sends them as one list, in which `Diamond` comes first. */
export enum CurrencyType {
  Zero = 0,
  /** 元宝, bought with money. */
  Diamond = 1,
  /** 铜钱 */
  Gold = 2,
  Currency3 = 3,
  GuildCoin = 4,
  Currency5 = 5,
  Currency8 = 8,
  Currency9 = 9,
  Currency10 = 10,
  Currency11 = 11,
  Currency12 = 12,
  Currency13 = 13,
  Currency14 = 14,
  Currency15 = 15,
  Currency16 = 16,
  Currency17 = 17,
  Currency18 = 18,
  Currency19 = 19,
  TalismanPoint = 20,
  Currency21 = 21,
  FishingCoin = 22,
}
