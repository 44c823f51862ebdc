import type { Thing } from '../../../bag/item/ItemTable';
import { drawItem } from '../drawItem';
import type { LapCell, LapConfig, LapData } from './laps';

const small: readonly Thing[] = [
  [1, 2, 3000],
  [3, 30000002, 1],
  [3, 30000007, 5],
  [1, 1, 20],
  [3, 30000022, 5],
  [3, 30000008, 10],
];

// biome-ignore format: a row each
const buildings: readonly LapCell[] = [
  [6, [[1, 1, 100], [3, 30000001, 1]], 'pagoda_red'],
  [12, [[3, 30000001, 2], [3, 30000022, 20], [1, 2, 50000]], 'pagoda_gold'],
  [19, [[3, 34200004, 1], [3, 30000007, 20]], 'pagoda_green'],
];

const cells = Array.from({ length: 23 }, (_, i): LapCell => {
  const pos = i + 1;
  return buildings.find(([place]) => place === pos) ?? [pos, [small[i % small.length]!]];
});

// biome-ignore format: a row each
export const sampleLaps: LapConfig = [
  cells,
  [drawItem],
  0,
  [
    [1, [[1, 1, 100]]],
    [3, [[3, 30000001, 2]]],
    [5, [[3, 30800301, 10]]],
    [10, [[3, 34200004, 1], [1, 1, 200]]],
    [15, [[3, 30000291, 2]]],
    [20, [[3, 30800401, 20]]],
    [30, [[3, 34200005, 1]]],
  ],
  0,
  5,
  'lake_meadow',
];

export const sampleLapData: LapData = { id: 4, laps: 3, got: [1] };
