/*
 * Keeps the equipment of a player's heroes and lets it grow for a price, be taken back to level 1
 * and be paid out again. `Equipment` holds all pieces in one list, told apart by the hero's uuid,
 * and the costs and limits come from `equipRules`. Requests that change something charge first,
 * then change the piece, and then tell `Heroes` that the gear is different. Whatever a piece has
 * cost is worked out from its level alone, so it has to be read before a reset.
 */
import { randomUUID } from 'node:crypto';
import type { Thing } from '../../../src/bag/item/ItemTable';
import { ConfigTable } from '../../../src/core/tables/ConfigTable';
import { EquipLevelTable, EquipStrengthenTable, EquipSuitTable } from '../../../src/data/tables/equipTables';
import { EquipMsg } from '../../../src/equip/EquipMsg';
import * as rules from '../../../src/equip/equipRules';
import { filled } from '../../tables/filled';
import { Deed, did } from '../deeds';
import { Heroes } from '../hero/heroes';
import { Summoner } from '../player/summoner';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge, give, summed } from '../things';

interface Piece {
  uuid: string;
  /** The part of the equipment. */
  code: number;
  level: number;
  /**
   * The grade. It goes up by one when `grow` takes the piece past the end of a grade, and suits
   * are counted by it.
   */
  sectionLevel: number;
  heroUuid: string;
}

/** Weapon, armour, helmet and shoes. */
const parts = [80000001, 80000002, 80000003, 80000004];
const REFUSED = { err: 1 };

/** What the rules of growth read. */
const tables = [ConfigTable, EquipStrengthenTable, EquipLevelTable, EquipSuitTable];

/** What the player's heroes wear. */
export class Equipment {
  readonly pieces: Piece[] = [];

  constructor() {
    // Called only for its effect: the rules read these tables themselves, so they have to be
    // filled before any rule is asked.
    for (const table of tables) filled<object>(table);
  }

  /** Each hero comes with a piece for every part. */
  dress(heroUuid: string): void {
    this.pieces.push(...parts.map(code => ({ uuid: randomUUID(), code, level: 1, sectionLevel: 0, heroUuid })));
  }

  /** For players who have come further: all pieces get that level. */
  raise(level: number): void {
    // Goes level by level through `grow`, so that the grade keeps up with the level. Nothing is
    // charged, and pieces that are already higher stay as they are.
    for (const piece of this.pieces) while (piece.level < level) grow(piece);
  }

  find(uuid: string): Piece | undefined {
    return this.pieces.find(piece => piece.uuid === uuid);
  }

  ofHero(heroUuid: string): Piece[] {
    return this.pieces.filter(piece => piece.heroUuid === heroUuid);
  }

  /** What the hero gains by all that it wears. */
  attrsOf(heroUuid: string) {
    const worn = this.ofHero(heroUuid);
    const suits = [...rules.suitMap()].flatMap(([grade, tiers]) => {
      // Only pieces of exactly this grade count, and every tier that is reached adds its
      // attributes. With tiers for 2 and 4 pieces, three pieces give the first tier alone, and
      // four give both.
      const count = worn.filter(({ sectionLevel }) => sectionLevel === grade).length;
      return tiers.filter(({ needNum }) => needNum <= count);
    });
    return [
      ...worn.flatMap(({ code, level }) => rules.getLevelRow(code, level)?.attrs ?? []),
      ...suits.flatMap(({ attrs }) => attrs),
    ];
  }
}

/** By one level, and at the end of its grade into the next one. */
function grow(piece: Piece): void {
  // Asked before the level rises, since it is the present level that ends the grade.
  if (rules.isAtGradeUp(piece)) piece.sectionLevel++;
  piece.level++;
}

const reset = (piece: Piece) => Object.assign(piece, { level: 1, sectionLevel: 0 });

/** What the pieces have cost so far. */
const paidFor = (pieces: readonly Piece[]): Thing[] =>
  summed(pieces.flatMap(({ code, level }) => rules.levelsCost(code, 1, level)));

const previewOf = (pieces: readonly Piece[]) => ({
  list: { entities: paidFor(pieces).map(([kind, code, num]) => ({ kind, code, num })) },
});

/** The lowest piece is always next, up to the player's own level and as far as the money goes. */
function growAll(player: Player, pieces: readonly Piece[]) {
  const cap = Math.min(player.get(Summoner).info.level, rules.maxEquipLevel());
  const levels = Array.from({ length: cap }, (_, level) => level);
  // One step raises one piece by one level, the lowest first. With a cap of 4 and pieces A at 1
  // and B at 3, the steps are A to 2, A to 3, A to 4, B to 4.
  const steps = levels.flatMap(level => pieces.filter(piece => piece.level <= level).map(piece => ({ piece, level })));
  // Tries to pay for all steps, then for one less each time, until a charge succeeds. Dropping
  // steps from the end keeps the order, so no piece skips a level.
  for (let count = steps.length; count > 0; count--) {
    const bought = steps.slice(0, count);
    const cost = charge(
      player,
      bought.flatMap(({ piece, level }) => rules.strengthenCost(piece.code, level + 1)),
    );
    if (!cost) continue;
    for (const { piece } of bought) grow(piece);
    did(player, Deed.GearRaised, count);
    return cost;
  }
  return undefined;
}

export const equip = answers(EquipMsg, {
  equipList: (_request, player) => ({ equipList: player.get(Equipment).pieces }),
  levelUp({ uuid, num }, player) {
    const equip = player.get(Equipment).find(uuid);
    if (!equip) return REFUSED;
    const { code, level, sectionLevel } = equip;
    const cap = Math.min(rules.gradeLevelCap(code, sectionLevel), player.get(Summoner).info.level);
    // Neither the end of the grade nor the player's level can be passed. From 18 with 5 asked and
    // a cap of 20 it gets to 20, and only these two levels are paid for.
    const next = Math.min(level + num, cap);
    // At the cap there is nothing to gain, so nothing is charged and the request is refused.
    const cost = next > level && charge(player, rules.levelsCost(code, level, next));
    if (!cost) return REFUSED;
    equip.level = next;
    // `level` still holds the value from before the change, so the difference is what was really
    // gained.
    did(player, Deed.GearRaised, next - level);
    player.get(Heroes).onGearChanged(equip.heroUuid);
    return { equip, cost };
  },
  advance({ uuid }, player) {
    const equip = player.get(Equipment).find(uuid);
    // Only a piece at the end of its grade can advance, and the player's level has to be above the
    // piece's, because `grow` also adds a level.
    const isDue = equip && rules.isAtGradeUp(equip) && player.get(Summoner).info.level > equip.level;
    const cost = isDue && charge(player, rules.advanceCost(equip.code, equip.sectionLevel));
    if (!cost) return REFUSED;
    grow(equip);
    player.get(Heroes).onGearChanged(equip.heroUuid);
    return { equip, cost };
  },
  levelUpAll({ heroUuid }, player) {
    const equipList = player.get(Equipment).ofHero(heroUuid);
    const cost = growAll(player, equipList);
    if (!cost) return REFUSED;
    player.get(Heroes).onGearChanged(heroUuid);
    return { equipList, cost };
  },
  reclaim({ uuid }, player) {
    const equip = player.get(Equipment).find(uuid);
    if (!equip) return REFUSED;
    // Has to come before `reset`, since the refund is worked out from the level that the piece
    // still has.
    const reward = give(player, paidFor([equip]));
    reset(equip);
    player.get(Heroes).onGearChanged(equip.heroUuid);
    return { equip, reward };
  },
  // An unknown uuid gives an empty preview and no refusal.
  previewReclaim: ({ uuid }, player) => previewOf(player.get(Equipment).pieces.filter(piece => piece.uuid === uuid)),
  previewReset: ({ heroUuid }, player) => previewOf(player.get(Equipment).ofHero(heroUuid)),
  resetHero({ heroUuid }, player) {
    const equipList = player.get(Equipment).ofHero(heroUuid);
    const reward = give(player, paidFor(equipList));
    equipList.forEach(reset);
    player.get(Heroes).onGearChanged(heroUuid);
    return { equipList, reward };
  },
});
