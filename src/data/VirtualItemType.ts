/** Codes of the entity kind `EntityType.Exp`. */
export enum VirtualItemType {
  RoleExp = 1,
  VipExp = 2,
  Virtual3 = 3,
  /** What tasks of the day bring, and those of the week. */
  DailyPoints = 4,
  WeeklyPoints = 5,
  TalismanPoints = 7,
  AchievePoints = 8,
  Virtual9 = 9,
  Virtual10 = 10,
  CrossDuelPassExp = 11,
  BossEventPassExp = 12,
  Virtual13 = 13,
  Virtual14 = 14,
  Virtual15 = 15,
  Virtual16 = 16,
}
