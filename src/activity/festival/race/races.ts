import type { Thing } from '../../../bag/item/ItemTable';
import type { ActRank } from '../../popups/actRanks';

/** What places get: from the first to the last one. */
export type RaceTier = readonly [first: number, last: number, rewards: readonly Thing[]];

type Tiers = readonly [reserved: unknown, tiers: readonly RaceTier[]];

/** Of 23 and 1023. Guilds are rewarded for their glory. */
export type RaceConfig = readonly [reserved: unknown, guilds: Tiers, players: Tiers];

/** Of 368. */
export interface ItemRaceConfig {
  t_const: { cost: readonly Thing[] };
  rewardPreview?: readonly { rewards: readonly Thing[] }[];
}

/** So many items are used at once. */
export interface RaceUse {
  num: number;
}

/** The activity that has the item of 23 or 1023, and takes it. */
export const supplyOf = (race: number): number => race + 2;

/** `[12服]云中鹤` */
export const racerName = ({ playerBrief: { name, serverNo } }: ActRank): string =>
  serverNo ? `[${serverNo}服]${name}` : name;

/**
 * Whom the player sees: the three before and the three behind, nearest to the middle; or who leads, when the player hasn't
 * begun. A place may be empty.
 */
export function runnersAround(
  ranks: readonly ActRank[],
  roleId: number | undefined,
): { own?: ActRank; others: readonly (ActRank | undefined)[] } {
  const isOwn = ({ playerBrief }: ActRank) => playerBrief.roleId === roleId;
  const own = ranks.findLast(isOwn);
  const others = ranks.filter(rank => !isOwn(rank)).sort((a, b) => a.rankNo - b.rankNo);
  if (!own) return { others: others.slice(0, 6) };
  const ahead = others.filter(({ rankNo }) => rankNo < own.rankNo).slice(-3);
  const behind = others.filter(({ rankNo }) => rankNo >= own.rankNo).slice(0, 3);
  return { own, others: [...Array(3 - ahead.length), ...ahead, ...behind] };
}
