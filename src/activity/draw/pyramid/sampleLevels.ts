import type { Thing } from '../../../bag/item/ItemTable';
import { drawItem } from '../drawItem';
import { smallPrizes } from '../samplePrizes';
import type { LevelFloorConfig, LevelFloorData } from './levelFloors';

const rare: readonly Thing[] = [
  [3, 30000001, 3],
  [3, 30800301, 10],
  [1, 1, 200],
];
const grand: readonly Thing[] = [
  [3, 34200004, 1],
  [3, 34200005, 1],
  [3, 30800409, 20],
];

/** Each floor is one narrower than the one below it, and from the third one on something rare is there. */
const levelOf = (level: number) =>
  [5, 4, 3, 2, 1].map((width, i) => ({
    id: level,
    layers: i + 1,
    rewards: Array.from({ length: width }, (_, place) => {
      const id = level * 100 + i * 10 + place + 1;
      const type = width === 1 ? 2 : i > 1 && place === 1 ? 1 : 0;
      const things = [smallPrizes, rare, grand][type]!;
      const thing = things[(level - 1 + i * 3 + place) % things.length]!;
      return [id, [thing], 0, type] as const;
    }),
  }));

export const sampleLevels: LevelFloorConfig = {
  levelFloors: [1, 2, 3].flatMap(levelOf),
  t_const: { drawItem: drawItem[1] },
};

export const sampleLevelData: LevelFloorData = { levels: 1, layers: 2, gotIds: [101, 102, 103, 104, 105, 112] };
