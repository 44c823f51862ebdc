import { LineupModule } from '../../battle/formation/lineup/LineupModule';
import { copyWith } from '../../net/message/copyWith';
import type { Fish } from '../../net/records/Fish';
import { FishingModule } from '../FishingModule';
import { EssenceGearModule } from './EssenceGearModule';
import { EssenceGearProxy } from './EssenceGearProxy';

/** The jar of one of the player's heroes: its own, or the one that it has in a line-up. */
export interface ShownJar {
  heroUuid: string;
  teamId?: number;
}

export const levelOfJar = ({ heroUuid, teamId }: ShownJar): number =>
  teamId ? LineupModule.Ins.essenceLevelOf(teamId, heroUuid) : EssenceGearModule.Ins.getHeroGear(heroUuid).level;

/** Each with its `pos` among those of its kind. */
export function spiritsInJar({ heroUuid, teamId }: ShownJar): Fish[] {
  if (!teamId) return EssenceGearModule.Ins.spiritsOfHero(heroUuid);
  const places = [...LineupModule.Ins.fishOfSlot(teamId, heroUuid).values()];
  return places.flatMap(uuids =>
    uuids.flatMap((uuid = '', pos) => {
      const spirit = FishingModule.Ins.getFish(uuid);
      return spirit ? copyWith(spirit, { pos }) : [];
    }),
  );
}

/** Who swims in the main team may also swim in a line-up. */
export const isTaken = ({ teamId }: ShownJar, uuid: string): boolean =>
  teamId ? LineupModule.Ins.wearerOf(teamId, 'fishes', uuid) !== '' : EssenceGearModule.Ins.isWorn(uuid);

export function putIntoJar({ heroUuid, teamId }: ShownJar, kind: number, pos: number, fishUuid: string): void {
  if (teamId) LineupModule.Ins.setSlotFish(teamId, heroUuid, kind, pos, fishUuid);
  else EssenceGearProxy.Ins.wear({ heroUuid, fishUuid, pos });
}

export function takeOutOfJar({ heroUuid, teamId }: ShownJar, kind: number, pos: number, fishUuid: string): void {
  if (teamId) LineupModule.Ins.setSlotFish(teamId, heroUuid, kind, pos);
  else EssenceGearProxy.Ins.takeOff({ heroUuid, fishUuid });
}
