import { CurrencyType } from '../../core/enums/CurrencyType';
import { RoleCounterStore } from '../../core/storage/RoleCounterStore';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { ShopModule } from './ShopModule';
import { ShopInfo } from './ShopMsg';
import { ShopWareTable } from './ShopWareTable';

/** For previews: every shop with all that it may offer, some of it sold out. */
export function fillSampleShops(): void {
  const wares = ShopWareTable.store.getValues().toArray();
  for (const type of new Set(wares.map(({ shopType }) => shopType))) {
    const offered = wares.filter(({ shopType, stageGate }) => shopType === type && !stageGate);
    const goodsList = offered.map(({ id }, i) => ({ id, grid: i + 1, num: i % 5 === 4 ? 99 : 0 }));
    ShopModule.Ins.setShopInfo(type, ProtoCodec.create(ShopInfo, { goodsList, refreshCount: 2 }));
  }
  RoleCounterStore.Ins.setCounter(CurrencyType.Diamond, 1680);
  RoleCounterStore.Ins.setCounter(CurrencyType.Gold, 52_000);
}
