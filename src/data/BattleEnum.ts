// Numbers of battle records and battle tables.
// Names that end in a number stand for values and enumerations whose role is not known yet.

export enum UnitKind {
  Hero = 1,
  Creep = 2,
  Boss = 3,
  Equip = 4,
  Pet = 5,
  UnitKind_6 = 6,
  Destiny = 7,
  Vehicle = 8,
}

export enum BattleCamp {
  Attacker = 1,
  Defender = 2,
}

/** Seen from the attacker. */
export enum BattleResult {
  Win = 1,
  Lose = 2,
  Draw = 3,
}

export enum SkillKind {
  Normal = 1,
  Action = 2,
  Passive = 3,
}

/** The side a skill aims at, seen from its caster. */
export enum TargetSide {
  Self = 1,
  Friend = 2,
  Enemy = 3,
  Target = 4,
  All = 5,
  SelfDir = 6,
}

/** What happened in a hit, from either side: `Be...` is told by the one who suffers it. */
export enum HitEvent {
  Miss = 1,
  BeCrit = 2,
  Parry = 3,
  BeMiss = 4,
  Crit = 5,
  BeParry = 6,
}

/** Bit numbers of a hit's status. */
export enum HitOutcome {
  Miss = 0,
  Crit = 1,
  Parry = 2,
  HitOutcome_3 = 3,
  Lose = 4,
}

/** What the amount of an effect is computed from. */
export enum ValueBase {
  Atk = 0,
  ValueBase_1 = 1,
  Life = 2,
  MaxLife = 3,
  ValueBase_4 = 4,
  Cure = 5,
  Damage = 6,
  TLife = 7,
  ValueBase_8 = 8,
  AtkP = 9,
  ValueBase_10 = 10,
  TMLife = 11,
  ValueBase_12 = 12,
  SplitAtk = 13,
}

export enum RatioBase {
  Atk = 1,
  Life = 2,
  TAtk = 3,
  TLife = 4,
  TMLife = 5,
  Fix = 6,
  TCLife = 7,
  CLife = 8,
  RatioBase_9 = 9,
}

export enum QuantityKind {
  Num = 1,
  Anger = 2,
  Sign = 3,
  QuantityKind_4 = 4,
  QuantityKind_5 = 5,
  QuantityKind_6 = 6,
  QuantityKind_7 = 7,
  QuantityKind_8 = 8,
  QuantityKind_9 = 9,
  QuantityKind_10 = 10,
}

/** How a buff changes a value. */
export enum ArithOp {
  None = 0,
  ArithOp_1 = 1,
  Add = 2,
  Minus = 3,
  Plus = 4,
  Divide = 5,
}

export enum StealKind {
  Steal = 1,
  BeSteal = 2,
}

export enum LineupShape {
  Normal = 0,
  OneTwo = 1,
  TwoOne = 2,
  ZeroOne = 3,
  LineupShape_4 = 4,
  FourSix = 5,
  Seven = 6,
  TwoOne2 = 7,
  TwoOne3 = 8,
}

export enum BattleEnum05 {
  Control = 1,
  BattleEnum05_2 = 2,
  Race = 3,
}

export enum BattleEnum09 {
  BattleEnum09_0 = 0,
  Yes = 1,
  No = 2,
  BattleEnum09_3 = 3,
}

export enum BattleEnum12 {
  BattleEnum12_0 = 0,
  BattleEnum12_1 = 1,
}

export enum BattleEnum13 {
  BattleEnum13_0 = 0,
  BattleEnum13_1 = 1,
  BattleEnum13_2 = 2,
}

export enum BattleEnum23 {
  Hurt = 1,
  Life = 2,
  BattleEnum23_3 = 3,
}

export enum BattleEnum24 {
  Prop = 1,
  Kill = 2,
}

export enum BattleEnum26 {
  Team = 12,
  Single = 11,
  Normal = 0,
  Race = 1,
  BattleEnum26_2 = 2,
}
