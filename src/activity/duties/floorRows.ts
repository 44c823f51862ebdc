import type { RewardRow } from '../../ui/common/rank/RankBoardEntry';
import { ActModule } from '../ActModule';
import { climbOf, type FloorConfig, type FloorData } from '../festival/floor/floors';

/** What the floors of a floor challenge give, from the lowest up. */
export function floorRows(id: number): RewardRow[] {
  const { floors } = climbOf(ActModule.Ins.getInfo<FloorConfig>(id)?.config, ActModule.Ins.getData<FloorData>(id));
  return [...floors].sort(([a], [b]) => a - b).map(([floor, , , rewards]) => ({ desc: `第${floor}层`, rewards }));
}
