import { expect, test } from 'vitest';
import { Dictionary } from '../../core/collections/Dictionary';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { Label } from '../../engine/components/Label';
import { openView, troublesOf } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { ViewEventType } from '../../ui/view/ViewEventType';
import { fillTables, heroRecord } from '../testing';
import { HeroAttrTabPanel } from './HeroAttrTabPanel';

registerPrefabs(import.meta.glob('./*.prefab.ts', { eager: true }));

test('four attributes are always there, the others once the hero has any; the table adds what everybody has', () => {
  fillTables();
  const shown = (attrs?: Dictionary<number, number>) => {
    const panel = openView(HeroAttrTabPanel, { heroPB: heroRecord('hero', { attrs }) });
    const texts = ['basic', 'further'].map(name =>
      panel
        .g(name)
        .getComponentsInChildren(Label)
        .filter(({ node }) => node.activeInHierarchy)
        .map(({ string }) => string),
    );
    return texts.map(all => all.slice(0, 8).join(' '));
  };
  expect(shown()).toEqual(['攻击 0 生命 0 防御 0 速度 0', '']);
  const attrs = new Dictionary<number, number>().add(1, 1_234_567_800).add(4, 12_300).add(512, 1_025);
  expect(shown(attrs)).toEqual([
    '攻击 1234万 生命 0 防御 0 速度 123',
    '暴击率 0% 暴击伤害 210.25% 抗暴率 0% 暴伤抵抗 0%',
  ]);
  UIMgr.Ins.emit(ViewEventType.Open, 'PopTipView');
  expect(UIMgr.Ins.isOpen(HeroAttrTabPanel)).toBe(true);
  UIMgr.Ins.emit(ViewEventType.Open, 'BagView');
  expect(UIMgr.Ins.isOpen(HeroAttrTabPanel)).toBe(false);
  expect(troublesOf('HeroAttrTabPanel')).toEqual([]);
});
