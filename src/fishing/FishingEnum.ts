/** What helps with fishing: the keys of `FishingEntityTable`. Those above 500 are percentages. */
export enum FishingAttr {
  None = 0,
  Lucky = 1,
  Speed = 2,
  Focus = 3,
  Tough = 4,
  Master = 505,
  Bargain = 506,
  Fisher = 507,
  SmallIn = 508,
  SmallOut = 509,
  MiddleIn = 510,
  MiddleOut = 511,
  BigIn = 512,
  BigOut = 513,
  WanderIn = 514,
  WanderOut = 515,
  Rubbish = 516,
  Mind = 517,
  Active = 518,
  Sweeper = 519,
  /** Raises the attributes of all spirits in soul jars. */
  JarSpirits = 520,
  Thrift = 521,
  Harvest = 522,
}

/** Of the spirits that can be fished. `CatchSizeName` has names for the first four. */
export enum SpiritKind {
  Small = 1,
  Middle = 2,
  Big = 3,
  Wander = 4,
  /** No spirit at all: it can only be sold. */
  Rubbish = 5,
}

export enum TackleKind {
  Rod = 1,
  Hook = 2,
  Line = 3,
  Float = 4,
}

/** How a catch ends. */
export enum CatchOutcome {
  Success = 0,
  Break = 1,
  Escape = 2,
}

/** What new attributes of a tackle piece are paid with. */
export enum RerollPayKind {
  Item = 0,
  Money = 1,
}

/** How far the player has seen a catch. */
export enum FishingCatchState {
  /** There is none. */
  Normal = 0,
  /** The server has decided it; the player waits for a bite. */
  Start = 1,
  /** It shows how it has ended. */
  Result = 2,
}
