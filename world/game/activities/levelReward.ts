import type { Thing } from '../../../src/bag/item/ItemTable';
import { EATYE } from '../../../src/data/EATYE';
import { offer } from '../activity';
import { PlayerRole } from '../role';

/** [level, what it gives] */
const levels: readonly (readonly [level: number, rewards: readonly Thing[]])[] = [
  [5, [[1, 1, 50]]],
  [10, [[3, 30000001, 2]]],
  [
    20,
    [
      [1, 1, 100],
      [3, 30000002, 10],
    ],
  ],
  [30, [[3, 30000005, 1]]],
  [
    40,
    [
      [1, 1, 200],
      [3, 30000001, 5],
    ],
  ],
];

class Progress {
  readonly claimed = new Set<number>();
}

offer(EATYE.Act4, {
  config: levels,
  dataOf: player => ({ received: [...player.get(Progress).claimed].map(id => ({ id, num: 1 })) }),
  act(player, { levelId = 0 }: { levelId?: number }) {
    const [level = 0, rewards] = levels.find(([level]) => level === levelId) ?? [];
    const { claimed } = player.get(Progress);
    if (!level || player.get(PlayerRole).info.level < level || claimed.has(level)) return undefined;
    claimed.add(level);
    return rewards;
  },
});
