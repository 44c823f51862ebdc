// Numbers that the computed battle, its records and its stage share.

/** What a unit's view has to draw anew. */
export enum ViewUpdateFlag {
  POS = 1,
  UI_INFO = 2,
  MODLE = 4,
  BUFF = 8,
  VISIBLE = 16,
  LAYER = 32,
  COLOR = 64,
  ALL = 127,
}

/** The speed button goes through these, from 1. */
export const SpeedLevelCount = 2;
/** At speed 1, battles already play this much faster than they were drawn. */
export const SpeedFactor = 1.2;
export const BossScale = 1.5;
export const NormalScale = 1;

/** How the places of a battlefield lie. */
export enum FieldMode {
  Normal = 0,
  Hangup = 1,
  Boss = 2,
  Canyon = 3,
}

export enum EntityKind {
  /** Everyone who takes turns and can be hit, monsters too. */
  HERO = 0,
  MAGICAL = 1,
  /** Strikes when the player taps. */
  TORCH = 2,
  DESTINY = 3,
}

/** What caused a cast, a hit or an event. */
export enum CastSource {
  NONE = 0,
  SKILL = 1,
  CMD = 2,
  BUFF = 4,
  CURE = 5,
  TRIGGER = 6,
}

export enum UnitLifeState {
  Normal = 0,
  Die = 1,
  Dead = 2,
}

export enum WinWay {
  Normal = 0,
  /** No round limit, and the player can't lose. */
  Guide = 1,
}

/** How units enter. */
export enum AppearKind {
  Normal = 0,
  RightAppear = 1,
  ScrollIn = 2,
  ScrollInStay = 3,
  MarchIn = 4,
}

/** How a unit that dies leaves. */
export enum PerformerExitType {
  Normal = 0,
  FlyExit = 1,
  Crystal = 2,
  Vanish = 3,
  Fade = 4,
}

/** Where a battle is computed. */
export enum AiMode {
  /** By the server: its rounds are played. */
  NONE = 0,
  NORMAL = 1,
  GUIDE = 2,
  /** By the server too; only the player's taps are computed here. */
  SCRIPT = 3,
}

export const TorchEntityId = 1197;
export const GuideHeroEntityId = 1198;
export const TorchSkillId = 1000;

/** What keeps a unit from acting. */
export enum ControlFlag {
  STUN = 1,
  SILENCE = 2,
  FROZEN = 4,
  SLEEP = 8,
  DISARM = 16,
}

/** Several flags: what their unit can't do. */
export enum ControlPreset {
  NORMAL = 0,
  /** STUN, SLEEP, FROZEN */
  NO_ACTION = 13,
  /** STUN, SILENCE, FROZEN */
  NO_SKILL = 7,
  /** DISARM */
  NO_NORMAL = 16,
}
