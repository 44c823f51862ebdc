import { listOf } from '../../core/base/readJson';
import type { RewardRow } from '../../ui/common/rank/RankBoardEntry';
import { ActModule } from '../ActModule';

type Floor = readonly [floor: number, _1: unknown, _2: unknown, rewards: readonly (readonly number[])[]];

/** What the floors of a floor challenge give, from the lowest up. */
export function floorRows(id: number): RewardRow[] {
  const { config } = ActModule.Ins.getInfo<[unknown, [[unknown, Floor[]?]?]?]>(id) ?? {};
  return [...listOf<Floor>(config?.[1]?.[0]?.[1])]
    .sort(([a], [b]) => a - b)
    .map(([floor, , , rewards]) => ({ desc: `第${floor}层`, rewards }));
}
