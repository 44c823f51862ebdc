import { beforeAll, expect, test } from 'vitest';
import { readTableFile } from '../../src/boot/login/tables/tableFile';
import { definedTables, tableByName } from '../../src/core/tables/defineTable';
import { EATYE } from '../../src/data/EATYE';
import { EntityType } from '../../src/data/EntityType';
import { FeatureId } from '../../src/data/FeatureId';
import { RewardList } from '../../src/net/entity/RewardList';
import { startWorld } from '../main';
import { packTables, tableNames, tableText } from './packTables';
// Some rows name things.
import '../../src/bag/index';
import '../../src/net/entity/index';

type Row = Readonly<Record<string, string>>;

const rows = new Map<string, Row[]>();

beforeAll(() => {
  import.meta.glob(['../../src/**/*Table.ts', '../../src/**/*Tables.ts'], { eager: true });
  for (const name of tableNames()) {
    const [columns = [], , , , ...lines] = tableText(name)
      .split('\r\n')
      .map(line => line.split('\t'));
    rows.set(
      name,
      lines.map(cells => Object.fromEntries(columns.map((column, i) => [column, cells[i] ?? '']))),
    );
  }
});

test('the world serves what clients unpack', async () => {
  const world = await startWorld();
  const load = async (path: string) => (await fetch(`${world.url}/assets/btab/${path}`)).arrayBuffer();
  for (const part of ['login', 'config']) {
    const names: string[] = JSON.parse(new TextDecoder().decode(await load(`${part}.json`)));
    readTableFile(
      new Uint8Array(await load(`${part}.bin`)),
      run => run(),
      () => {},
    );
    for (const name of names)
      expect(tableByName(name)?.store.length ?? rows.get(name)!.length).toBe(rows.get(name)!.length);
  }
  expect((await fetch(`${world.url}/assets/btab/config/../../../main.txt`)).status).toBe(404);
  await world.close();
});

test('JSON survives the way to the client', () => {
  readTableFile(
    packTables(['ConfigTable']),
    run => run(),
    () => {},
  );
  expect(JSON.parse((tableByName('ConfigTable')!.get('defaultAvatar') as { param: string }).param)).toEqual([
    expect.any(String),
  ]);
});

test('each row has as many cells as there are columns', () => {
  const uneven = tableNames().flatMap(name => {
    const [columns = '', , , , ...lines] = tableText(name).split('\r\n');
    const width = columns.split('\t').length + 1; // what is sent has one more cell in each row
    return lines.filter(line => line.split('\t').length !== width).map(line => `${name} ${line.split('\t')[0]}`);
  });
  expect(uneven).toEqual([]);
});

test('each column stands where the client reads it', () => {
  const troubles: string[] = [];
  for (const table of definedTables()) {
    if (!rows.has(table.name)) continue;
    const [columns = ''] = tableText(table.name).split('\r\n');
    const names = columns.split('\t');
    // every cell holds its own number
    table.parse(['', '', '', '', names.map((_, i) => i + 1).join('\t')].join('\r\n'));
    const row = table.store.valueAt(0) as Record<string, unknown>;
    for (const [column, value] of Object.entries(row)) {
      const isPlain = typeof value === 'number' || typeof value === 'string';
      if (!names.includes(column) || (isPlain && Number(value) !== names.indexOf(column) + 1)) {
        troubles.push(`${table.name}.${column}`);
      }
    }
  }
  expect(troubles).toEqual([]);
});

test('no key stands on two lines, as after a merge of two changes to one row', () => {
  const twice: string[] = [];
  for (const table of definedTables()) {
    if (!rows.has(table.name)) continue;
    table.parse(tableText(table.name));
    const values = table.store.getValues().toArray();
    // the later line counts for both
    const keys = values.flatMap((row, i) => (values.indexOf(row) < i ? [table.store.keyAt(i)] : []));
    for (const key of keys) twice.push(`${table.name} ${key}`);
  }
  expect(twice).toEqual([]);
});

/** An activity's function has its id with this added. */
const ACTIVITIES = 100_000;

/** Where the things are that [kind, code, number] names. */
const tableOfKind: { [kind in EntityType]?: string } = {
  [EntityType.Currency]: 'CurrencyTable',
  [EntityType.Exp]: 'CurrencyTable',
  [EntityType.Item]: 'ItemTable',
  [EntityType.Hero]: 'HeroTable',
  [EntityType.HeroSkin]: 'HeroSkinTable',
  [EntityType.Toy]: 'ToyTable',
  [EntityType.Rune]: 'RuneTable',
  [EntityType.Magic]: 'MagicTable',
  [EntityType.Fish]: 'SpiritTable',
  [EntityType.CelestialBook]: 'CelestialBookTable',
  [EntityType.SummonerSkin]: 'SummonerSkinTable',
  [EntityType.Title]: 'TitleTable',
  [EntityType.HeadFrame]: 'HeadFrameTable',
};
/** Besides the columns that are `rewards` or `costs`. */
const thingColumns = [
  ['ItemTable', 'effect'],
  ['ConfigTable', 'param'],
  ['HeroTable', 'fragment'],
  ['HeroStarTable', 'costs'],
  ['HeroGradeTable', 'cost'],
  ['HeroSkillTable', 'cost'],
  ['HeroPotentialTable', 'trainCost'],
  ['HeroSkinTable', 'costs'],
  ['SummonerSkinTable', 'consume'],
  ['HeroSlotCostTable', 'unlockCost'],
  ['ToyTable', 'cost'],
  ['ToyExtTable', 'refineCost'],
  ['ToySoulLevelTable', 'cost'],
  ['ToyMakeTable', 'cost'],
  ['ToyMakePointTable', 'reward'],
  ['ToyMakePoolTable', 'reward'],
  ['RuneComposeTable', 'costs'],
  ['MagicSoulLevelTable', 'cost'],
  ['MagicSoulRealmTable', 'cost'],
  ['CelestialBookTable', 'activateCost'],
  ['CelestialBookLevelTable', 'cost'],
  ['CelestialBookStarTable', 'cost'],
  ['CelestialBookRefineTable', 'cost'],
  ['SoulCastTable', 'costs'],
  ['StarExpRewardTable', 'rewards'],
  ['RankRewardTable', 'rewards'],
  ['RankRewardTable', 'extraRewards'],
  ['SpiritTable', 'price'],
  ['TackleLevelTable', 'cost'],
  ['MiniGameLevelTable', 'rewards'],
] as const;

function isThing(kind: string, code: string): boolean {
  const table = tableOfKind[Number(kind) as EntityType];
  const known = rows.get(table ?? '') ?? [];
  return known.some(row =>
    table === 'CurrencyTable' ? row['kind'] === kind && row['code'] === code : Object.values(row)[0] === code,
  );
}

test('what the rows name exists', () => {
  const missing: string[] = [];
  for (const [table, column] of thingColumns) {
    for (const row of rows.get(table)!) {
      for (const [thing, kind, code] of row[column]!.matchAll(/\[(\d\d?),(\d+),\d+\]/g)) {
        if (!isThing(kind!, code!)) missing.push(`${table} ${Object.values(row)[0]}: ${thing}`);
      }
    }
  }
  for (const table of definedTables()) {
    if (!rows.has(table.name)) continue;
    table.parse(tableText(table.name));
    for (const row of table.store.getValues()) {
      const lists = Object.values(row).filter(value => value instanceof RewardList);
      for (const { kind, code } of lists.flatMap(list => list.entites.toArray())) {
        if (!isThing(`${kind}`, `${code}`)) missing.push(`${table.name} ${Object.values(row)[0]}: ${kind}, ${code}`);
      }
    }
  }
  for (const { id } of rows.get('FunctionOpenTable')!) {
    if (!FeatureId[Number(id)] && !EATYE[Number(id) - ACTIVITIES]) missing.push(`FunctionOpenTable ${id}`);
  }
  for (const { id, funcId } of rows.get('ItemTable')!) {
    const isKnown = funcId === '0' || rows.get('FunctionOpenTable')!.some(row => row['id'] === funcId);
    if (!isKnown) missing.push(`ItemTable ${id}: function ${funcId}`);
  }
  expect(missing).toEqual([]);
});
