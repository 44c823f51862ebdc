import { expect, test } from 'vitest';
import { Prefab } from '../../../engine/assets/Prefab';
import { registerPrefabs } from '../../../engine/assets/prefabSource';
import { Label } from '../../../engine/components/Label';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import type { PrefabNode } from '../../../engine/prefab';
import { BaseItem } from '../../list/BaseItem';
import { ScrollListView } from '../../list/ScrollListView';
import { sampleOf } from '../../view/samples';
import { openView, startUI, troublesOf } from '../../view/testing';
import { UIMgr } from '../../view/UIMgr';
import { GreyEffect } from '../../widgets/GreyEffect';
import { AttrDictPopup } from './AttrDictPopup';
import type { AttrListItem } from './AttrListItem';
import { AttrListPopup } from './AttrListPopup';
import { attrRow, riseRow } from './attrPrefabs';
import type { AttrRow } from './HeroAttrItemComponent';
import { NO_RISE } from './UpArrowLabel';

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

/** What a row shows, by the names of its labels. */
function shownBy(cell: PrefabNode): (row: object) => Record<string, string> {
  const node = new Prefab(cell).build();
  startUI().root!.addChild(node);
  return row => {
    node.getComponent(BaseItem)!.data = row;
    clock.advance(1);
    const labels = node.getComponentsInChildren(Label).filter(label => label.node.activeInHierarchy && label.string);
    return Object.fromEntries(labels.map(label => [label.node.name.slice(3), label.string]));
  };
}

test.each<[rule: string, row: AttrRow, name: string | undefined, value?: string]>([
  ['whole numbers are counted in hundredths', { kind: 1, value: 12345 }, '攻击', '123'],
  ['so are percentages, with as many decimals as wanted', { kind: 501, value: 1234, toFixed: 2 }, '攻击', '12.34%'],
  ['or with none', { kind: 501, value: 1234 }, '攻击', '12%'],
  ['large ones can be shortened', { kind: 1, value: 1234567800, shortNum: true, valuePrefix: '+' }, '攻击', '+1234万'],
  ['nothing is below 0', { kind: 1, value: -5 }, '攻击', '0'],
  ['without a number there is none', { kind: 2 }, '生命'],
  ['texts take the place of both', { kind: 1, nameText: '战力', value: 5, valueText: '三成' }, '战力', '三成'],
  ['a name can be left out', { kind: 1, value: 100, showAttrName: false, valueSuffix: '点' }, undefined, '1点'],
])('an attribute: %s', (_, row, Name, Value) => {
  const shown = shownBy(attrRow('row'));
  shown({ kind: 3, value: 100, nameColor: '#ff0000', stripe: true });
  expect(shown(row)).toEqual(JSON.parse(JSON.stringify({ Name, Value })));
});

test('what has risen: the new number, unless there is none', () => {
  const shown = shownBy(riseRow('row'));
  const Name = '攻击：';
  expect(shown({ name: Name, leftAttr: 120, rightAttr: 150, rightSuffix: '%' })).toEqual({
    Name,
    Old: '120',
    New: '150%',
  });
  expect(shown({ name: Name, leftAttr: 123456, rightAttr: 2345678, rightSuffix: '点', useNumFormat: true })).toEqual({
    Name,
    Old: '12.34万',
    New: '234.5万点',
  });
  expect(shown({ name: Name, leftAttr: 7, rightAttr: NO_RISE })).toEqual({ Name, Old: '7' });
});
