import { ActMsg } from '../../src/activity/ActMsg';
import type { Thing } from '../../src/bag/item/ItemTable';
import { EATYE } from '../../src/data/EATYE';
import { now } from './accounts';
import { give } from './bag';
import { PlayerRole } from './role';
import { answers } from './server/answers';
import type { Player } from './server/Player';

interface Activity {
  /** How the client is told to show it. */
  config: unknown;
  /** What the player has done in it. */
  dataOf(player: Player): object;
  /** What an action gives; nothing when the player can't do it. */
  act(player: Player, args: Record<string, number>): readonly Thing[] | undefined;
}

const REFUSED = { err: 1 };
const DAY = 86400;
const startDt = now() - DAY;
const endDt = startDt + 15 * DAY;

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

/** What the player has taken. */
class Claims {
  readonly levels = new Set<number>();
  readonly days = new Set<number>();
  /** On how many days they have played; the world doesn't run for long. */
  readonly loginDays = 2;
}

const activities: Readonly<Record<number, Activity>> = {
  [EATYE.Act4]: {
    config: levels,
    dataOf: player => ({ claimed: [...player.get(Claims).levels].map(id => ({ id, num: 1 })) }),
    act(player, { levelId = 0 }) {
      const [level = 0, rewards] = levels.find(([level]) => level === levelId) ?? [];
      const claimed = player.get(Claims).levels;
      if (!level || player.get(PlayerRole).info.level < level || claimed.has(level)) return undefined;
      claimed.add(level);
      return rewards;
    },
  },
  [EATYE.Act12]: {
    config: [0, days],
    dataOf(player) {
      const { days: claimed, loginDays } = player.get(Claims);
      return { tasks: days.map(([code]) => ({ code, key: loginDays, claimed: claimed.has(code) })) };
    },
    /** All days at once. */
    act(player) {
      const { days: claimed, loginDays } = player.get(Claims);
      const due = days.filter(([code, [day]]) => day <= loginDays && !claimed.has(code));
      for (const [code] of due) claimed.add(code);
      return due.length ? due.flatMap(([, , rewards]) => rewards) : undefined;
    },
  },
};

const dataOf = (code: number, player: Player) => {
  const activity = activities[code];
  return activity ? { info: JSON.stringify(activity.dataOf(player)) } : REFUSED;
};

function act({ code, jsonArgs }: { code: number; jsonArgs: string }, player: Player) {
  const things = activities[code]?.act(player, JSON.parse(jsonArgs || '{}'));
  return things ? { ...dataOf(code, player), reward: give(player, things) } : REFUSED;
}

export const activity = answers(ActMsg, {
  infoList: () => ({
    infos: Object.entries(activities).map(([code, { config }]) => ({
      code: Number(code),
      startDt,
      endDt,
      content: JSON.stringify(config),
    })),
  }),
  data: ({ code }, player) => dataOf(code, player),
  dataBulk: ({ codes = [] }, player) => ({
    info: JSON.stringify(codes.map(code => ({ code, err: 0, ...dataOf(code, player) }))),
  }),
  action: act,
  actionNotifyFirst: act,
  entryList: () => ({}),
});
