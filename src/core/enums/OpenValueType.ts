/** The player's values that open functions. */
export enum OpenValueType {
  RoleLevel = 0,
  GuildLevel = 1,
  Vip = 2,
  Tower = 3,
  Stage = 4,
  OpenDay = 5,
  Custom = 6,
  HeroCount = 7,
}
