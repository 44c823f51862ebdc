import { expect, test } from 'vitest';
import { JumpMgr } from '../../core/open/JumpMgr';
import { FeatureId } from '../../data/FeatureId';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { EntryListPanel } from '../../ui/common/entry/EntryListPanel';
import prefab from '../../ui/common/entry/EntryListPanel.prefab';
import { startUI } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { PveEntryList } from './PveEntryList';

registerPrefabs({ 'EntryListPanel.prefab.ts': { default: prefab } });

test('each entry leads to its feature', () => {
  startUI();
  const reached: string[] = [];
  JumpMgr.Ins.registerJump(FeatureId.SummonFunc, () => reached.push('summon'));
  JumpMgr.Ins.registerJump(FeatureId.BlackMarket, () => reached.push('market'));
  for (const entry of PveEntryList) entry.clickFunc?.();
  expect([reached, UIMgr.Ins.isOpen(EntryListPanel)]).toEqual([['summon', 'market'], true]);
});
