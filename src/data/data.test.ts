import { expect, test } from 'vitest';
import { Vec3Value } from './Vec3Value';

type Table = Record<string, unknown>;
const modules: Record<string, Table> = import.meta.glob(['./*.ts', '!./*.test.ts'], { eager: true });

/** Only an enumeration leads from a name to a number and back to a name. */
const enumerations = Object.values(modules)
  .flatMap(module => Object.entries(module) as [string, Table][])
  .filter(([, table]) =>
    Object.values(table).some(value => typeof value === 'number' && typeof table[value] === 'string'),
  );

test('no two members of an enumeration share a number, so each number gives back its name', () => {
  const lost = enumerations.flatMap(([name, table]) =>
    Object.keys(table)
      .filter(member => typeof table[member] === 'number' && table[table[member]] !== member)
      .map(member => `${name}.${member}`),
  );
  expect(enumerations.map(([name]) => name)).toContain('BuffKind');
  expect(lost).toEqual([]);
});

test.each([
  ['[120,-40,5]', [120, -40, 5]],
  ['[120,-40]', [0, 0, 0]],
  ['[120,null,5]', [0, 0, 0]],
  ['', [0, 0, 0]],
])('the text "%s" is a place in space', (text, [x, y, z]) => {
  expect(Vec3Value.fromText(text).toVec3()).toMatchObject({ x, y, z });
});
