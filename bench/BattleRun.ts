import '../src/core/globals';
import { fighter, kits } from '../src/battle/sampleFighters';
import { fight } from '../src/battle/world/fight';
import { tableByName } from '../src/core/tables/defineTable';
import { AttrId } from '../src/data/AttrId';

const BATTLES = 500;
/** Some milliseconds' worth: the processor is seldom taken away for all of them. */
const PART = 20;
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

/**
 * Turns of living units a second, making the units included. Each part of the battles counts as fast as in its best
 * run, so that other work on the machine makes little difference.
 */
export function turnsPerSecond(tables: Readonly<Record<string, string>>): number {
  for (const [name, text] of Object.entries(tables)) tableByName(name)!.parse(text);
  const parts = Array.from({ length: BATTLES / PART }, (_, i) => ({ first: i * PART, turns: 0, time: Infinity }));
  for (let run = 0; run < RUNS; run++)
    for (const part of parts) {
      const start = performance.now();
      part.turns = 0;
      for (let i = part.first; i < part.first + PART; i++) part.turns += fight(teams[i]!, i).turns;
      part.time = Math.min(part.time, performance.now() - start);
    }
  const sum = (values: number[]) => values.reduce((all, value) => all + value);
  return (1000 * sum(parts.map(({ turns }) => turns))) / sum(parts.map(({ time }) => time));
}
