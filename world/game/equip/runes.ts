/*
 * Stores a player's runes, puts them on heroes, and composes, converts and dismantles them. Free
 * runes that are equal share one `Stack`, while a worn rune is a stack of its own with a hero and
 * a place. Putting on and taking off therefore move single runes between stacks, and `Lineups`
 * hears when a uuid gives way to another. Requests check everything with `holds` first, then
 * charge, and only then call `take`, which relies on those checks. Through `keeps` and `scraps`,
 * runes also take part in the general giving, paying and dismantling.
 */
import { randomUUID } from 'node:crypto';
import { ItemSubType } from '../../../src/bag/item/ItemSubType';
import { ItemTable, type Thing } from '../../../src/bag/item/ItemTable';
import { listOf } from '../../../src/core/base/readJson';
import { EntityType } from '../../../src/data/EntityType';
import { RuneMsg } from '../../../src/equip/rune/RuneMsg';
import {
  RuneComposeInputType,
  RuneComposeTable,
  type RuneInput,
  RuneSlotTable,
  RuneTable,
} from '../../../src/equip/rune/runeTables';
import type { UuidNum } from '../../../src/net/records/SEntity';
import { filled, settingOf } from '../../tables/filled';
import { Adventure } from '../adventure/adventure';
import { scraps } from '../bag/decompose';
import { Lineups } from '../battle/lineups';
import { Heroes } from '../hero/heroes';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge, give, joined, keeps } from '../things';

/** Equal runes in one place. What a hero wears lies apart. */
interface Stack {
  readonly uuid: string;
  readonly code: number;
  readonly level: number;
  /** Chosen when it was composed, by attribute. */
  readonly extraAttrs: Readonly<Record<number, number>>;
  num: number;
  /**
   * Empty while the stack is free. Whether a stack counts as worn is decided by this field.
   */
  heroUuid: string;
  /** From 1; 0 while nobody wears it. */
  pos: number;
}

const REFUSED = { err: 1 };
/** Of the client's error texts. */
const TOO_FEW_ITEMS = { err: 10006 };

const rowOf = (code: number) => filled(RuneTable).get(code);

/** A player's runes. */
export class Runes {
  /**
   * Replaced by a new array when runes are taken, so don't hold on to what `all` has returned.
   */
  private stacks: Stack[] = [];

  constructor(private readonly player: Player) {}

  get all(): readonly Stack[] {
    return this.stacks;
  }

  /** The stack that they come to. */
  add(code: number, num: number, extraAttrs: Stack['extraAttrs'] = {}): Stack {
    // Comparing the text is enough: the keys are whole numbers, which JavaScript puts in ascending
    // order, so equal attributes give equal text.
    const alike = JSON.stringify(extraAttrs);
    const free = this.stacks.filter(stack => !stack.heroUuid && stack.code === code);
    const known = free.find(stack => JSON.stringify(stack.extraAttrs) === alike);
    if (known) {
      known.num += num;
      return known;
    }
    const stack = this.newStack(code, num, extraAttrs);
    this.stacks.push(stack);
    return stack;
  }

  private newStack(code: number, num: number, extraAttrs: Stack['extraAttrs'] = {}): Stack {
    // The code has to be in the rune table, since its level is read without a check.
    return { uuid: randomUUID(), code, level: rowOf(code)!.level, extraAttrs, num, heroUuid: '', pos: 0 };
  }

  count(code: number): number {
    return this.stacks.reduce((sum, stack) => sum + (!stack.heroUuid && stack.code === code ? stack.num : 0), 0);
  }

  /** Of a stack that nobody wears, if it has so many. */
  holds({ uuid, num }: UuidNum): Stack | undefined {
    // Worn stacks and amounts of 0 or less are turned down too, so a part that passes can be taken
    // as it is.
    return this.stacks.find(stack => stack.uuid === uuid && !stack.heroUuid && num > 0 && stack.num >= num);
  }

  take(parts: readonly UuidNum[]) {
    // Each part must have passed `holds`, or this throws. Stacks that come to 0 leave the list
    // below, but whoever still has the object can read that 0.
    for (const part of parts) this.holds(part)!.num -= part.num;
    this.stacks = this.stacks.filter(({ num }) => num > 0);
    return { runes: parts };
  }

  /** From as many stacks as it needs. */
  takeOfCode(code: number, num: number) {
    const parts: UuidNum[] = [];
    for (const stack of this.stacks.filter(stack => !stack.heroUuid && stack.code === code)) {
      // With stacks of 3 and 4 and 5 wanted, it takes 3 and then 2. If there are too few it takes
      // what there is, so compare with `count` beforehand.
      const part = Math.min(stack.num, num);
      if (part) parts.push({ uuid: stack.uuid, num: part });
      num -= part;
    }
    return this.take(parts);
  }

  // ---------------------------------------------------------------- what heroes wear

  get worn(): Stack[] {
    return this.stacks.filter(({ heroUuid }) => heroUuid);
  }

  /** For players who have come further: runes of that level in all slots that are open at a stage. */
  dress(heroUuid: string, stage: number, level: number): void {
    const runes = filled(RuneTable).store.getValues().toArray();
    for (const { pos, kind, unlockStage } of filled(RuneSlotTable).store.getValues()) {
      // Looked up before the slot is tested, so the table needs a rune of this level for the kind
      // of every slot, even a closed one.
      const { code } = runes.find(rune => rune.kind === kind && rune.level === level)!;
      if (stage > unlockStage) this.stacks.push({ ...this.newStack(code, 1), heroUuid, pos });
    }
  }

  /** The stacks that have changed, or nothing when that can't be. */
  wear(uuid: string, heroUuid: string, pos: number): Stack[] | undefined {
    const stack = this.holds({ uuid, num: 1 });
    const slot = filled(RuneSlotTable).get(pos);
    const isOpen = slot !== undefined && this.player.get(Adventure).stage > slot.unlockStage;
    // All conditions are tested before anything changes, so a refusal leaves the runes as they
    // were.
    if (!stack || !isOpen || rowOf(stack.code)!.kind !== slot.kind || !this.player.get(Heroes).find(heroUuid)) {
      return undefined;
    }
    // Comes before `take`: a rune equal to the new one goes back to that same stack. If one is
    // worn and one is free, the stack goes to 2 and then to 1, and keeps its uuid.
    const changed = this.takeOff(heroUuid, pos);
    this.take([{ uuid, num: 1 }]);
    // The worn rune needs a uuid of its own, as the stack it comes from may live on.
    const worn = { ...stack, uuid: randomUUID(), num: 1, heroUuid, pos };
    this.stacks.push(worn);
    // When the last rune of the stack was put on, lineups that named the stack now have to name
    // the worn rune.
    if (!stack.num) this.player.get(Lineups).onRenamed(uuid, worn.uuid);
    // `stack` may already be among the changed ones if the old rune went back to it, so it is left
    // out there and listed once.
    return [...changed.filter(each => each !== stack), stack, worn];
  }

  attrsOf(heroUuid: string): (readonly [id: number, value: number])[] {
    const worn = this.stacks.filter(stack => stack.heroUuid === heroUuid);
    return worn.flatMap(({ code, extraAttrs }) => [
      ...listOf(rowOf(code)!.attrs),
      ...Object.entries(extraAttrs).map(([id, value]) => [Number(id), value] as const),
    ]);
  }

  /** From that place, or from all. */
  takeOff(heroUuid: string, pos = 0): Stack[] {
    const worn = this.stacks.filter(stack => stack.heroUuid === heroUuid && (!pos || stack.pos === pos));
    // Taken out of the list first; `add` then puts each rune on an equal free stack or a new one.
    this.stacks = this.stacks.filter(stack => !worn.includes(stack));
    return worn.flatMap(stack => {
      const free = this.add(stack.code, 1, stack.extraAttrs);
      this.player.get(Lineups).onRenamed(stack.uuid, free.uuid);
      // The old stack is reported with 0 left, next to the one where the rune lies now.
      return [Object.assign(stack, { num: 0, heroUuid: '', pos: 0 }), free];
    });
  }
}

function fits({ code }: Stack, [type, [kind, codeOrLevel]]: RuneInput): boolean {
  const row = rowOf(code)!;
  // An input asks either for one particular rune, or for any of a kind and level. The last number
  // means a code or a level accordingly.
  if (type === RuneComposeInputType.Code) return code === codeOrLevel;
  return row.kind === kind && row.level === codeOrLevel;
}

/** How many of each. */
function counted(uuids: readonly string[]): UuidNum[] {
  // For a, a, b this gives 2 of a and 1 of b.
  return [...new Set(uuids)].map(uuid => ({ uuid, num: uuids.filter(each => each === uuid).length }));
}

export const runes = answers(RuneMsg, {
  runeList: (_request, player) => ({ runes: [...player.get(Runes).all] }),
  wear({ uuid, heroUuid, pos }, player) {
    const runes = player.get(Runes).wear(uuid, heroUuid, pos);
    if (runes) player.get(Heroes).onGearChanged(heroUuid);
    return runes ? { runes } : REFUSED;
  },
  takeOff({ heroUuid, pos }, player) {
    const runes = player.get(Runes).takeOff(heroUuid, pos);
    player.get(Heroes).onGearChanged(heroUuid);
    return runes.length ? { runes } : REFUSED;
  },
  compose({ code, costs: uuids = [], customAttrId }, player) {
    const own = player.get(Runes);
    const { inputs = [], customAttrs, costs } = filled(RuneComposeTable).get(code) ?? {};
    const [, attr, value] = listOf(customAttrs).find(([id]) => id === customAttrId) ?? [];
    const materials = counted(uuids);
    const stacks = uuids.map(uuid => own.holds({ uuid, num: 1 }));
    // The order matters: the first rune has to fit the first input, and so on.
    const areRight = inputs.length === uuids.length && inputs.every((input, i) => stacks[i] && fits(stacks[i], input));
    // The runes were looked up one by one above, so a stack of 1 named twice would pass there.
    // Testing the counted materials catches that.
    if (!attr || !value || !areRight || !materials.every(part => own.holds(part))) return REFUSED;
    const cost = charge(player, listOf(costs));
    if (!cost) return TOO_FEW_ITEMS;
    return {
      cost: joined([cost, own.take(materials)]),
      reward: { runes: [{ ...own.add(code, 1, { [attr]: value }), num: 1 }] },
    };
  },
});

keeps(EntityType.Rune, {
  knows: code => rowOf(code) !== undefined,
  // Reports the number added, not what the stack holds by now.
  add: (player, code, num) => ({ runes: [{ ...player.get(Runes).add(code, num), num }] }),
  count: (player, code) => player.get(Runes).count(code),
  take: (player, code, num) => player.get(Runes).takeOfCode(code, num),
});

// ---------------------------------------------------------------- exchanged, and taken apart

/** By an item that names what becomes of a rune, and which ones it takes. Nothing for other items. */
export function convertRune(player: Player, { code, ext }: { code: number; ext: string }) {
  const item = filled(ItemTable).get(code);
  // Nothing, unlike a refusal, tells the caller that this item is none of ours.
  if (item?.kind !== ItemSubType.RuneConvertItem) return undefined;
  const [target, [kind, level]] = item.effect as unknown as [target: number, filter: [kind: number, level: number]];
  const own = player.get(Runes);
  const part = { uuid: String(JSON.parse(ext || '[]')[0]), num: 1 };
  const row = rowOf(own.holds(part)?.code ?? 0);
  // A kind of 0 in the filter admits every kind, but the level has to match. A rune that is
  // already the target is refused.
  if (!row || row.code === target || row.level !== level || (kind && row.kind !== kind)) return REFUSED;
  const cost = charge(player, [[EntityType.Item, code, 1]]);
  if (!cost) return TOO_FEW_ITEMS;
  return { costInfo: joined([cost, own.take([part])]), rewardInfo: give(player, [[EntityType.Rune, target, 1]]) };
}

const SAND = 30000136;
/** What a rune of each level is made of. */
const sandOfLevel = [0, 1, 4, 15, 50, 160, 500];
/** They cost something to take apart. */
const BEST = 7;

scraps(EntityType.Rune, {
  partsOf(player, { runeUuids: parts = [] }) {
    const stacks = parts.map(part => player.get(Runes).holds(part));
    // Each part is checked alone, so the same stack must not be named twice, or together the parts
    // could ask for more than it has.
    if (!parts.length || new Set(stacks).size < parts.length) return undefined;
    // Two runes of level 3 and one of level 2 give 2 × 15 + 4 = 34.
    const sand = stacks.reduce((sum, stack, i) => sum + (sandOfLevel[stack?.level ?? 0] ?? 0) * parts[i]!.num, 0);
    // A single unknown part passes the test for duplicates, so it is caught here.
    return stacks.includes(undefined) ? undefined : [[EntityType.Item, SAND, sand]];
  },
  take(player, { runeUuids: parts = [] }) {
    const own = player.get(Runes);
    // One rune of the best quality is enough to ask the price, and several don't raise it. The `!`
    // relies on parts that `partsOf` has accepted.
    const isDear = parts.some(part => rowOf(own.holds(part)!.code)!.quality === BEST);
    const price = isDear ? settingOf<Thing[]>('runeDecomposeCost').slice(0, 1) : [];
    const cost = charge(player, price);
    return cost && joined([cost, own.take(parts)]);
  },
});
