import { RuneModule } from '../../../equip/rune/RuneModule';
import { FishingModule } from '../../../fishing/FishingModule';
import { EssenceGearModule } from '../../../fishing/gear/EssenceGearModule';
import { kindOf } from '../../../fishing/gear/jarRules';
import type { Sent } from '../../../net/message/message';
import { MagicModule } from '../../../treasure/magic/MagicModule';
import { ToyModule } from '../../../treasure/ToyModule';
import type { LineupGearRef, LineupSlotInfo } from './LineupMsg';

/** Something that a hero wears, and where if there are several places for such things. */
export type Ref = Pick<LineupGearRef, 'uuid' | 'pos'>;

/** A hero in a line-up, with all that it wears there. */
export interface LineupSlot extends Sent<typeof LineupSlotInfo> {
  heroUuid: string;
  pos: number;
  mapUuid: string;
  runeUuidInfos: readonly Ref[];
  fishUuidInfos: readonly Ref[];
}

interface GearStore {
  find(uuid: string): object | undefined;
  /** What the hero wears in the main team. */
  wornBy(heroUuid: string): readonly Ref[];
}

const refs = (things: Iterable<{ uuid: string; pos?: number } | null | undefined>): Ref[] =>
  [...things].flatMap(thing => (thing ? { uuid: thing.uuid, pos: thing.pos ?? 0 } : []));

/** Where the player's own things are found, by the field that has their copies in a line-up. */
export const gearStores = {
  toys: {
    find: uuid => ToyModule.Ins.getToy(uuid),
    wornBy: heroUuid => refs([ToyModule.Ins.getToyOfHero(heroUuid)]),
  },
  magicals: {
    find: uuid => MagicModule.Ins.getWeapon(uuid),
    wornBy: heroUuid => refs([MagicModule.Ins.getWornBy(heroUuid)]),
  },
  runes: {
    find: uuid => RuneModule.Ins.getRune(uuid),
    wornBy: heroUuid => refs(RuneModule.Ins.getWornRunes(heroUuid).slots.values()),
  },
  fishes: {
    find: uuid => FishingModule.Ins.getFish(uuid),
    wornBy: heroUuid => refs(EssenceGearModule.Ins.spiritsOfHero(heroUuid)),
  },
} satisfies Record<string, GearStore>;

export type LineupGear = keyof typeof gearStores;

export function spiritKindOf({ uuid }: Ref): number {
  const spirit = FishingModule.Ins.getFish(uuid);
  return spirit ? kindOf(spirit) : 0;
}

/** Uuids by their places. */
export function byPos(refs: readonly Ref[]): (string | undefined)[] {
  const uuids: string[] = [];
  for (const { uuid, pos } of refs) uuids[pos] = uuid;
  return uuids;
}

/** With another thing in that place, or without any if it has no uuid. */
export function replaced(refs: readonly Ref[], isThere: (ref: Ref) => boolean, next: Ref): Ref[] {
  const place = refs.findIndex(isThere);
  const [before, after] = place < 0 ? [refs, []] : [refs.slice(0, place), refs.slice(place + 1)];
  return [...before, ...(next.uuid ? [next] : []), ...after];
}
