import type { Thing } from '../../../bag/item/ItemTable';
import { EntityType } from '../../../data/EntityType';
import type { ActRank } from '../../popups/actRanks';
import type { ItemRaceConfig, RaceConfig } from './races';

// What the world offers and the preview shows.

/** By activity: what its racers use. */
export const raceItems = { 23: 30000640, 1023: 30000641, 368: 30000642 } as const;

// biome-ignore format: a row each
export const sampleRace: RaceConfig = [0, [0, [
  [1, 1, [[1, 1, 600], [3, 30000005, 3]]],
  [2, 3, [[1, 1, 400], [3, 30000005, 2]]],
  [4, 10, [[1, 1, 200], [3, 30000005, 1]]],
]], [0, [
  [1, 1, [[1, 1, 1000], [3, 30000005, 5], [3, 30000001, 20]]],
  [2, 2, [[1, 1, 800], [3, 30000005, 4], [3, 30000001, 15]]],
  [3, 3, [[1, 1, 600], [3, 30000005, 3], [3, 30000001, 12]]],
  [4, 10, [[1, 1, 400], [3, 30000005, 2], [3, 30000001, 8]]],
  [11, 50, [[1, 1, 200], [3, 30000001, 5]]],
  [51, 200, [[1, 1, 100], [3, 30000001, 2]]],
]]];

/** Each brings one of them. */
// biome-ignore format: a row
export const raceGifts: readonly Thing[] = [[1, 2, 3000], [3, 30000002, 2], [1, 1, 15], [3, 30000007, 6], [3, 30000001, 1], [3, 30000008, 10]];

export const sampleItemRace: ItemRaceConfig = {
  t_const: { cost: [[EntityType.Item, raceItems[368], 1]] },
  rewardPreview: raceGifts.map(gift => ({ rewards: [gift] })),
};

/** The previews' player is fourth. `best` is what the first one has. */
export function sampleRanks(best: number): ActRank[] {
  const names = ['玉衡子', '一个名字很长的道友', '青衫客', '云中客', '月下独酌', '清风', '逍遥散人', '白露'];
  return names.map((name, i) => ({
    playerBrief: {
      roleId: i === 3 ? 100_001 : 100_900 + i,
      name,
      serverNo: 1 + ((i * 5) % 12),
      skinId: 1001 + (i % 4),
    },
    rankNo: i + 1,
    key: Math.round(best / (1 + 0.2 * i)),
  }));
}
