import { listOf } from '../../../core/base/readJson';
import { type ActPassLevel, ActPassLevelTable } from '../../ActPassLevelTable';
import { type PassRow, passRowOf } from '../pass/passes';

/** The configuration. */
export type HonorConfig = readonly [reserved: unknown, goodsId: number];

export interface HonorData {
  level: number;
  /** All that the player has gained. */
  exp: number;
  /** The player has bought the pass. */
  activated?: boolean;
  freeClaimedIds?: readonly number[];
  paidClaimedIds?: readonly number[];
}

export enum HonorClaimKind {
  Free = 1,
  /** What the purchase brings, with the free things if they are still there. */
  Paid = 2,
  /** Everything that is due. */
  All = 3,
}

export interface HonorClaim {
  operT: HonorClaimKind;
  /** The code of a row, or 0. */
  level: number;
}

/** The table has the levels of several passes. */
export const honorLevels = (id: number, table = ActPassLevelTable): ActPassLevel[] =>
  [...table.store.getValues()].filter(({ actCode }) => actCode === id);

export function honorRows(levels: readonly ActPassLevel[], data: HonorData): PassRow[] {
  return levels.map(({ code, level, freeReward, paidRewards, showcase }) => {
    const paid = listOf(paidRewards);
    const reward = {
      id: code,
      level,
      free: listOf(freeReward).slice(0, 1),
      paid: paid.map(([kind, thing, num]) => [kind, thing, num] as const),
      shines: paid.map(([, , , shines]) => Boolean(shines)),
      isMilestone: showcase > 0,
    };
    const record = {
      freeClaimed: listOf(data.freeClaimedIds).includes(code),
      paidClaimed: listOf(data.paidClaimedIds).includes(code),
    };
    return passRowOf(reward, { isReached: data.level >= level, isBought: data.activated, record });
  });
}
