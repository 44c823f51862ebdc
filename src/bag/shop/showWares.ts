import type { CostList } from '../../ui/common/cost/CostList';
import type { ScrollListView } from '../../ui/list/ScrollListView';
import type { ShopWareItem } from './ShopWareItem';
import { currenciesOf, type Ware } from './wares';

/** The goods, and what the player has to pay with. The list keeps its place, unless it shows another shop. */
export function showWares(list: ScrollListView<ShopWareItem>, currencies: CostList, wares: readonly Ware[]): void {
  if (list.items[0]?.shopType === wares[0]?.shopType) list.updateItems(wares);
  else list.items = wares;
  currencies.setData({ data: currenciesOf(wares) });
}
