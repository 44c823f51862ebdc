/** What a round is at. The values rise with time. */
export enum GuildWarPhase {
  /** Before the first round and after the last one. */
  Close = 0,
  /** Guilds are put into divisions. */
  Division = 1,
  /** The guilds of a division get their opponents. */
  Match = 2,
  /** Members sign up, and officers arrange the lanes. */
  Adjust = 3,
  Lock = 4,
  Battle = 5,
  Account = 6,
  /** Until the next round. */
  Relax = 7,
}

export const PhaseText: Readonly<Record<GuildWarPhase, string>> = {
  [GuildWarPhase.Close]: '门派报名阶段',
  [GuildWarPhase.Division]: '赛区匹配阶段',
  [GuildWarPhase.Match]: '门派匹配阶段',
  [GuildWarPhase.Adjust]: '报名布阵阶段',
  [GuildWarPhase.Lock]: '锁阵阶段',
  [GuildWarPhase.Battle]: '战斗阶段',
  [GuildWarPhase.Account]: '结算阶段',
  [GuildWarPhase.Relax]: '休战阶段',
};

/** A phase without one leaves a label as it is. */
export const PhaseColor: Readonly<Partial<Record<GuildWarPhase, number>>> = {
  [GuildWarPhase.Close]: 0xbebebe,
  [GuildWarPhase.Division]: 0xbebebe,
  [GuildWarPhase.Match]: 0xbebebe,
  [GuildWarPhase.Adjust]: 0x74e06c,
  [GuildWarPhase.Lock]: 0x74e06c,
  [GuildWarPhase.Battle]: 0xff7538,
  [GuildWarPhase.Account]: 0xbebebe,
};

export enum LaneType {
  Top = 1,
  Mid = 2,
  Bot = 3,
}

/** In their order on the field. */
export const lanes: readonly LaneType[] = [LaneType.Top, LaneType.Mid, LaneType.Bot];

/** Nodes are named after it. */
export const LaneName: Readonly<Record<LaneType, string>> = {
  [LaneType.Top]: 'Top',
  [LaneType.Mid]: 'Mid',
  [LaneType.Bot]: 'Bot',
};

/** How far a lane is in its battle. The values rise with time. */
export enum LaneStatus {
  Waiting = 0,
  /** The battle has just begun. */
  Start = 1,
  /** There are fights that nobody has seen yet. */
  Fighting = 2,
  /** All have been fought. */
  Settled = 3,
  /** And the player has seen how the lane ended. */
  Over = 4,
}

/** How a soldier leaves a lane that is decided. */
export enum LaneActionKind {
  None = -1,
  /** Who has lost is knocked off the field. */
  FlyAway = 0,
  /** The winner walks on. */
  Advance = 1,
}

export enum TowerKind {
  /** On a lane. */
  Normal = 0,
  /** The guild's own. */
  Base = 1,
}

/** Seconds until the soldiers set out; as long the round's banner stays. */
export const StartDelay = 3;

type Point = Readonly<{ x: number; y: number }>;

/** On the map: the tower of the guild on the left, and that on the right. */
export const LanePoints: Readonly<Record<LaneType, readonly [Point, Point]>> = {
  [LaneType.Top]: [
    { x: -293, y: 33 },
    { x: -28, y: 249 },
  ],
  [LaneType.Mid]: [
    { x: -120, y: -118 },
    { x: 87, y: 73 },
  ],
  [LaneType.Bot]: [
    { x: 110, y: -298 },
    { x: 298, y: -59 },
  ],
};

/** The player's device keeps under it the `startDt` of the last battle whose end the map has shown. */
export const ResultShownKey = 'ResultShownKey';
