import { expect, onTestFinished, test } from 'vitest';
import { EntityType } from '../../data/EntityType';
import { AttrTable } from '../../data/tables/AttrTable';
import { CurrencyTable } from '../../data/tables/CurrencyTable';
import { engine } from '../../engine/Engine';
import { Node } from '../../engine/Node';
import { EntityConfigUtil as Util } from './EntityConfigUtil';

// They belong to a layer above.
const { ItemTable } = await import('../../bag/item/ItemTable');
const { HeroTable } = await import('../../hero/HeroTable');

const file = (...lines: string[]) => ['', '', '', '', ...lines].join('\r\n');

test.each<[id: number, value: number | undefined, decimals: number | undefined, value: number, text: string]>([
  [1, 12345, undefined, 123, '123.45'],
  [501, 1234, undefined, 12.34, '12.34%'],
  [501, 1239, 1, 12.3, '12.3%'],
  [501, 1299, 0, 12, '12%'],
  [1000, 113, undefined, 1.13, '1.13%'],
  [1001, 113, undefined, 1, '1.13'],
  [1501, 2900, undefined, 29, '29%'],
  [1, -5, undefined, 0, '0'],
  [501, undefined, undefined, 0, '0%'],
])('attribute %i with %s (decimals: %s) reads %s and "%s"', (id, value, decimals, number, text) => {
  expect([Util.attrValue(id, value, decimals), Util.attrText(id, value, decimals)]).toEqual([number, text]);
});

test('fishing attributes are whole numbers unless they are percentages', () => {
  expect([Util.formatFishAttr(1, 250), Util.formatFishAttr(505, 250), Util.formatFishAttr(1, -1)]).toEqual([
    250, 2.5, 0,
  ]);
});

test('an attribute without a place of its own takes its name from the table', () => {
  AttrTable.parse(file('1\t错\t1', '1032\t全体最终免伤\t1'));
  expect([1, 1032, 7777].map(Util.attrName)).toEqual(['攻击', '全体最终免伤', '未知属性7777']);
});

test('lists of attributes are added up by key and raised by their own bonus', () => {
  const sum = Util.mergeAttrs(
    [
      [2, 10],
      [1, 100],
    ],
    [[1, 5]],
  );
  expect(sum).toEqual([
    [1, 105],
    [2, 10],
  ]);
  expect([Util.scaleAttrs(sum, 2), Util.scaleAttrs(sum, [[1, 1500]])]).toEqual([
    [
      [1, 210],
      [2, 20],
    ],
    [
      [1, 120],
      [2, 10],
    ],
  ]);
  expect(Util.scaleAttrs([[1, 100]], 1.15)).toEqual([[1, 115]]);
});

test('lists of things are added up in their first order', () => {
  const first = [
    [3, 1, 2],
    [1, 1, 9],
  ];
  expect(
    Util.mergeTriples(first, [
      [1, 1, 1],
      [3, 2, 4],
      [3, 1, 1],
    ]),
  ).toEqual([
    [3, 1, 3],
    [1, 1, 10],
    [3, 2, 4],
  ]);
  expect(first[0]).toEqual([3, 1, 2]);
});

test('five stars fill a tier', () => {
  const stars = [-1, 0, 1, 5, 6, 40, 41].map(level => {
    const { src, num } = Util.starInfo(level);
    return `${src.at(-1)}:${num}`;
  });
  expect(stars).toEqual(['1:0', '1:0', '1:1', '1:5', '2:1', '8:5', '1:1']);
});

test('a thing is found in the table of its kind, which its code may tell', () => {
  onTestFinished(() => {
    for (const table of [ItemTable, HeroTable]) table.parse('');
  });
  ItemTable.parse(file('30000001\t药'));
  CurrencyTable.parse(file('2\t4\t0\t4\texp\t经验', '1\t4\t0\t5\tbang\t帮贡'));
  HeroTable.parse(file(...[0, 2, 3, 5].map((tier, i) => `${i + 1}${'\t'.repeat(18)}${tier}`)));
  expect([
    Util.getEntityConfig(null, 30000001)?.name,
    Util.getEntityConfig(null, 4)?.name,
    Util.getEntityConfig(EntityType.Exp, 4)?.name,
    Util.getEntityConfig(EntityType.Item, 5),
    Util.getEntityConfig(EntityType.Item, 0),
  ]).toEqual(['药', '帮贡', '经验', { name: '未知5', icon: '', quality: 6 }, undefined]);
  expect([1, 2, 3, 4, 5].map(code => Util.gradeBadge(code).at(-1))).toEqual(['1', '2', '3', undefined, undefined]);
});

test.each([
  ['above the icon', 400, 400 + 50 + 100 + 10],
  ['but not into the top of the screen', 1200, 1280 - 100 - 100],
])('a tip stands %s', (_, iconY, y) => {
  const root = new Node('view');
  const box = new Node('box');
  const panel = new Node('panel');
  root.setSize(720, 1280);
  box.setPosition(30, 20);
  panel.setSize(300, 200);
  box.addChild(panel);
  root.addChild(box);
  engine.root.addChild(root);
  Util.placeTip({ x: 90, y: iconY, width: 100, height: 100 }, panel, root);
  expect(panel.toWorld()).toMatchObject({ x: 360, y });
});
