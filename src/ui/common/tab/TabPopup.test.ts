import { beforeEach, expect, test } from 'vitest';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { registerPrefabs } from '../../../engine/assets/prefabSource';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { node } from '../../../engine/prefab';
import { registerClass } from '../../../engine/registry';
import { openView, troublesOf } from '../../view/testing';
import { UIMgr } from '../../view/UIMgr';
import { View } from '../../view/View';
import { TabBar } from '../../widgets/TabBar';
import { TabPopup } from './TabPopup';
import prefab from './TabPopup.prefab';
import { type TabConfig, tabPort } from './tabPort';

let shown: unknown[];

class Page extends View<TabConfig> {
  override refresh() {
    shown.push(`${this.name} ${this.args.tabTxt}`);
  }
}
for (const name of ['RankPage', 'RewardPage']) {
  registerClass(name, class extends Page {});
  registerPrefabs({ [`${name}.prefab.ts`]: { default: node(name) } });
}
registerPrefabs({ 'TabPopup.prefab.ts': { default: prefab } });

beforeEach(() => {
  shown = [];
  const kinds = [undefined, { tab: { text: '排行' }, view: 'RankPage' }, { tab: { text: '奖励' }, view: 'RewardPage' }];
  tabPort.kind = type => kinds[type];
  tabPort.board = key => (key === 'tower' ? [{ tabType: 1, tabTxt: '层数' }, { tabType: 2 }] : undefined);
});

test('each tab shows its own view or that of its kind', () => {
  const popup = openView(TabPopup, { boardKey: 'tower', startTab: 1 });
  const bar = popup.c('tabbar', TabBar);
  expect([bar.data.map(tab => tab.text), shown]).toEqual([['层数', '奖励'], ['RewardPage undefined']]);
  for (const place of [0, 0]) {
    tap(bar.items[place]!.node);
    clock.advance(0.5);
  }
  expect(shown).toEqual(['RewardPage undefined', 'RankPage 层数']);
});

test('a tab without a view is empty', () => {
  const popup = openView(TabPopup, { tabConfigs: [{ viewClass: 'RankPage' }, { tabType: 9, tabTxt: '赛季' }] });
  tap(popup.c('tabbar', TabBar).items[1]!.node);
  clock.advance(0.5);
  expect(popup.g('host').children.filter(child => child.active)).toEqual([]);
});

test('a single view needs no tabs, and an unknown board leaves nothing of the one before', () => {
  const popup = openView(TabPopup, { tabConfigs: [{ viewClass: 'RewardPage', tabTxt: '活动' }] });
  expect([popup.g('tabbar').active, shown]).toEqual([false, ['RewardPage 活动']]);
  UIMgr.Ins.open(TabPopup, ViewLayerType.Window, { boardKey: 'nothing' });
  clock.advance(0.5);
  expect([popup.g('host').children.filter(child => child.active), shown.length]).toEqual([[], 1]);
});

test('it leaves nothing behind', () => {
  expect(troublesOf('TabPopup')).toEqual([]);
});
