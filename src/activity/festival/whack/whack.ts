import type { Thing } from '../../../bag/item/ItemTable';
import { NumeralFormat } from '../../../core/text/NumeralFormat';

export interface WhackGift {
  g_id: number;
  cost: readonly Thing[];
  name: string;
  icon: string;
  rewards: readonly Thing[];
}

export interface WhackConfig {
  t_const: {
    /** Of one hit. */
    cost: readonly Thing[];
    /** So many hits call her, or him. */
    queenNeed: number;
    kingNeed: number;
    queenHp: number;
    kingHp: number;
    /** Another activity that helps in this one. */
    linkActId?: number;
    /** What the queen may bring, and the king. */
    previewA?: readonly Thing[];
    previewB?: readonly Thing[];
  };
  t_gifts?: readonly WhackGift[];
}

export interface WhackData {
  /** The holes without a rat: hole 1 is bit 1. */
  map?: number;
  queenProgress?: number;
  kingProgress?: number;
  /** Taken by the one who is there. */
  bossDamage?: number;
  /** Packs on offer, each until its own time. */
  giftMap?: readonly (readonly [id: number, endDt: number])[];
}

/** Comes with the answer to a hit. */
export interface WhackResult extends WhackData {
  /** The holes that were hit. None when it was the queen or the king. */
  thisMap?: readonly (readonly [hole: number, ...rewards: Thing[]])[];
  /** The holes that get a new rat. */
  addMap?: readonly number[];
}

/** A hit, or a pack that is bought. */
export type WhackAction = { pos: number } | { gid: number };

export enum RatType {
  Normal = 0,
  Queen = 1,
  King = 2,
}

/** Holes in a row, and rows. */
export const SIDE = 6;
export const HOLES = SIDE * SIDE;
/** In the middle of the field, where queen and king sit. They answer to the first. */
export const BOSS_HOLES: readonly number[] = [15, 16, 21, 22];
export const BOSS_HOLE = 15;

export const isEmpty = ({ map = 0 }: WhackData, hole: number): boolean => NumeralFormat.hasBit(map, hole);

/** `Normal` as long as there is neither queen nor king. She comes before him. */
export function bossOf({ t_const }: WhackConfig, { queenProgress = 0, kingProgress = 0 }: WhackData): RatType {
  if (queenProgress >= t_const.queenNeed) return RatType.Queen;
  return kingProgress >= t_const.kingNeed ? RatType.King : RatType.Normal;
}

/** Whether a tap there hits somebody. Undefined: it would, but queen or king has to go first. */
export function isHit(config: WhackConfig, data: WhackData, hole: number): boolean | undefined {
  const hasBoss = bossOf(config, data) !== RatType.Normal;
  if (hasBoss && BOSS_HOLES.includes(hole)) return true;
  if (isEmpty(data, hole)) return false;
  return hasBoss ? undefined : true;
}

/** The next one after that hole, or after the last the first. Undefined when all are empty. */
export function nextHit(config: WhackConfig, data: WhackData, after: number): number | undefined {
  if (bossOf(config, data) !== RatType.Normal) return BOSS_HOLE;
  const holes = Array.from({ length: HOLES }, (_, i) => ((after + i) % HOLES) + 1);
  return holes.find(hole => !isEmpty(data, hole));
}
