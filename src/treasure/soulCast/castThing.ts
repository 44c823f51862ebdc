import type { Thing } from '../../bag/item/ItemTable';
import { listOf } from '../../core/base/readJson';
import { EntityType } from '../../data/EntityType';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { ItemEntity } from '../../net/entity/ItemEntity';
import type { Magical } from '../../net/records/Magical';
import type { ToyRecord } from '../../net/records/ToyRecord';
import * as weapons from '../magic/magicRules';
import * as toys from '../toyRules';
import type { Attr } from '../toyTables';

/** What takes up souls: a treasure or a divine weapon. */
export type CastThing =
  | { readonly kind: EntityType.Toy; readonly record: ToyRecord }
  | { readonly kind: EntityType.Magic; readonly record: Magical };

export const toyThing = (record: ToyRecord): CastThing => ({ kind: EntityType.Toy, record });
export const weaponThing = (record: Magical): CastThing => ({ kind: EntityType.Magic, record });

export const entityOf = ({ kind, record }: CastThing): ItemEntity => {
  const { code, uuid } = record;
  return EntityFactory.Ins.create({ kind, code, uuid, originData: record })!;
};

interface LevelRow {
  cost?: readonly Thing[];
  attrs?: readonly Attr[];
}
interface BreakRow {
  /** The soul level at which it is due. */
  level: number;
  attrs?: readonly Attr[];
  skills?: readonly number[];
}

/** How far a thing has come. Its rows are those of now, of the next step, and of the one behind it. */
export interface CastStage {
  /** Nothing when all is done. */
  step?: 'level' | 'section' | 'realm';
  level: number;
  /** A new one has it. */
  firstLevel: number;
  /** Breakthroughs in the present realm: as many elements are cast. */
  element: number;
  realm: number;
  levels: readonly [now?: LevelRow, next?: LevelRow];
  breaks: readonly [now?: BreakRow, next?: BreakRow, then?: BreakRow];
}

const ELEMENTS = 5;

export const stageOf = (thing: CastThing): CastStage =>
  thing.kind === EntityType.Toy ? stageOfToy(thing.record) : stageOfWeapon(thing.record);

function stageOfToy(toy: ToyRecord): CastStage {
  const { code, level, stars } = toy;
  const step = toys.nextSoulStep(toy);
  return {
    step: step === 'break' ? 'section' : step,
    level,
    firstLevel: 1,
    element: stars,
    realm: 0,
    levels: [toys.soulLevelRow(toy), toys.soulLevelRow(toy, true)],
    breaks: [toys.breakRow(toy), toys.breakRow(toy, true), toys.breakRowAfter(code, stars + 1)],
  };
}

function stageOfWeapon(weapon: Magical): CastStage {
  const { code, soulLevel, soulSection, soulRealm } = weapon;
  const breakAt = (section: number) => weapons.soulSectionRow(code, section);
  return {
    step: weapons.nextSoulStep(weapon),
    level: soulLevel,
    firstLevel: 0,
    element: soulSection % ELEMENTS,
    realm: soulRealm,
    levels: [weapons.soulLevelRow(code, soulLevel), weapons.soulLevelRow(code, soulLevel + 1)],
    breaks: [breakAt(soulSection), breakAt(soulSection + 1), breakAt(soulSection + 2)],
  };
}

/** What the player pays for the next level or realm. Breakthroughs take other things. */
export function priceOf(thing: CastThing): readonly Thing[] {
  const { step, levels, realm } = stageOf(thing);
  if (step === 'realm') return listOf(weapons.soulRealmRow(thing.record.code, realm + 1)?.cost);
  return step === 'level' ? listOf(levels[1]?.cost) : [];
}
