import { expect, test } from 'vitest';
import { Prefab } from '../../engine/assets/Prefab';
import { Label } from '../../engine/components/Label';
import { Sprite } from '../../engine/components/Sprite';
import { comp, node } from '../../engine/prefab';
import { NodeFinder } from './NodeFinder';
import { ResPath } from './ResPath';

test.each([
  [ResPath.iconPath('item/gold'), 'shuzhi/item/gold'],
  [ResPath.iconPath('shuzhi/item/gold'), 'shuzhi/item/gold'],
  [ResPath.modelPath('1001/1001'), 'model/1001/1001'],
  [ResPath.effectPath('light'), 'res/effect/light/light'],
  [ResPath.extPath('spring', 'banner'), 'activity/ext/spring/banner'],
])('%s', (path, expected) => {
  expect(path).toBe(expected);
});

test('the first node in pre-order is found, by name or by path', () => {
  const root = new Prefab(
    node(
      'view',
      node('top', node('title', comp(Label, { string: 'deep' }))),
      node('title', comp(Label, { string: 'shallow' })),
    ),
  ).build();
  const finder = new NodeFinder(root);
  expect(finder.getComp('title', Label)!.string).toBe('deep');
  expect(finder.getNode('view')).toBe(root);
  expect(finder.getNode('top/title')!.parent!.name).toBe('top');
  expect([finder.getNode('list'), finder.getComp('list', Label), finder.getComp('title', Sprite)]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
  finder.dispose();
  expect([root.isValid, finder.getNode('title')]).toEqual([false, undefined]);
});
