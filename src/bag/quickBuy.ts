import { DrawUpdateType } from '../activity/draw/DrawUpdateType';
import { LuckyDrawModule } from '../activity/draw/LuckyDrawModule';
import { DuelProxy } from '../arena/duel/DuelProxy';
import { CurrencyType } from '../core/enums/CurrencyType';
import { ViewLayerType } from '../core/enums/ViewLayerType';
import { FunctionOpenMgr } from '../core/open/FunctionOpenMgr';
import { JumpMgr } from '../core/open/JumpMgr';
import { toast } from '../core/open/toast';
import { RoleCounterStore } from '../core/storage/RoleCounterStore';
import { EntityType } from '../data/EntityType';
import { FeatureId } from '../data/FeatureId';
import { Switch } from '../data/SwitchKey';
import { EntityFactory } from '../net/entity/EntityFactory';
import { SDKMgr } from '../platform/SDKMgr';
import { RoleModule } from '../player/RoleModule';
import { RoleModuleEventType } from '../player/RoleModuleEventType';
import { PayGoodsModule } from '../player/recharge/PayGoodsModule';
import { RechargeModule } from '../player/recharge/RechargeModule';
import { ExchangePopup } from '../ui/common/cost/ExchangePopup';
import { QuickBuyMgr } from '../ui/common/cost/QuickBuyMgr';
import { UIMgr } from '../ui/view/UIMgr';
import { BagModule } from './BagModule';
import { ItemTable } from './item/ItemTable';

// Where the player gets more of what things cost.

const DuelTicket = 30000116;
/** Both are sold for money, the first one only for a time. */
const OfferVoucher = 34800001;
const Voucher = 30000170;
/** A shop has them. */
const shopItems = [
  30000002, 30000117, 30000020, 30000127, 30000016, 30000136, 30000156, 30000227, 30000226, 30000186, 30000188,
];

const drawUpdates = [DrawUpdateType.InfoUpdated, DrawUpdateType.Drawn];

QuickBuyMgr.watchers[EntityType.Item] = code => ({
  watch: (target, callback) => BagModule.Ins.watchItem(code, callback, target),
  unwatch: (target, callback) => BagModule.Ins.unwatchItem(code, callback, target),
});

const isPayClosed = () => Boolean(SDKMgr.Ins.getSwitch(Switch.PayClose, 0));

QuickBuyMgr.add(EntityType.Currency, CurrencyType.Diamond, {
  // What the VIP level says of prices may have changed too.
  watch(target, callback) {
    RoleModule.Ins.on(RoleModuleEventType.VipChanged, callback, target);
    RoleCounterStore.Ins.on(CurrencyType.Diamond, callback, target);
  },
  unwatch(target, callback) {
    RoleModule.Ins.off(RoleModuleEventType.VipChanged, callback, target);
    RoleCounterStore.Ins.off(CurrencyType.Diamond, callback, target);
  },
  isOpen: () => !isPayClosed(),
  openWay() {
    if (isPayClosed()) toast.show('暂未开启');
    else if (FunctionOpenMgr.Ins.checkOpen(FeatureId.Recharge).allow) JumpMgr.Ins.jumpTo(FeatureId.Recharge);
  },
});

/** The lucky draw gives gold, a few times a day for nothing. */
QuickBuyMgr.add(EntityType.Currency, CurrencyType.Gold, {
  watch(target, callback) {
    RoleCounterStore.Ins.on(CurrencyType.Gold, callback, target);
    for (const type of drawUpdates) LuckyDrawModule.Ins.on(type, callback, target);
  },
  unwatch(target, callback) {
    RoleCounterStore.Ins.off(CurrencyType.Gold, callback, target);
    for (const type of drawUpdates) LuckyDrawModule.Ins.off(type, callback, target);
  },
  hasFree: () =>
    Boolean(LuckyDrawModule.Ins.info?.freeCount) && FunctionOpenMgr.Ins.checkOpen(FeatureId.LuckyDraw, false).allow,
  openWay() {
    if (FunctionOpenMgr.Ins.checkOpen(FeatureId.LuckyDraw).allow) {
      UIMgr.Ins.open('LuckyDrawPopup', ViewLayerType.Window);
    }
  },
});

for (const code of shopItems) {
  QuickBuyMgr.add(EntityType.Item, code, {
    openWay: () => EntityFactory.Ins.createByType(EntityType.Item, code)?.quickBuy(),
  });
}

QuickBuyMgr.add(EntityType.Item, DuelTicket, {
  openWay: () =>
    UIMgr.Ins.open(ExchangePopup, ViewLayerType.Window, {
      moduleId: FeatureId.Duel,
      curNum: BagModule.Ins.itemCount(DuelTicket),
      maxNum: ItemTable.get(DuelTicket)?.limit || undefined,
      hasBuyNum: 0,
      itemCfg: { kind: EntityType.Item, code: DuelTicket },
      buyCB: (num: number) => DuelProxy.Ins.buy({ num }),
    }),
});

const openVoucherMarket = () => RechargeModule.Ins.openVoucherMarket();
QuickBuyMgr.add(EntityType.Item, Voucher, { openWay: openVoucherMarket });
QuickBuyMgr.add(EntityType.Item, OfferVoucher, {
  isOpen: () => PayGoodsModule.Ins.isVoucherMarketOpen(),
  openWay: openVoucherMarket,
});
