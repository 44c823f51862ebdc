import { expect, test } from 'vitest';
import { filled } from '../../world/tables/filled';
import { UnitKind } from '../data/BattleEnum';
import { BuffKind } from '../data/BuffKind';
import { HeroModelTable } from '../hero/HeroModelTable';
import { HeroTable } from '../hero/HeroTable';
import type { Sent } from '../net/message/message';
import { ProtoCodec } from '../net/message/ProtoCodec';
import { ResultRecord } from '../net/records/BattleData';
import { Side } from '../ui/clips/Side';
import { NewBattle } from './BattleMsg';
import { BattleRecord } from './BattleRecord';
import { BattleRes } from './BattleRes';
import { BattleResType } from './BattleResType';
import { BattleTypeConfig } from './BattleTypeConfig';
import { FieldMode, TorchEntityId } from './BattleViewEnum';
import { buildSideInfo } from './buildSideInfo';
import { formatHp } from './formatHp';
import { getPos } from './slotPositions';

/** As it arrives. */
const arrived = (fields: Sent<typeof NewBattle>) => ProtoCodec.create(NewBattle, fields);

test('rounds come in any order and in several parts, and later results have larger numbers', () => {
  const some = (count: number) => Array.from({ length: count }, () => ({ entityId: 1001 }));
  const rounds = [
    { round: 3, startResults: some(2), endResults: some(3) },
    { round: 2 },
    { round: 1, index: 1, actionResults: some(1) },
    { round: 1, actionResults: some(2) },
  ];
  const [first, ...others] = arrived({ battleData: { rounds } }).battleData!.rounds!;
  const record = new BattleRecord(arrived({ battleData: { uuid: 'a', rounds: [rounds[0]!], totalRounds: 2 } }));
  record.addRounds(others);
  expect(record.rounds.map(({ round, index }) => `${round}/${index}`)).toEqual(['1/0', '1/1', '2/0', '3/0']);
  expect(record.totalRounds).toBe(4);
  const numbers = record.rounds.flatMap(({ startResults, actionResults, endResults }) =>
    [startResults, actionResults, endResults].flatMap(list => list?.toArray().map(({ idxID }) => idxID) ?? []),
  );
  expect(numbers).toHaveLength(8);
  expect(numbers).toEqual([...new Set(numbers)].sort((a, b) => a - b));
  expect(first?.round).toBe(3);
});

test('a battle that nobody shows has a name all the same, and teams without units', () => {
  const { uuid, rounds, teams, escaped } = new BattleRecord(arrived({ escaped: true, teams: [{ camp: 1 }] }));
  expect([uuid, rounds, teams[0]!.units, escaped]).toEqual([expect.stringMatching(/^escaped\d+$/), [], [], true]);
});

test.each<[what: string, fields: Sent<typeof ResultRecord>, type: BattleResType]>([
  ['of a skill', { skillId: 7, buffValues: [{ kind: BuffKind.Bleed }] }, BattleResType.Skill],
  ['of a buff', { buffValues: [{ kind: BuffKind.Bleed }] }, BattleResType.Buff],
  ['of nothing', { value: -120 }, BattleResType.Unknown],
])('a result %s', (_what, fields, type) => {
  const result = new BattleRes(ProtoCodec.create(ResultRecord, { entityId: 1002, casterId: 2001, ...fields }), 5);
  result.pending = true;
  const copy = result.clone();
  copy.effect!.value = 1;
  const { resType, idxID, entityId, casterId, pending } = copy;
  expect([resType, idxID, entityId, casterId, pending]).toEqual([type, 5, 1002, type === 0 ? 2001 : 0, false]);
  expect(result.effect!.value).toBe(fields.value ?? 0);
});

test('numbers beyond what a number holds are counted all the same', () => {
  const { effect } = new BattleRes(ProtoCodec.create(ResultRecord, { life: 2n ** 60n }));
  expect(effect!.life + 1).toBe(2 ** 60);
});

test.each<[entity: number, field: FieldMode, side: Side, x: number, y: number]>([
  [1001, FieldMode.Normal, Side.Left, -88, -292],
  [2003, FieldMode.Boss, Side.Right, -208, 80],
  [2010, FieldMode.Canyon, Side.Right, 280, 210],
  [2006, FieldMode.Normal, Side.Right, 0, 0],
  [TorchEntityId, FieldMode.Normal, Side.Left, 280, -465],
  [1099, FieldMode.Normal, Side.Right, 280, 190],
])('unit %i in field %i on side %i stands at %i, %i', (entity, field, side, x, y) => {
  expect(getPos(entity, field, side)).toMatchObject({ x, y, z: 0 });
});

test('life in few digits', () => {
  expect([10000, 10001, 123456].map(formatHp)).toEqual(['10000', '10K', '123.45K']);
});

test('a side is known by its player, else by its last boss', () => {
  for (const table of [HeroTable, HeroModelTable]) filled<object>(table);
  const units = [3, 9, 9].map((level, i) => ({ level, code: 41000901 + i, kind: i ? UnitKind.Boss : UnitKind.Creep }));
  const sides = arrived({
    teams: [
      { camp: 1, units, roleInfo: { roleId: 5, name: '小明', power: 70 } },
      { camp: 2, units },
    ],
  }).teams!.map(team =>
    buildSideInfo(team, Side.Left, Object.assign(new BattleTypeConfig(), { stageGetter: () => 40 })),
  );
  expect(sides.map(({ camp, roleId, name, level, power }) => [camp, roleId, name, level, power])).toEqual([
    [1, 5, '小明', 9, 70],
    [2, 41000903, HeroModelTable.get(HeroTable.get(41000903)!.modelId)!.name, 9, 40],
  ]);
});
