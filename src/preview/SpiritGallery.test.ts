import { expect, test } from 'vitest';
import { registerPrefabs } from '../engine/assets/prefabSource';
import { Label } from '../engine/components/Label';
import { clock } from '../engine/headless/drivers';
import { tap } from '../engine/headless/touch';
import { EssenceSellItem } from '../fishing/jar/EssenceSellItem';
import { enterGame } from '../testing';
import { CommonTipsDialog } from '../ui/common/dialog/CommonTipsDialog';
import { openView } from '../ui/view/testing';
import { UIMgr } from '../ui/view/UIMgr';
import { SpiritGallery } from './SpiritGallery';

registerPrefabs(import.meta.glob('./*.prefab.ts', { eager: true }));

test('a kind of spirits counts its taken places, and each spirit can be sold for its price', () => {
  enterGame();
  const view = openView(SpiritGallery);
  const places = view.root!.getComponentsInChildren(EssenceSellItem).filter(({ data }) => data);
  expect(places.map(({ button }) => button.node.active)).toEqual([true, true, false, true, true, false]);
  expect(view.c('kindCount', Label).string).toBe('2/3');
  tap(places[0]!.button.node);
  clock.advance(1);
  expect(UIMgr.Ins.getView(CommonTipsDialog)!.args.message).toBe('是否出售河灯鲤，价格为5精魂');
});
