import { expect, test } from 'vitest';
import { registerPrefabs } from '../../../engine/assets/prefabSource';
import { Label } from '../../../engine/components/Label';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { ScrollListView } from '../../list/ScrollListView';
import { sampleOf } from '../../view/samples';
import { openView, troublesOf } from '../../view/testing';
import { UIMgr } from '../../view/UIMgr';
import { GreyEffect } from '../../widgets/GreyEffect';
import { AttrDictPopup } from './AttrDictPopup';
import type { AttrListItem } from './AttrListItem';
import { AttrListPopup } from './AttrListPopup';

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

test('a cell that is used again shows nothing of the row before', () => {
  const popup = openView(AttrListPopup, { title: '羁绊', tip: '集齐激活', configs: [{ name: '甲', attr: '攻击+5%' }] });
  const look = () => {
    const { lb_name, lb_attr, mark, node } = popup.c('attrs', ScrollListView<AttrListItem>).getCellComponent(0)!;
    return [lb_name.string, lb_attr.string, mark.node.active, node.getComponent(GreyEffect)?.enabled ?? false];
  };
  expect(look()).toEqual(['甲', '攻击+5%', true, true]);
  UIMgr.Ins.refresh(AttrListPopup, { title: '', configs: [{ name: '乙', isActive: true, hideMark: true }] });
  clock.advance(0.1);
  expect([look(), popup.c('title', Label).string]).toEqual([['乙', '', false, false], '羁绊']);
  tap(popup.g('closeBtn'));
  expect(UIMgr.Ins.isOpen(AttrListPopup)).toBe(false);
  expect(troublesOf('AttrListPopup')).toEqual([]);
});
