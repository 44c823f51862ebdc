import { BagMsg } from '../../src/bag/BagMsg';
import { ItemSubType } from '../../src/bag/item/ItemSubType';
import { ItemTable, type Thing } from '../../src/bag/item/ItemTable';
import { ItemUseMode } from '../../src/bag/item/ItemUseMode';
import { EntityType } from '../../src/data/EntityType';
import { VirtualItemType } from '../../src/data/VirtualItemType';
import { filled } from '../tables/filled';
import { now } from './accounts';
import { gainExp, PlayerRole } from './role';
import { answers } from './server/answers';
import type { Player } from './server/Player';

interface Stack {
  code: number;
  num: number;
  /** 0 never. */
  expireAt: number;
}

/** Of the client's error texts. */
const TOO_FEW_ITEMS = 10006;
const REFUSED = { err: 1 };
const DAY = 86400;

/** What everybody begins with: code and number. */
const firstItems: readonly (readonly [code: number, num: number])[] = [
  [30000001, 10],
  [30000002, 25],
  [30000003, 8],
  [30000005, 2],
  [30000006, 1],
  [30000007, 120],
  [30000008, 340],
  [30000009, 35],
  [30000010, 3],
  [30000017, 1],
  [30000018, 3],
  [30000022, 260],
  [30000025, 1],
  [30000116, 5],
  [30000117, 88],
  [30000127, 64],
  [30801050, 20],
];

/** The player's items. Those that expire at different times lie apart. */
export class Bag {
  private stacks: Stack[] = [
    ...firstItems.map(([code, num]) => ({ code, num, expireAt: 0 })),
    { code: 30000026, num: 6, expireAt: now() + 2 * DAY },
  ];

  get items(): readonly Stack[] {
    this.stacks = this.stacks.filter(({ num, expireAt }) => num > 0 && (!expireAt || expireAt > now()));
    return this.stacks;
  }

  add(code: number, num: number): void {
    const known = this.items.find(stack => stack.code === code && !stack.expireAt);
    if (known) known.num += num;
    else this.stacks.push({ code, num, expireAt: 0 });
  }

  count(code: number): number {
    return this.items.reduce((sum, stack) => sum + (stack.code === code ? stack.num : 0), 0);
  }

  /** Those that expire first go first. There must be enough. */
  take(code: number, num: number): Stack[] {
    const stacks = this.items.filter(stack => stack.code === code);
    const taken: Stack[] = [];
    for (const stack of stacks.sort((a, b) => (a.expireAt || Infinity) - (b.expireAt || Infinity))) {
      const part = Math.min(stack.num, num);
      if (!part) break;
      stack.num -= part;
      num -= part;
      taken.push({ ...stack, num: part });
    }
    return taken;
  }
}

export const bag = answers(BagMsg, {
  bagList: (_request, player) => ({ items: player.get(Bag).items }),
  useProp: (request, player) => use(player, request),
  useReveal(request, player) {
    const answer = use(player, request);
    return 'err' in answer ? answer : { ...answer, results: Object.values(answer.rewardInfo).flat() };
  },
  compose({ code, num }, player) {
    const { useMode, effect } = rowOf(code) ?? {};
    if (useMode !== ItemUseMode.Compose || !effect || !('pool' in effect)) return REFUSED;
    return exchange(player, code, num, effect.need || 1, effect.pool ?? []);
  },
});

function use(player: Player, { code, num, id }: { code: number; num: number; id: number }) {
  const row = rowOf(code);
  if (row?.useMode !== ItemUseMode.Direct) return REFUSED;
  const things = Array.isArray(row.effect) ? (row.effect.filter(Array.isArray) as unknown as Thing[]) : [];
  const isChoice = row.kind === ItemSubType.ChoicePack && things.length > 1;
  return exchange(player, code, num, 1, isChoice ? things.filter(thing => thing[1] === id).slice(0, 1) : things);
}

/** `need` pieces each time bring the things once. */
function exchange(player: Player, code: number, times: number, need: number, things: readonly Thing[]) {
  if (!(times > 0) || !things.length || !things.every(isKept)) return REFUSED;
  const costInfo = charge(player, [[EntityType.Item, code, need]], times);
  return costInfo ? { costInfo, rewardInfo: give(player, things, times) } : { err: TOO_FEW_ITEMS };
}

/** Only what the world remembers can be given. */
const isKept = ([kind, code]: Thing) =>
  kind === EntityType.Item ||
  kind === EntityType.Currency ||
  (kind === EntityType.Exp && code === VirtualItemType.RoleExp);

const entriesOf = (kind: EntityType, things: readonly Thing[], times: number) =>
  things.filter(thing => thing[0] === kind).map(([, code, num]) => ({ kind, code, num: num * times }));

/** Credits the things and gives the `SReward` that tells the client: `{ reward: give(player, [[3, 30000001, 5]]) }`. */
export function give(player: Player, things: readonly Thing[], times = 1) {
  const reward = {
    currencies: entriesOf(EntityType.Currency, things, times),
    exp: entriesOf(EntityType.Exp, things, times).flatMap(({ num }) => gainExp(player, num)),
    items: entriesOf(EntityType.Item, things, times),
  };
  const { currencies } = player.get(PlayerRole);
  for (const { code, num } of reward.currencies) currencies[code - 1]! += num;
  for (const { code, num } of reward.items) player.get(Bag).add(code, num);
  return reward;
}

/** Takes the things and gives the `SCost` that tells the client; nothing when the player has too little of one. */
export function charge(player: Player, things: readonly Thing[], times = 1) {
  const { currencies } = player.get(PlayerRole);
  const bag = player.get(Bag);
  const owned = ([kind, code]: Thing) => (kind === EntityType.Item ? bag.count(code) : currencies[code - 1]!);
  if (!(times > 0) || things.some(thing => thing[2] * times > owned(thing))) return undefined;
  const paid = entriesOf(EntityType.Currency, things, times);
  for (const { code, num } of paid) currencies[code - 1]! -= num;
  const items = entriesOf(EntityType.Item, things, times).flatMap(({ kind, code, num }) =>
    bag.take(code, num).map(stack => ({ kind, ...stack })),
  );
  return { currencies: paid, items };
}

const rowOf = (code: number) => filled(ItemTable).get(code);
