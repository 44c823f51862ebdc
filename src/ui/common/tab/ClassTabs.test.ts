import { expect, test } from 'vitest';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { HeroClass } from '../../../data/HeroClass';
import { Prefab } from '../../../engine/assets/Prefab';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { startUI } from '../../view/testing';
import { ClassTabs } from './ClassTabs';
import { classTabs } from './classTabsPrefab';

test('a second tap on a class shows all heroes again, and opening on a class keeps it', () => {
  const node = new Prefab(classTabs('classes')).build();
  startUI().getLayerNode(ViewLayerType.Window)!.addChild(node);
  const classes = node.getComponent(ClassTabs)!;
  const chosen: HeroClass[] = [];
  classes.onSelect = () => chosen.push(classes.heroClass);
  const shown = () => [HeroClass.Tank, HeroClass.Shooter, HeroClass.Common].filter(each => classes.shows(each));
  classes.reset();
  clock.advance(0.1);
  expect(shown()).toHaveLength(3);
  tap(classes.items[1]!.node);
  expect(shown()).toEqual([HeroClass.Tank]);
  clock.advance(1);
  tap(classes.items[1]!.node);
  for (const _ of 'ab') classes.reset(HeroClass.Shooter);
  expect([chosen, shown()]).toEqual([[HeroClass.Tank, HeroClass.Common], [HeroClass.Shooter]]);
});
