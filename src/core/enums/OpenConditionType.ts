/** What opens a function: the first value of its condition [kind, a, b]. */
export enum OpenConditionType {
  Level = 0,
  Vip = 1,
  LevelOrVip = 2,
  LevelAndVip = 3,
  GuildLevel = 4,
  Tower = 5, // cleared floors
  Task = 6,
  OpenConditionType_7 = 7,
  OpenConditionType_8 = 8,
  OpenDay = 9,
  OpenDayAndLevel = 10,
  OpenConditionType_11 = 11,
  OpenConditionType_12 = 12,
  OpenConditionType_13 = 13,
  OpenConditionType_14 = 14,
  Stage = 15, // cleared adventure stages
  Custom = 16,
  HeroesAndStage = 17,
  OpenDaysAndStage = 18,
  Enable = 999, // never opens
}
