import type { Thing } from '../../../bag/item/ItemTable';
import { drawItem } from '../drawItem';
import { smallPrizes } from '../samplePrizes';
import type { FinalReward, FloorConfig, FloorData } from './floorDraw';
import { FloorType } from './floorDraw';

/** How often each normal reward lies on a floor: with the special and the final one they fill its cells. */
export const normalCounts = [8, 7, 6, 5, 4, 2, 1, 1];

/** The rewards of the better floors are larger, and their ids begin with the floor's type. */
function tier(type: FloorType, finals: readonly Thing[], special: Thing) {
  const id = type * 100;
  return [
    smallPrizes.map(([kind, code, num], i) => [id + i + 1, 0, [[kind, code, num * type]], 0, 0, i + 1] as const),
    finals.map((thing, i): FinalReward => [id + 50 + i, [thing], 0, 0, i < 2 ? 1 : 5]),
    [[id + 90, [special]]],
  ] as const;
}

export const sampleFloors: FloorConfig = [
  0,
  0,
  0,
  tier(
    FloorType.LOW,
    [
      [3, 30800301, 10],
      [3, 30000291, 2],
      [3, 30000001, 3],
      [3, 30801050, 10],
      [3, 34200004, 2],
      [1, 1, 200],
    ],
    [3, 34200005, 1],
  ),
  tier(
    FloorType.MID,
    [
      [3, 30800401, 20],
      [3, 30000291, 5],
      [3, 30000001, 6],
      [3, 30801050, 20],
      [3, 34200005, 2],
      [1, 1, 500],
    ],
    [3, 30000291, 3],
  ),
  tier(
    FloorType.HIGH,
    [
      [3, 30800801, 50],
      [3, 30800802, 50],
      [3, 30000001, 12],
      [3, 30801050, 50],
      [3, 34200005, 5],
      [1, 1, 1200],
    ],
    [3, 30800409, 20],
  ),
  [drawItem],
  0,
  28,
];

/** On the second kind of floor: some cells are open, and the special reward isn't among them. */
export const sampleFloorData: FloorData = {
  floor: 12,
  floorType: FloorType.MID,
  zMap: Array.from({ length: 36 }, (_, i) => ([7, 8, 14, 15, 21, 27].includes(i) ? 201 + (i % 5) : 0)),
  floorList: [...normalCounts.flatMap((count, i) => Array<[number]>(count).fill([201 + i])), [290]],
  finalInfo: { code: 250 },
  midDefault: 250,
  nextFloors: [13, 15, 18],
  codeMap: [[251, 1]],
};
