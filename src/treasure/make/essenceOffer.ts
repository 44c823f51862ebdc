import { ShopItemTable } from '../../bag/shop/ShopItemTable';
import { ShopModule } from '../../bag/shop/ShopModule';
import { listOf, readJson } from '../../core/base/readJson';
import { ConfigTable } from '../../core/tables/ConfigTable';
import type { ToyMakeType } from './ToyMakeMsg';

const GOODS = 'ToyMakeExchangeGoods';
type Goods = readonly [type: ToyMakeType, id: number];

/** What treasures of that type are made of, as the open shop has it; nothing when it hasn't. */
export function essenceOffer(type: ToyMakeType) {
  const [, id] = listOf(readJson<Goods[]>(ConfigTable.get(GOODS)?.param, GOODS)).find(([each]) => each === type) ?? [];
  const goods = ShopModule.Ins.goodsRecords.find(record => record.id === id);
  return goods && { id: goods.id, grid: goods.grid, price: ShopItemTable.get(goods.id)?.costList?.entites.first() };
}
