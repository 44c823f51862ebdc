/*
 * Turns the rows of the reward table into bands for one ranking and finds the band that a place
 * falls in. Rows are chosen by type and period, their reward lists joined into one, and the bands
 * sorted by their upper place. Conditions are evaluated on each call, so the same arguments can
 * give other rewards later.
 */
import { JsonUtil } from '../../../core/base/JsonUtil';
import { FunctionOpenMgr, type OpenCondition } from '../../../core/open/FunctionOpenMgr';
import { openCheck } from '../../../core/open/openRules';
import type { EntityRecord } from '../../../net/entity/ItemEntity';
import { toRecords } from '../item/ItemGrid';
import type { RankBand } from './RankBoardEntry';
import { type RankRewardRow, RankRewardTable } from './RankRewardTable';

/** What the ranking's places get, the best ones first. Without a period, those of all periods. */
export function rankBands(rankType: number, period?: number | bigint, withMore = true): RankBand[] {
  // A row with period 0 fits any period. `Number` is needed because a bigint is never `===` to a
  // number.
  const isMeant = ({ kind, refreshDt }: RankRewardRow) =>
    kind === rankType && (!period || !refreshDt || refreshDt === Number(period));
  return RankRewardTable.store
    .getValues()
    .toArray()
    .filter(isMeant)
    .map(row => ({ rankUpper: row.rankUpper, rankLower: row.rankLower, rewards: rewardsOf(row, withMore) }))
    .sort((a, b) => a.rankUpper - b.rankUpper);
}

/**
 * Both ends belong to the band; where bands overlap, the later one wins.
 */
export const bandOf = (bands: readonly RankBand[], rank: number): RankBand | undefined =>
  bands.findLast(({ rankUpper, rankLower }) => rankUpper <= rank && rank <= rankLower);

function rewardsOf(row: RankRewardRow, withMore: boolean): EntityRecord[] {
  const { rewards, extraRewards, condRewards, rewardCondition, moreRewards } = row;
  const lists = [rewards, extraRewards, isMet(rewardCondition) ? condRewards : [], withMore ? moreRewards : []];
  return lists.flatMap(toRecords);
}

function isMet(condition: string): boolean {
  const parsed = JsonUtil.parse<OpenCondition>(condition);
  // No condition means that the rewards are given.
  if (!parsed?.length) return true;
  const check = openCheck();
  // The verdict is written into `check`, so `allow` may only be read afterwards.
  FunctionOpenMgr.Ins.evaluate(parsed, check);
  return check.allow;
}
