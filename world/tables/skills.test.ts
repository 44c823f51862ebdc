import { beforeAll, expect, test } from 'vitest';
import { EffectKind } from '../../src/data/EffectKind';
import { BuffTable } from '../../src/data/tables/BuffTable';
import { SkillExtTable } from '../../src/data/tables/SkillExtTable';
import { SkillTable } from '../../src/data/tables/SkillTable';
import { UnitAttrTable } from '../../src/data/tables/UnitAttrTable';
import { filled } from './filled';

beforeAll(() => {
  for (const table of [SkillTable, SkillExtTable, BuffTable, UnitAttrTable]) filled<object>(table);
});

test('what skills, effects, buffs and monsters name exists', () => {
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
  expect(missing).toEqual([]);
});
