import { EntityType } from '../../data/EntityType';
import { MagicModule } from '../magic/MagicModule';
import { ToyModule } from '../ToyModule';
import { type CastThing, toyThing, weaponThing } from './castThing';

/** What the player has chosen for soul casting. The device remembers it. */
export function chosenThing(): CastThing | undefined {
  const toy = ToyModule.Ins.getToy(ToyModule.Ins.soulCastToyUuid);
  const weapon = MagicModule.Ins.getWeapon(MagicModule.Ins.soulCastMagicUuid);
  return toy ? toyThing(toy) : weapon && weaponThing(weapon);
}

/** There is one at a time. */
export function chooseThing(thing: CastThing | undefined): void {
  const uuidFor = (kind: EntityType) => (thing?.kind === kind ? thing.record.uuid : '');
  ToyModule.Ins.soulCastToyUuid = uuidFor(EntityType.Toy);
  MagicModule.Ins.soulCastMagicUuid = uuidFor(EntityType.Magic);
}
