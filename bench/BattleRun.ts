import '../src/core/globals';
import { fighter, kits } from '../src/battle/sampleFighters';
import { fight } from '../src/battle/world/fight';
import { tableByName } from '../src/core/tables/defineTable';
import { AttrId } from '../src/data/AttrId';

const BATTLES = 500;
const RUNS = 40;
const places = [1001, 1002, 1003, 1004, 1005, 2001, 2002, 2003, 2004, 2005];
const skills = Object.values(kits);

/** The fighters are ten of the kits, always others. */
const teams = Array.from({ length: BATTLES }, (_, battle) =>
  places.map((entityId, i) =>
    fighter(entityId, {
      skills: skills[(7 * battle + 3 * i) % skills.length]!,
      attrs: {
        [AttrId.Speed]: 100 + ((battle + 11 * i) % 31),
        [AttrId.Crit]: 0.15,
        [AttrId.CritHurt]: 0.3,
        [AttrId.Miss]: 0.05,
        [AttrId.Parry]: 0.1,
        [AttrId.ParryPower]: 0.3,
      },
    }),
  ),
);

/** Turns of living units a second, in the best run; making the units included. */
export function turnsPerSecond(tables: Readonly<Record<string, string>>): number {
  for (const [name, text] of Object.entries(tables)) tableByName(name)!.parse(text);
  let best = 0;
  for (let run = 0; run < RUNS; run++) {
    const start = performance.now();
    const turns = teams.reduce((sum, team, seed) => sum + fight(team, seed).turns, 0);
    best = Math.max(best, (1000 * turns) / (performance.now() - start));
  }
  return best;
}
