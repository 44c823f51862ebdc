import '../src/core/globals';
import { fighter, kits } from '../src/battle/testing';
import { fight } from '../src/battle/world/fight';
import { AttrId } from '../src/data/AttrId';
import { BuffTable } from '../src/data/tables/BuffTable';
import { SkillExtTable } from '../src/data/tables/SkillExtTable';
import { SkillTable } from '../src/data/tables/SkillTable';
import { useHeadlessDrivers } from '../src/engine/headless/drivers';
import { filled } from '../world/tables/filled';
import type { BenchRow } from './BenchRow';

const PROMISE = 200_000;
const BATTLES = 500;
const ROUNDS = 20;

/** Whole battles of five against five, in which every kit has its turn. */
export default async function bench(): Promise<BenchRow[]> {
  useHeadlessDrivers();
  for (const table of [SkillTable, SkillExtTable, BuffTable]) filled<object>(table);
  const teams = Array.from({ length: BATTLES }, (_, battle) =>
    [1001, 1002, 1003, 1004, 1005, 2001, 2002, 2003, 2004, 2005].map((id, i) =>
      fighter(id, {
        skills: Object.values(kits)[(battle * 7 + i * 3) % 13]!,
        attrs: {
          [AttrId.Speed]: 100 + ((battle + i * 11) % 31),
          [AttrId.Crit]: 0.15,
          [AttrId.Parry]: 0.1,
          [AttrId.Miss]: 0.05,
          [AttrId.CritHurt]: 0.3,
          [AttrId.ParryPower]: 0.3,
        },
      }),
    ),
  );
  let best = 0;
  for (let round = 0; round < ROUNDS; round++) {
    const start = performance.now();
    let turns = 0;
    teams.forEach((team, seed) => {
      turns += fight(team, seed).turns;
    });
    best = Math.max(best, (turns / (performance.now() - start)) * 1000);
  }
  return [
    {
      name: 'battles of five against five',
      value: best,
      unit: 'turns a second',
      limit: `at least ${PROMISE}`,
      ok: best >= PROMISE,
    },
  ];
}
