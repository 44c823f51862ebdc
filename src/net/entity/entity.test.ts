import { beforeEach, expect, test, vi } from 'vitest';
import { ByteReader } from '../../core/codec/ByteReader';
import { ByteWriter } from '../../core/codec/ByteWriter';
import { Logger } from '../../core/log/Logger';
import { toast } from '../../core/open/toast';
import { BuyCostTable } from '../../core/tables/BuyCostTable';
import { EntityType } from '../../data/EntityType';
import { LackTipType } from '../../data/LackTipType';
import { CurrencyTable } from '../../data/tables/CurrencyTable';
import type { VirtualItemType } from '../../data/VirtualItemType';
import { registerClass } from '../../engine/registry';
import { CostEntityList } from './CostEntityList';
import { EntityFactory } from './EntityFactory';
import { entityPort } from './entityPort';
import { IconClickType } from './IconClickType';
import { ItemEntity } from './ItemEntity';
import { RewardEntityList } from './RewardEntityList';
import { standIn } from './testing';
import './ExpEntity';

const { Detial, Panel, Reserved, NoDetail, NoOperate } = IconClickType;
const held: Record<number, number> = {};

class TestItem extends ItemEntity {
  override get config() {
    return { name: `物${this.code}`, quality: 3 };
  }
  override get stackable() {
    return true;
  }
  override get hasNum() {
    return held[this.code] ?? 0;
  }
}

class TestHero extends TestItem {
  override get stackable() {
    return false;
  }
}

registerClass('TestItem', TestItem);
standIn(EntityFactory, EntityType.Item, TestItem);
standIn(EntityFactory, EntityType.Hero, TestHero);

const file = (...lines: string[]) => ['', '', '', '', ...lines].join('\r\n');
const factory = () => EntityFactory.Ins;
const amounts = (list?: RewardEntityList | CostEntityList) =>
  list?.entites.toArray().map(({ kind, code, num }) => [kind, code, num]);

let log: string[];
beforeEach(() => {
  log = [];
  Object.assign(held, { 1: 0, 2: 5, 3: 0 });
  vi.spyOn(toast, 'show').mockImplementation(text => void log.push(text));
  vi.spyOn(entityPort, 'showDetail').mockImplementation((entity, withWays) => {
    log.push(`${entity.name} ${entity.num} ${withWays}`);
  });
  vi.spyOn(Logger, 'error').mockImplementation(text => void log.push(`error: ${text}`));
});

test.each<[kind: EntityType, asNote: IconClickType[]]>([
  [EntityType.Item, [Detial, Reserved, NoDetail, NoOperate]],
  [EntityType.Exp, [Detial, Panel, Reserved, NoDetail, NoOperate]],
])('a tap on a thing of kind %i opens the note about it, unless the large window is asked for', (kind, asNote) => {
  const noted = vi.spyOn(entityPort, 'showTip');
  const types = [Detial, Panel, Reserved, NoDetail, NoOperate];
  const isNote = (type: IconClickType) => {
    factory().create({ kind, code: 1 })!.showTip(type);
    return noted.mock.calls.splice(0).length > 0;
  };
  expect(types.filter(isNote)).toEqual(asNote);
});

test.each<[name: string, costs: number[][], isEnough: boolean, asToasts: string[], asWindow: string[]]>([
  ['nothing to pay', [], true, [], []],
  ['an amount of 0 needs nothing', [[3, 1, 0]], true, [], []],
  ['exactly enough', [[3, 2, 5]], true, [], []],
  [
    'every shortage gets its toast, the first one a window',
    [
      [3, 1, 1],
      [3, 2, 6],
      [3, 2, 4],
    ],
    false,
    ['物1不足', '物2不足'],
    ['物1 0 true'],
  ],
])('a cost is checked: %s', (_, costs, isEnough, asToasts, asWindow) => {
  expect([factory().checkCost(costs), log]).toEqual([isEnough, []]);
  factory().checkCost(costs, true);
  expect(log.splice(0)).toEqual(asToasts);
  factory().checkCost(costs, true, LackTipType.Panel);
  expect(log).toEqual(asWindow);
});

test('a list adds up what is stackable and keeps the rest apart', () => {
  const list = RewardEntityList.parse('[[3,1,2],[4,1,1]]')!;
  list.addList(RewardEntityList.parse('[[3,1,3],[4,1,1],[3,2,1]]')!);
  expect(amounts(list)).toEqual([
    [3, 1, 5],
    [4, 1, 1],
    [4, 1, 1],
    [3, 2, 1],
  ]);
});

test('lists are read from texts; what makes no sense is left out, and an empty list is none', () => {
  const texts = ['', ' ', '[]', '[[3,1', '[[3,1,2],7,[],[3,"x",1],[3,2]]', ' [["3","1","2"]] '];
  expect(texts.map(text => amounts(RewardEntityList.parse(text)))).toEqual([
    undefined,
    undefined,
    undefined,
    undefined,
    [
      [3, 1, 2],
      [3, 2, 0],
    ],
    [[3, 1, 2]],
  ]);
  expect(log).toEqual(["error: A list of rewards or costs can't be read"]);
  expect(amounts(factory().createCostList([{ kind: 777, code: 1 }]))).toBeUndefined();
});

test('the price in a data table is a list that can be checked; only the first shortage is told', () => {
  BuyCostTable.parse(file('7\t1\t[[3,2,5],[3,1,1],[3,3,1]]'));
  const costs = BuyCostTable.get(0)!.costs!;
  expect([costs.checkCost(), costs.checkCost(true), log]).toEqual([false, false, ['物1不足']]);
  held[1] = held[3] = 1;
  expect(costs.checkCost(true)).toBe(true);
});

test.each<[name: string, text: string | undefined, costs: number[][] | undefined]>([
  [
    'of two things',
    '[[3,1,2],"?",[3,2,5]]',
    [
      [3, 1, 2],
      [3, 2, 5],
    ],
  ],
  ['of nothing', '[]', undefined],
  ['that is damaged', '[[3,1', undefined],
  ['that is missing', undefined, undefined],
])('a cost %s is read from bytes', (_, text, costs) => {
  const writer = new ByteWriter();
  if (text !== undefined) writer.writeString(text);
  expect(amounts(CostEntityList.fromReader(new ByteReader().init(writer.rawBytes)))).toEqual(costs);
});

test('a pooled entity begins anew', () => {
  const first = factory().takePooled(EntityType.Item)!;
  first.init({ kind: 3, code: 1, num: 2, uuid: '1_0', playerId: 9 });
  factory().returnPooled(first);
  const second = factory().takePooled(EntityType.Item)!;
  second.init({ kind: 3, code: 2 });
  expect(second).toBe(first);
  expect(second.entity).toEqual({ kind: 3, code: 2, num: 0, uuid: '', playerId: 0 });
});

test('experience is what the player has of it, and its name comes from the table of currencies', () => {
  CurrencyTable.parse(file('1\t1\t0\t5\tyuanbao\t元宝', '2\t1\t0\t4\texp\t经验'));
  vi.spyOn(entityPort, 'roleExp').mockReturnValue(70);
  vi.spyOn(entityPort, 'vipExp').mockReturnValue(8);
  const exp = (code: VirtualItemType) => factory().createByType(EntityType.Exp, code)!;
  expect([1, 2, 3].map(code => exp(code).hasNum)).toEqual([70, 8, 0]);
  expect([exp(1).name, exp(1).quality, exp(1).icon]).toEqual(['经验', 4, 'shuzhi/exp']);
  expect(() => exp(3).name).toThrow(/3$/);
});
