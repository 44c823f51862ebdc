/*
 * Runs a conversion from the opening of the popup to the changed bag, in a headless game. Items
 * are added on the world's side, and the popup is driven by taps and by its stepper. It covers
 * both an amount the player can't pay for and one they can.
 */
import { expect, test, vi } from 'vitest';
import { Bag } from '../../../world/game/bag/bag';
import { BagProxy } from '../../bag/BagProxy';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { toast } from '../../core/open/toast';
import { BtnColor } from '../../data/BtnColor';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { enterGame } from '../../testing';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { UIMgr } from '../../ui/view/UIMgr';
import { convertSpareItem } from '../growth/spareItem';
import type { HeroItemUsePopup } from './HeroItemUsePopup';

const OWN = 30800401;
const UNIVERSAL = 30801050;

test("who needs no more of a hero's items turns as many as they can pay for into items for others", () => {
  const player = enterGame();
  const bag = player.get(Bag);
  const said = vi.spyOn(toast, 'show');
  // Counted first, so that the final check measures the gain and not the stock.
  const before = bag.count(UNIVERSAL);
  bag.add(OWN, 40);
  // The items were added in the world; the client's bag knows of them after this request.
  BagProxy.Ins.requestBag();
  convertSpareItem(41400401);
  clock.advance(1);
  const popup = UIMgr.Ins.getView('HeroItemUsePopup') as HeroItemUsePopup;
  const button = popup.c('convertBtn', ColorCostBtn);
  // The popup starts with all 40, and 40 × 50 = 2000 is more than the player has.
  expect([popup.stepper.num, button.cost?.num, button.color]).toEqual([40, 2000, BtnColor.GRAY]);
  tap(button.node);
  expect(said.mock.lastCall).toEqual(['道具不足']);
  // Changing the number alone must renew cost and colour: 4 × 50 = 200 can be paid.
  popup.stepper.num = 4;
  expect([button.cost?.num, button.color]).toEqual([200, BtnColor.YELLOW]);
  tap(button.node);
  clock.advance(1);
  tap(UIMgr.Ins.getTopView(ViewLayerType.Window)!.g('confirmBtn'));
  clock.advance(1);
  // 40 - 4 = 36 are left, 4 universal ones came in, and the popup has closed itself.
  expect([bag.count(OWN), bag.count(UNIVERSAL) - before, popup.isOpen]).toEqual([36, 4, false]);
});
