import { afterEach, expect, test } from 'vitest';
import { Bag } from '../../../world/game/bag/bag';
import { SoulFishing } from '../../../world/game/fishing/fishing';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { enterGame } from '../../testing';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { FishingModule } from '../FishingModule';
import { FishingView } from '../FishingView';

afterEach(() => {
  globalThis.devMode = undefined;
});

test.each([true, false])('testers have their own buttons at the river, others don’t: %s', isTester => {
  const player = enterGame();
  globalThis.devMode = isTester;
  const view = openView(FishingView);
  expect(view.g('testers').active).toBe(isTester);
  if (!isTester) return;
  const press = (name: string) => {
    tap(view.g(name));
    clock.advance(1);
    UIMgr.Ins.close('RewardPopup');
    clock.advance(1);
  };
  press('testBtn');
  press('testCasts');
  press('testItems');
  expect([player.get(SoulFishing).castCount, player.get(Bag).count(30000020) >= 1000]).toEqual([10, true]);
  FishingModule.Ins.setLog([{ text: '成功' }]);
  press('testClear');
  expect(FishingModule.Ins.catchLog).toEqual([]);
  press('testModels');
  expect(UIMgr.Ins.isOpen('SpiritModelPopup')).toBe(true);
});
