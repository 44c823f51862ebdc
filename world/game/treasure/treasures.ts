import type { Thing } from '../../../src/bag/item/ItemTable';
import { listOf } from '../../../src/core/base/readJson';
import { EntityType } from '../../../src/data/EntityType';
import { ToyMsg } from '../../../src/treasure/ToyMsg';
import * as rules from '../../../src/treasure/toyRules';
import { ToyExtTable, ToyTable } from '../../../src/treasure/toyTables';
import { filled, settingOf } from '../../tables/filled';
import { HeroBook } from '../hero/heroBook';
import { Heroes } from '../hero/heroes';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge, give, keeps, summed } from '../things';
import { hasAttrs, isPlain, recordOf, Treasures } from './ownTreasures';
import { attrsIn, refinedAttr, slotsOf, swappedAttrs } from './treasureAttrs';

const REFUSED = { err: 1 };
/** Of the client's error texts. */
const TOO_FEW_ITEMS = { err: 10006 };

/** The server's record of the handbook, with the points of all its pages. */
const handbookOf = (player: Player) => ({
  activatedCodes: player.get(Treasures).activatedCodes,
  starExp: player.get(HeroBook).starExp,
});

const priceOf = (key: string, times = 1): Thing[] =>
  times ? settingOf<Thing[]>(key).map(([kind, code, num]) => [kind, code, num * times]) : [];

const slotsIn = (refs: readonly { slot: number }[] = []) => [...new Set(refs.map(({ slot }) => slot))];

export const treasures = answers(ToyMsg, {
  toyList(_request, player) {
    const { records: toys, entries } = player.get(Treasures);
    return { toys, entries, handbook: handbookOf(player) };
  },
  wear({ uuid, heroUuid }, player) {
    const own = player.get(Treasures);
    const toy = own.find(uuid);
    if (!toy || toy.heroUuid || !player.get(Heroes).find(heroUuid)) return REFUSED;
    const before = own.wornBy(heroUuid) ?? [];
    const toys = own.change([toy].concat(before), (worn, free) => {
      worn!.heroUuid = heroUuid;
      if (free) free.heroUuid = '';
    });
    return { toys, uuid };
  },
  takeOff({ uuid, heroUuid }, player) {
    const own = player.get(Treasures);
    const toy = own.wornBy(heroUuid);
    if (!heroUuid || toy?.uuid !== uuid) return REFUSED;
    const toys = own.change([toy], single => {
      single!.heroUuid = '';
    });
    return { toys, uuid };
  },
  upStar({ uuid }, player) {
    const own = player.get(Treasures);
    const toy = own.find(uuid);
    const { nextCode = 0, cost: price } = ToyTable.get(toy?.code ?? 0) ?? {};
    if (!toy || !nextCode) return REFUSED;
    let cost: ReturnType<typeof charge>;
    const toys = own.change([toy], single => {
      cost = charge(player, listOf(price)); // the others: it isn't among them now
      if (cost) single!.code = nextCode;
    });
    if (!cost) return TOO_FEW_ITEMS;
    own.collect(nextCode);
    return { toys, cost };
  },
  activateHandbook({ code }, player) {
    const { entries, activatedCodes } = player.get(Treasures);
    const points = ToyTable.get(Number(code))?.bookScore;
    const isNew = entries.some(entry => entry.code === Number(code)) && !activatedCodes.includes(Number(code));
    if (!points || !isNew) return REFUSED;
    activatedCodes.push(Number(code));
    player.get(HeroBook).starExp += points;
    return { handbook: handbookOf(player) };
  },

  // ---------------------------------------------------------------- random attributes

  reforge({ uuid, lockSlots }, player) {
    const own = player.get(Treasures);
    const toy = own.find(uuid);
    if (!toy || !rules.isReforgeable(toy.code)) return REFUSED;
    const locked = slotsIn(lockSlots);
    const slots = slotsOf(toy.code);
    if (locked.length >= slots.length || locked.some(slot => !toy.randomAttrs[slot])) return REFUSED;
    const cost = charge(player, [...priceOf('ToyReforgeCost'), ...priceOf('ToyReforgeLockCost', locked.length)]);
    if (!cost) return TOO_FEW_ITEMS;
    const toys = own.change([toy], single => {
      const { randomAttrs } = single!;
      single!.randomAttrs = attrsIn(
        slots.map(slot => [slot, locked.includes(slot) ? { ...randomAttrs[slot]!, isLock: true } : own.roll()]),
      );
    });
    return { toys, cost };
  },
  /** Who has more slots gives as many as the other one has: those that the player has chosen. */
  exchange({ uuidLeft, uuidRight, slotExchange }, player) {
    const own = player.get(Treasures);
    const pair = [uuidLeft, uuidRight].flatMap(uuid => own.find(uuid) ?? []);
    if (new Set(pair).size < 2 || !pair.some(hasAttrs) || !pair.every(({ code }) => rules.isReforgeable(code))) {
      return REFUSED;
    }
    const [few, many] = pair.map(({ code }) => slotsOf(code)).sort((a, b) => a.length - b.length) as [
      number[],
      number[],
    ];
    const chosen = few.length === many.length ? few : slotsIn(slotExchange).filter(slot => many.includes(slot));
    if (chosen.length !== few.length) return REFUSED;
    const cost = charge(player, priceOf('ToyExchangeCost'));
    if (!cost) return TOO_FEW_ITEMS;
    const toys = own.change(pair, (...singles) => {
      const [a, b] = singles.sort((a, b) => slotsOf(a.code).length - slotsOf(b.code).length);
      [a!.randomAttrs, b!.randomAttrs] = swappedAttrs(a!.randomAttrs, b!.randomAttrs, chosen);
    });
    return { toys, cost };
  },
  clearAttrs({ uuid }, player) {
    const own = player.get(Treasures);
    const toy = own.find(uuid);
    if (!toy || !hasAttrs(toy)) return REFUSED;
    const toys = own.change([toy], single => {
      single!.randomAttrs = {};
    });
    return { toys };
  },
  refine({ uuid, slotId }, player) {
    const own = player.get(Treasures);
    const toy = own.find(uuid);
    const attr = toy?.randomAttrs[slotId];
    if (!toy || !attr || !rules.isRefinable(attr)) return REFUSED;
    const cost = charge(player, listOf(ToyExtTable.get(attr.entryId)!.refineCost));
    if (!cost) return TOO_FEW_ITEMS;
    const toys = own.change([toy], single => {
      single!.randomAttrs = { ...single!.randomAttrs, [slotId]: refinedAttr(attr) };
    });
    return { toys, cost };
  },

  // ---------------------------------------------------------------- soul casting

  soulLevelUp({ uuid }, player) {
    const own = player.get(Treasures);
    const toy = own.find(uuid);
    const next = toy && rules.soulLevelRow(toy, true);
    if (!next || rules.nextSoulStep(toy) !== 'level') return REFUSED;
    const price = listOf(next.cost);
    const cost = charge(player, price);
    if (!cost) return TOO_FEW_ITEMS;
    const toys = own.change([toy], single => {
      single!.level++;
      single!.spent = [...toy.spent, ...price];
    });
    return { toys, cost };
  },
  soulBreak({ uuid, uuidInfos = [] }, player) {
    const own = player.get(Treasures);
    const toy = own.find(uuid);
    if (!toy || rules.nextSoulStep(toy) !== 'break') return REFUSED;
    const needs = rules.breakRow(toy, true)!.cost;
    const parts = uuidInfos.map(part => ({ part, material: own.find(part.uuid) }));
    const isRight = parts.every(
      ({ part, material }) =>
        material &&
        isPlain(material) &&
        material.num >= part.num &&
        part.num > 0 &&
        rules.matchesMaterial(needs, material),
    );
    const num = uuidInfos.reduce((sum, part) => sum + part.num, 0);
    const isOnce = new Set(uuidInfos.map(part => part.uuid)).size === uuidInfos.length;
    const due = rules.materialCount(needs);
    if (!isRight || !isOnce || num > due) return REFUSED;
    if (num < due) return TOO_FEW_ITEMS;
    const spent = parts.map(({ part, material }): Thing => [EntityType.Toy, material!.code, part.num]);
    const cost = own.take(uuidInfos);
    const toys = own.change([toy], single => {
      single!.stars++;
      single!.spent = [...toy.spent, ...spent];
    });
    return { toys, cost };
  },
  resetPreview({ uuid }, player) {
    const spent = summed(player.get(Treasures).find(uuid)?.spent ?? []);
    return { refundList: { entities: spent.map(([kind, code, num]) => ({ kind, code, num })) } };
  },
  reset({ uuid }, player) {
    const own = player.get(Treasures);
    const toy = own.find(uuid);
    if (!toy?.spent.length) return REFUSED;
    const cost = charge(player, priceOf('ToyResetCost'));
    if (!cost) return TOO_FEW_ITEMS;
    const reward = give(player, summed(toy.spent));
    const toys = own.change([toy], single => void Object.assign(single!, { level: 1, stars: 0, spent: [] }));
    return { toys, cost, reward };
  },
});

keeps(EntityType.Toy, {
  knows: code => filled(ToyTable).get(code) !== undefined,
  add: (player, code, num) => ({ toys: [{ ...recordOf(player.get(Treasures).add(code, num)), num }] }),
  count: (player, code) => player.get(Treasures).count(code),
  take: (player, code, num) => player.get(Treasures).takeOfCode(code, num),
});
