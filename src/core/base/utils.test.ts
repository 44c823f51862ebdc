import { expect, test } from 'vitest';
import { Component } from '../../engine/Component';
import { Node } from '../../engine/Node';
import { List } from '../collections/List';
import { ClassUtil } from './ClassUtil';
import { EnumUtil } from './EnumUtil';
import { JsonUtil } from './JsonUtil';
import { PathFormat } from './PathFormat';
import { ownPlayer, PidResolver } from './PidResolver';
import { WidgetUtil } from './WidgetUtil';

test.each<[unknown, unknown]>([
  [PathFormat.toDirectory('ui'), 'ui/'],
  [PathFormat.toDirectory('ui\\\\a//b/'), 'ui/\\a/b/'],
  [PathFormat.toDirectory(''), ''],
  [PathFormat.fileName('a/b/c.png'), 'c.png'],
  [PathFormat.fileName('a\\c.png'), 'c.png'],
  [PathFormat.fileName('c.png'), 'c.png'],
  [JsonUtil.parse(''), null],
  [JsonUtil.parse(undefined), null],
  [JsonUtil.parse('[1,2]'), [1, 2]],
  [JsonUtil.stringify(undefined), null],
  [JsonUtil.stringify(0), '0'],
])('%j is %j', (result, expected) => {
  expect(result).toEqual(expected);
});

enum Side {
  Right = 2,
  Left = 1,
  Behind = -1,
}

test('an enumeration is read in the order of its values, negative ones too', () => {
  expect(EnumUtil.names(Side)).toEqual(['Behind', 'Left', 'Right']);
  expect(EnumUtil.keys(Side)).toEqual(['-1', '1', '2']);
  expect(EnumUtil.getDic(Side).getByKey('Behind')).toBe(-1);
  expect(EnumUtil.count(Side)).toBe(3);
});

test('classes are found by their registered names', () => {
  expect(ClassUtil.getIns('List')).toBeInstanceOf(List);
  expect([ClassUtil.getIns('Object'), ClassUtil.getIns('Nobody')]).toEqual([{}, undefined]);
  expect([ClassUtil.getClassName(new List()), ClassUtil.getClassName(null)]).toEqual(['List', undefined]);
  expect(ClassUtil.getClassName(class Unknown {})).toBe('Unknown');
});

test('performer "0" is oneself, and no id loses a digit', () => {
  ownPlayer.id = () => 100001;
  expect(['0', '123', '9007199254740993'].map(PidResolver.getPID)).toEqual([100001, 123, 9007199254740993n]);
});

test('a node is aligned to its parent by the distances that are not negative', () => {
  const parent = new Node('panel');
  const node = new Node('bar');
  parent.setSize(100, 60);
  node.setSize(20, 10);
  parent.addChild(node);
  const widget = WidgetUtil.setWidget(node, 5, -1, 0, 0);
  expect([node.width, node.x, node.y]).toEqual([100, 0, 20]);
  expect(WidgetUtil.setWidget(node, -1, 0, -1, 10)).toBe(widget);
  expect([node.width, node.x, node.y]).toEqual([100, -10, -25]);
});

class Ordered extends Component {
  orders: string[] = ['text', 'frame'];
}

test('names are gathered in drawing order, unless a component lists them', () => {
  const cell = new Node('cell');
  const icon = new Node('icon');
  for (const child of [icon, new Node('count')]) cell.addChild(child);
  icon.addChild(new Node('frame'));
  const order = () => {
    const names: string[] = [];
    WidgetUtil.collectNodeOrder(cell, names);
    return names;
  };
  expect(order()).toEqual(['cell', 'icon', 'frame', 'count']);
  icon.addComponent(Ordered);
  expect(order()).toEqual(['cell', 'icon', 'text', 'frame', 'count']);
});
