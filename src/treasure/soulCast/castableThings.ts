import { MagicModule } from '../magic/MagicModule';
import { isSoulCastable } from '../magic/magicRules';
import { ToyModule } from '../ToyModule';
import { breakRow } from '../toyRules';
import { type CastThing, entityOf, stageOf, toyThing, weaponThing } from './castThing';
import { sortedBy } from './sortedBy';

/** What can take up souls: treasures first, of both the best ones. */
export function castableThings(): CastThing[] {
  const toys = ToyModule.Ins.soulCastOpen() ? ToyModule.Ins.allToys.filter(toy => breakRow(toy, true)) : [];
  const weapons = MagicModule.Ins.soulCastOpen ? MagicModule.Ins.weapons.filter(isSoulCastable) : [];
  return [...sortedBy(toys.map(toyThing), worth), ...sortedBy(weapons.map(weaponThing), worth)];
}

/** What has taken up souls, which a reset gives back: first what nobody wears. */
export function castThings(): CastThing[] {
  const toys = ToyModule.Ins.allToys.filter(({ level, stars }) => level > 1 || stars > 0);
  const weapons = MagicModule.Ins.weapons.filter(({ soulLevel }) => soulLevel > 0);
  const things = [...toys.map(toyThing), ...weapons.map(weaponThing)];
  return sortedBy(things, thing => [Number(thing.record.heroUuid !== ''), ...worth(thing)]);
}

function worth(thing: CastThing): number[] {
  const { realm, element, level } = stageOf(thing);
  return [entityOf(thing).quality, realm, element, level].map(value => -value);
}
