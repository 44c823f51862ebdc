import { BagItemType } from '../BagItemType';
import type { BagTabPage } from './BagTabPage';
import { MagicBagPage, RuneBagPage, TreasureBagPage } from './gearPages';
import { FragmentBagPage, GiftBagPage, MaterialBagPage } from './itemPages';

/** The tabs of the bag in their order. */
export const bagPages: ReadonlyMap<BagItemType, BagTabPage> = new Map<BagItemType, BagTabPage>([
  [BagItemType.GIFTBAG, GiftBagPage],
  [BagItemType.ITEM, MaterialBagPage],
  [BagItemType.CHIP, FragmentBagPage],
  [BagItemType.TOY, TreasureBagPage],
  [BagItemType.RUNE, RuneBagPage],
  [BagItemType.MAGICAL, MagicBagPage],
]);
