import type { Thing } from '../../src/bag/item/ItemTable';
import type { EntityType } from '../../src/data/EntityType';
import type { Sent } from '../../src/net/message/message';
import type { SCost, SReward } from '../../src/net/records/SReward';
import type { Player } from './server/Player';

type Reward = Sent<typeof SReward>;
type Cost = Sent<typeof SCost>;

/** How a service keeps things of one kind for a player. */
interface Keeper {
  /** Absent: all that there are. */
  knows?(code: number): boolean;
  /** Credits them and tells the client. */
  add(player: Player, code: number, num: number): Reward;
  /** Absent: nobody pays with them. */
  count?(player: Player, code: number): number;
  /** Takes them and tells the client. There are enough. */
  take?(player: Player, code: number, num: number): Cost;
}

const keepers = new Map<number, Keeper>();

/**
 * From now on things of that kind can be given, and paid with.
 *
 *     keeps(EntityType.Rune, { add: (player, code, num) => ({ runes: [player.get(Runes).add(code, num)] }) });
 */
export function keeps(kind: EntityType, keeper: Keeper): void {
  keepers.set(kind, keeper);
}

/** Only what some service keeps can be given. */
export function isKept([kind, code]: Thing): boolean {
  const keeper = keepers.get(kind);
  return Boolean(keeper) && keeper?.knows?.(code) !== false;
}

/**
 * Credits the things and gives the `SReward` that tells the client: `{ reward: give(player, [[3, 30000001, 5]]) }`.
 * What nobody keeps is left out.
 */
export function give(player: Player, things: readonly Thing[], times = 1): Reward {
  return joined(things.filter(isKept).map(([kind, code, num]) => keepers.get(kind)!.add(player, code, num * times)));
}

/** Takes the things and gives the `SCost` that tells the client; nothing when the player has too little of one. */
export function charge(player: Player, things: readonly Thing[], times = 1): Cost | undefined {
  if (!(times > 0)) return undefined;
  const prices = summed(things).map(([kind, code, num]) => [keepers.get(kind), code, num * times] as const);
  player.isShort = prices.some(([keeper, code, num]) => num > (keeper?.count?.(player, code) ?? 0));
  if (player.isShort) return undefined;
  return joined(prices.flatMap(([keeper, code, num]) => keeper?.take?.(player, code, num) ?? []));
}

/** Each thing once. */
export function summed(things: readonly Thing[]): Thing[] {
  const sums = new Map<string, Thing>();
  for (const [kind, code, num] of things) {
    const key = `${kind}:${code}`;
    sums.set(key, [kind, code, num + (sums.get(key)?.[2] ?? 0)]);
  }
  return [...sums.values()];
}

/** The lists of all records, one behind the other. */
export function joined<R extends object>(records: readonly R[]): R {
  const all: Record<string, unknown[]> = {};
  for (const [name, list] of records.flatMap(record => Object.entries(record))) (all[name] ??= []).push(...list);
  return all as R;
}
