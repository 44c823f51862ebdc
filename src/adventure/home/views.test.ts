import { expect, test } from 'vitest';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import '../../net/entity/index';
import { troublesOf, viewNames } from '../../ui/view/testing';
import { fillStages } from '../testing';

const views = viewNames(import.meta.glob(['./**/*{View,Popup}.ts'], { eager: true }));
registerPrefabs(import.meta.glob('../../**/*.prefab.ts', { eager: true }));

test.each(views)('%s opens and closes, and leaves nothing behind', name => {
  fillStages();
  expect(troublesOf(name)).toEqual([]);
});
