import { expect, test } from 'vitest';
import { PlayerRole } from '../../../world/game/player/role';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { enterGame } from '../../testing';
import { openView } from '../../ui/view/testing';
import { FishingModule } from '../FishingModule';
import { SpiritSpineComponent } from '../SpiritSpineComponent';
import { sampleSpirits } from '../sampleFishing';
import { SoulJarUpgradePopup } from './SoulJarUpgradePopup';
import { SoulJarView } from './SoulJarView';

test('at most ten figures swim for all spirits, and fewer when there are fewer', () => {
  enterGame();
  const swimming = () =>
    view.root!.getComponentsInChildren(SpiritSpineComponent).filter(({ node }) => node.activeInHierarchy).length;
  const spirits = [...sampleSpirits(), ...sampleSpirits().map(spirit => ({ ...spirit, uuid: `${spirit.uuid}b` }))];
  FishingModule.Ins.setSpirits(spirits);
  const view = openView(SoulJarView);
  expect(swimming()).toBe(10);
  clock.advance(120); // all have changed by then
  FishingModule.Ins.setSpirits(spirits.slice(0, 4));
  clock.advance(0.1);
  expect(swimming()).toBe(4);
  view.close();
  clock.advance(1);
  expect(swimming()).toBe(0);
});

test('the jar gets a level for its price', () => {
  const { currencies } = enterGame().get(PlayerRole);
  currencies[CurrencyType.FishingCoin - 1] = 60;
  const popup = openView(SoulJarUpgradePopup);
  clock.advance(1);
  for (const _ of [1, 2]) {
    tap(popup.g('upBtn'));
    clock.advance(1);
  }
  expect([FishingModule.Ins.info!.level, currencies[CurrencyType.FishingCoin - 1]]).toEqual([2, 10]);
});
