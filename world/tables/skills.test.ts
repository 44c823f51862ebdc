import { beforeAll, expect, test } from 'vitest';
import { EffectKind } from '../../src/data/EffectKind';
import { skillFields } from '../../src/data/GameConst';
import { BuffTable } from '../../src/data/tables/BuffTable';
import { SkillExtTable } from '../../src/data/tables/SkillExtTable';
import { SkillTable } from '../../src/data/tables/SkillTable';
import { UnitAttrTable } from '../../src/data/tables/UnitAttrTable';
import { HeroSkillTable } from '../../src/hero/growth/HeroSkillTable';
import { HeroTable } from '../../src/hero/HeroTable';
import { filled } from './filled';

beforeAll(() => {
  for (const table of [SkillTable, SkillExtTable, BuffTable, UnitAttrTable, HeroTable, HeroSkillTable])
    filled<object>(table);
});

test('what skills, effects, heroes and monsters name exists', () => {
  const missing: string[] = [];
  const need = (
    table: typeof SkillTable | typeof SkillExtTable | typeof BuffTable,
    from: unknown,
    ids: Iterable<number>,
  ) => {
    for (const id of ids) if (!table.get(id)) missing.push(`${from}: ${table.name} ${id}`);
  };
  for (const { id, effects, linkedSkills } of SkillTable.store.getValues()) {
    need(SkillExtTable, id, effects);
    need(SkillTable, id, linkedSkills);
  }
  for (const { id, kind, buffs, preBuffs, extraBuffs } of SkillExtTable.store.getValues()) {
    need(BuffTable, id, [...buffs, ...preBuffs]);
    if (kind === EffectKind.Cure) need(BuffTable, id, extraBuffs);
  }
  for (const { code, skills = [] } of UnitAttrTable.store.getValues()) need(SkillTable, code, skills);
  for (const row of UnitAttrTable.store.getValues())
    if (!HeroTable.get(row.heroCode)) missing.push(`${row.code}: look`);
  const skillsOf = (row: Partial<Record<(typeof skillFields)[number], number>>) =>
    skillFields.flatMap(name => row[name] || []);
  for (const row of HeroTable.store.getValues()) need(SkillTable, row.code, skillsOf(row));
  for (const row of HeroSkillTable.store.getValues()) need(SkillTable, `kind ${row.heroKind}`, skillsOf(row));
  expect(missing).toEqual([]);
});
