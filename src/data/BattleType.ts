/** The battle modes. Each mode registers how its battles look and end under its member. */
export enum BattleType {
  Gm = 1,
  BattleType_2 = 2,
  Friend = 3,
  MainStage = 4,
  BattleType_5 = 5,
  ActFloor = 7,
  DemonCave = 8,
  BattleType_9 = 9,
  DemonTower = 10,
  BattleType_11 = 11,
  GuildBoss = 12,
  BattleType_13 = 13,
  BattleType_15 = 15,
  BattleType_16 = 16,
  BattleType_22 = 22,
  Risk = 23, // the adventure
  Duel = 24,
  WorldBoss = 25,
  FriendPet = 26,
  Friend2 = 27,
  Canyon = 28, // 妖邪入侵
  BattleType_29 = 29,
  Calamity = 30,
  CrossDuel = 31,
  MineClearance = 32, // 墓穴探宝
  Qualifying = 33,
  TeamUp = 34,
  BattleType_35 = 35,
  StarBoss = 36,
  ProfTower = 37,
  BattleType_38 = 38,
  Abattoir = 39,
  HeroBattle = 40,
  AdvRace = 41, // 除魔竞魁
  UnderworldTower = 42,
}
