import { ResPath } from '../../core/res/ResPath';
import { RedDotKey } from '../../data/RedDotKey';
import { BagItemType } from '../BagItemType';
import type { BagTabPage } from './BagTabPage';
import { FragmentBagPage, GiftBagPage, MaterialBagPage, weaponCapacity } from './itemPages';

const nothing = { getItems: () => [], compare: () => 0 };

/**
 * The tabs of the bag in their order. Treasures, runes and divine weapons belong to features of their own, which put
 * their page in place of the empty one: `bagPages.set(BagItemType.RUNE, runePage)`.
 */
export const bagPages = new Map<BagItemType, BagTabPage>([
  [BagItemType.GIFTBAG, GiftBagPage],
  [BagItemType.ITEM, MaterialBagPage],
  [BagItemType.CHIP, FragmentBagPage],
  [BagItemType.TOY, { ...nothing, title: '宝物', tabIcon: ResPath.uiPath('bag/vase'), notice: RedDotKey.BagToys }],
  [BagItemType.RUNE, { ...nothing, title: '符文', tabIcon: ResPath.uiPath('bag/rune') }],
  [BagItemType.MAGICAL, { ...nothing, title: '神兵', tabIcon: ResPath.uiPath('bag/sword'), capacity: weaponCapacity }],
]);
