import { expect, test } from 'vitest';
import { registerPrefabs } from '../../../engine/assets/prefabSource';
import { Label } from '../../../engine/components/Label';
import { sampleOf } from '../../view/samples';
import { openView, troublesOf } from '../../view/testing';
import { AttrDictPopup } from './AttrDictPopup';

registerPrefabs(import.meta.glob('./*.prefab.ts', { eager: true }));

test('attributes are listed as the player reads them', () => {
  const popup = openView(AttrDictPopup, sampleOf('AttrDictPopup') as AttrDictPopup['args']);
  const texts = popup
    .g('attrs')
    .getComponentsInChildren(Label)
    .map(label => label.string);
  expect(texts).toEqual(['攻击', '+1234', '生命', '+45.67', '攻击', '+12.5%']);
  expect(troublesOf('AttrDictPopup')).toEqual([]);
});
