import { RegisterClass } from '../../../core/base/RegisterClass';
import { LayoutListView } from '../../list/LayoutListView';
import type { NeedStyle } from '../item/needMarkup';
import type { CostItemIcon } from './CostItemIcon';
import { QuickBuyMgr } from './QuickBuyMgr';

/** Without an amount the icon shows how many the player has. */
export type CostEntry = readonly [kind: number, code: number, canBuy?: boolean, num?: number];

/** A price, of which only the kind of thing matters. */
export type Priced = readonly [kind: number, code: number, ...amount: unknown[]];

export interface CostListData extends NeedStyle {
  /** What something costs: [[kind, code, amount], …]. */
  costs?: readonly (readonly number[])[];
  /** The same with a plus on what can be bought. */
  data?: readonly CostEntry[];
  /** Between two icons. */
  gap?: number;
}

/** A price in a row: `costs.setData({ costs: [[3, 1001, 50]], showHave: true })`. */
@RegisterClass('CostList')
export class CostList extends LayoutListView<CostItemIcon> {
  private entries: readonly CostEntry[] = [];

  setData({ costs = [], data, gap = 15, showHave, showEnough }: CostListData): void {
    this.entries = data ?? costs.map(([kind = 0, code = 0, num]) => [kind, code, false, num]);
    this.content!.spacingX = gap;
    this.items = this.entries.map(([kind, code, canBuy, num]) => {
      const clickFunc = canBuy ? QuickBuyMgr.quickBuyAction(kind, code) : undefined;
      return { kind, code, num, showHave, showEnough, clickFunc };
    });
  }

  /** How many the player has of what that costs. */
  showOwned(price?: Priced): void {
    this.setData({ data: price ? [[price[0], price[1]]] : [] });
  }

  /** As [kind, code, amount]. */
  getCosts(): [kind: number, code: number, num: number][] {
    return this.entries.map(([kind, code, _, num = 0]) => [kind, code, num]);
  }
}
