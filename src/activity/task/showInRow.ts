import type { LayoutListView } from '../../ui/list/LayoutListView';
import type { ListCell } from '../../ui/list/ListCell';

/** Side by side: so many have their full size, and more of them are smaller. */
export function showInRow<Cell extends ListCell>(
  list: LayoutListView<Cell>,
  items: readonly Cell['data'][],
  fitting: number,
): void {
  list.items = items;
  list.node.setScale(Math.min(1, fitting / items.length));
}
