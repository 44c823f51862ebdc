import { RiskModule } from '../../adventure/RiskModule';
import type { CostEntry } from '../../ui/common/cost/CostList';
import { type ShopItemRow, ShopItemTable } from './ShopItemTable';
import type { Shop } from './ShopModule';
import { ShopTable, ShopWareKind } from './ShopTable';
import type { ShopType } from './ShopType';
import { ShopWareTable } from './ShopWareTable';

/** What a `ShopWareItem` shows. */
export interface Ware {
  row: ShopItemRow;
  shopType: ShopType;
  grid: number;
  /** How many the player has bought already. */
  buyNum: number;
  /** The player buys it by the ten. */
  add10?: boolean;
}

/** In the order of their slots, without those that wait for a stage of the adventure. */
export function waresOf({ kind: shopType, goodsList = [] }: Shop): Ware[] {
  const { goodsKind = ShopWareKind.Common } = ShopTable.get(shopType) ?? {};
  const isStaged = goodsKind === ShopWareKind.Staged || goodsKind === ShopWareKind.StagedDrop;
  const { stage = 0 } = RiskModule.Ins.stageInfo ?? {};
  const isHidden = (id: number) => {
    const gate = isStaged ? (ShopWareTable.get(id)?.stageGate ?? 0) : 0;
    return gate > 0 && stage <= gate;
  };
  return goodsList
    .flatMap(({ id, grid, num: buyNum }) => {
      const row = ShopItemTable.get(id);
      return row && !isHidden(id) ? { row, shopType, grid, buyNum } : [];
    })
    .sort((a, b) => a.grid - b.grid);
}

/** What the goods are paid with, each thing once. */
export function currenciesOf(wares: readonly Ware[]): CostEntry[] {
  const prices = wares.flatMap(({ row }) => row.costList?.entites.first() ?? []);
  const kinds = new Map(prices.map(({ kind, code }) => [`${kind}:${code}`, [kind, code] as const]));
  return [...kinds.values()];
}

/** In percent of the full price. */
export const discountOf = ({ discounted, discount }: ShopItemRow): number =>
  discounted && discount > 0 ? discount : 100;

/** 85 percent are "8.5折"; the full price needs no words. */
export const discountText = (percent: number): string => (percent === 100 ? '' : `${percent / 10}折`);
