import { UnitAttrTable } from '../data/tables/UnitAttrTable';
import { HeroModule } from '../hero/HeroModule';

/** Who stands where, as screens show a team. */
export interface SlotLineup {
  list: { code: number; pos: number; level: number }[];
}

/** The records count places from 1, line-ups from 0. */
export const lineupFromUnits = (
  units: readonly { code: number; pos: number; level: number }[] | undefined = [],
): SlotLineup => ({ list: units.map(({ code, pos, level }) => ({ code, pos: pos - 1, level })) });

/** The player's main team. */
export const ownLineup = (): SlotLineup => lineupFromUnits(HeroModule.Ins.placedHeroes());

/** Each entry begins with a monster of `UnitAttrTable`; they stand in the order of the list. */
export const lineupFromMonsters = (entries: readonly (readonly number[])[]): SlotLineup => ({
  list: entries.map(([monster = 0], pos) => {
    const { heroCode = 0, level = 0 } = UnitAttrTable.get(monster) ?? {};
    return { code: heroCode, pos, level };
  }),
});
