import type { Thing } from '../../../src/bag/item/ItemTable';
import { EATYE } from '../../../src/data/EATYE';
import { offer } from '../activity';

/** [code, [day], what it gives] */
const days: readonly (readonly [code: number, day: readonly [number], rewards: readonly Thing[]])[] = [
  [1201, [1], [[1, 2, 5000]]],
  [1202, [2], [[3, 30000002, 5]]],
  [1203, [3], [[1, 1, 50]]],
  [1204, [4], [[3, 30000008, 20]]],
  [1205, [5], [[3, 30000003, 2]]],
  [1206, [6], [[1, 1, 80]]],
  [1207, [7], [[3, 30000001, 10]]],
];

/** On how many days the player has been there; the world doesn't run for long. */
const LOGIN_DAYS = 2;

class Progress {
  readonly claimed = new Set<number>();
}

offer(EATYE.Act12, {
  config: [0, days],
  dataOf(player) {
    const { claimed } = player.get(Progress);
    return { tasks: days.map(([code]) => ({ code, key: LOGIN_DAYS, received: claimed.has(code) })) };
  },
  /** All days at once. */
  act(player) {
    const { claimed } = player.get(Progress);
    const due = days.filter(([code, [day]]) => day <= LOGIN_DAYS && !claimed.has(code));
    for (const [code] of due) claimed.add(code);
    return due.length ? due.flatMap(([, , rewards]) => rewards) : undefined;
  },
});
