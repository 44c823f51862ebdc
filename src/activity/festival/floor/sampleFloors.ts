import type { Thing } from '../../../bag/item/ItemTable';
import type { FloorUnit } from './floorBoss';
import type { Floor, FloorConfig } from './floors';

const levels = [1, 5, 10, 15, 20, 25, 30, 40, 50, 60, 75, 90];

/** Each kind of monster leads the others in turn, and there are more of them from floor to floor. */
function challenge(...kinds: number[]): FloorConfig {
  const floors = levels.map((level, i): Floor => {
    const led = kinds.map((_, k): FloorUnit => [kinds[(i + k) % kinds.length]! * 1000 + level, k ? 0 : 1]);
    const units = led.slice(0, 1 + i / 2);
    const rewards: Thing[] = [
      [1, 1, 30 + 10 * i],
      [3, 30000002, 10 + 5 * i],
    ];
    if (i % 4 === 3) rewards.push([3, 30000001, (i + 1) / 4]);
    return [i + 1, 0, JSON.stringify(units), rewards, 0, 400 * level * units.length];
  });
  return [0, [[1, floors]]];
}

/** What the world offers and previews show, by activity. */
export const sampleFloors = {
  27: challenge(904, 911, 918, 902, 917),
  8027: challenge(916, 909, 905, 913, 914),
  9027: challenge(906, 919, 920, 916, 915),
  10027: challenge(912, 907, 908, 910, 901),
} satisfies Readonly<Record<number, FloorConfig>>;
