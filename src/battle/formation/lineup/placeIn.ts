/*
 * Makes a hero's gear place act on a line-up in place of the main team. `placeIn` lays the
 * functions for that kind of gear over the usual place, so whatever they leave out, and a kind
 * without an entry, works as in the main team. The popups are opened with the `teamId`, which
 * tells them which line-up is meant.
 */
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { EntityType } from '../../../data/EntityType';
import { type GearPlace, GearSlotKind } from '../../../equip/heroGear';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { MagicModule } from '../../../treasure/magic/MagicModule';
import { ToyModule } from '../../../treasure/ToyModule';
import { UIMgr } from '../../../ui/view/UIMgr';
import { LineupModule } from './LineupModule';

type LineupPlace = Partial<GearPlace>;

const open = (view: string, args: object) => void UIMgr.Ins.open(view, ViewLayerType.Window, args);

/**
 * Nothing worn gives undefined and no entity.
 */
const entityOf = (kind: EntityType, thing: { code: number; uuid: string } | undefined) =>
  thing && EntityFactory.Ins.create({ kind, code: thing.code, uuid: thing.uuid, originData: thing });

/** What is different in a line-up. Celestial books are the same everywhere. */
const lineupPlaces: { readonly [kind in GearSlotKind]?: (teamId: number) => LineupPlace } = {
  [GearSlotKind.Toy](teamId) {
    // LineupModule knows the uuid in the slot and ToyModule the treasure itself. Both are asked on
    // each call, so the place follows later changes.
    const worn = (heroUuid: string) => ToyModule.Ins.getToy(LineupModule.Ins.toyOfSlot(teamId, heroUuid));
    return {
      worn: heroUuid => entityOf(EntityType.Toy, worn(heroUuid)),
      choose: heroUuid => open('LineupToyPickPopup', { heroUuid, teamId }),
      showDetails(targetHero) {
        open('ToyDetailPopup', { toyInfo: worn(targetHero), targetHero, teamId, isNotShowBaptize: true });
      },
    };
  },
  [GearSlotKind.Magical](teamId) {
    const worn = (heroUuid: string) => MagicModule.Ins.getWeapon(LineupModule.Ins.magicOfSlot(teamId, heroUuid));
    return {
      worn: heroUuid => entityOf(EntityType.Magic, worn(heroUuid)),
      choose: heroUuid => open('MagicWearPopup', { heroUuid, teamId }),
      showDetails: heroUuid => open('MagicDetailPopup', { magicUuid: worn(heroUuid)?.uuid, heroUuid, teamId }),
    };
  },
  // Choosing and looking open the same popup. `worn` is left out here, so it stays that of the
  // usual place.
  [GearSlotKind.EssenceGear](teamId) {
    const openJar = (heroUuid: string) => open('EssenceGearPopup', { heroUuid, teamId });
    return { choose: openJar, showDetails: openJar };
  },
};

/** The place as it is in a line-up; without a number, in the main team. */
export const placeIn = (teamId = 0, kind: GearSlotKind, usual: GearPlace): GearPlace =>
  teamId ? { ...usual, ...lineupPlaces[kind]?.(teamId) } : usual;
