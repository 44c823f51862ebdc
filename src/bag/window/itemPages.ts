import { CrossDuelModule } from '../../arena/duel/CrossDuelModule';
import { CrossDuelProxy } from '../../arena/duel/CrossDuelProxy';
import { ConfigUtil } from '../../core/config/ConfigUtil';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { toast } from '../../core/open/toast';
import { ResPath } from '../../core/res/ResPath';
import { EntityType } from '../../data/EntityType';
import { RedDotKey } from '../../data/RedDotKey';
import { MagicModule } from '../../treasure/magic/MagicModule';
import { UIMgr } from '../../ui/view/UIMgr';
import { BagModule } from '../BagModule';
import type { ItemData } from '../item/ItemData';
import { ItemSubType } from '../item/ItemSubType';
import { ItemUseMode } from '../item/ItemUseMode';
import { ItemChoicePopup } from '../use/ItemChoicePopup';
import { ItemUsePopup } from '../use/ItemUsePopup';
import { isConverter, useItem } from '../use/useItem';
import type { BagTabPage } from './BagTabPage';

const { HeroShard, OtherShard, Unlisted, ComposeMaterial } = ItemSubType;

const listed = (test: (item: ItemData) => boolean) => () => BagModule.Ins.allEntities.filter(test);
const isIn = ({ config }: ItemData, ...kinds: ItemSubType[]) => kinds.includes(config.kind);
const isShown = (item: ItemData) => item.config.showInBag !== 0 && !isIn(item, HeroShard, Unlisted);
const isGift = (item: ItemData) => item.config.useMode === ItemUseMode.Direct || isIn(item, ComposeMaterial);

/** The best first, then what the player has most of. */
const compare = (a: ItemData, b: ItemData) => b.quality - a.quality || b.hasNum - a.hasNum;

/** What can be used from the bag. */
export const GiftBagPage: BagTabPage<ItemData> = {
  title: '礼包',
  tabIcon: ResPath.uiPath('bag/present'),
  notice: RedDotKey.BagItems,
  getItems: listed(item => isShown(item) && isGift(item)),
  compare,
  canUse: item => !isIn(item, ComposeMaterial) || item.hasNum >= item.need,
  useText: item => (isIn(item, ComposeMaterial) ? '合成' : '使用'),
  onUse(item) {
    const args = { itemInfo: item, limit: item.skin ? 1 : weaponLimit(item) };
    if (isConverter(item)) useItem(item, 1);
    else if (item.isChoicePack) UIMgr.Ins.open(ItemChoicePopup, ViewLayerType.Window, args);
    else UIMgr.Ins.open(ItemUsePopup, ViewLayerType.Window, args);
  },
  marks: item => ({ hasDot: !isIn(item, ComposeMaterial) || item.hasNum >= item.need }),
};

/** Packs of divine weapons can only be opened as long as there is room for the weapons. */
function weaponLimit(item: ItemData): number | undefined {
  if (!Array.isArray(item.itemParams) || item.contents[0]?.[0] !== EntityType.Magic) return undefined;
  const room = weaponCapacity() - MagicModule.Ins.weapons.length;
  return item.hasNum > room ? Math.max(0, room) : undefined;
}

export const weaponCapacity = (): number => ConfigUtil.getConfig('magicBagCap') ?? 0;

const isContestTicket = ({ code }: ItemData) => code === CrossDuelModule.Ins.ticket?.code;
const useContestTickets = (num: number) => CrossDuelProxy.Ins.useTicket({ num }, [num]);

/** What is used elsewhere. */
export const MaterialBagPage: BagTabPage<ItemData> = {
  title: '材料',
  tabIcon: ResPath.uiPath('bag/ore'),
  getItems: listed(item => isShown(item) && !isGift(item) && !isIn(item, OtherShard)),
  compare,
  canUse: isContestTicket,
  onUse(itemInfo) {
    if (!CrossDuelModule.Ins.inWar) toast.show('跨服斗法尚未开始');
    else UIMgr.Ins.open(ItemUsePopup, ViewLayerType.Window, { itemInfo, onConfirm: useContestTickets });
  },
};

export const FragmentBagPage: BagTabPage<ItemData> = {
  title: '碎片',
  tabIcon: ResPath.uiPath('bag/shard'),
  getItems: listed(item => isIn(item, HeroShard, OtherShard)),
  compare,
  canUse: () => false,
};
