import type { ScrollListView } from '../../../ui/list/ScrollListView';
import { CanyonModule } from '../CanyonModule';
import type { CanyonBuffItem } from './CanyonBuffItem';

/** How high the list is. More rows are scrolled. */
const ONE_ROW = 320;
const TWO_ROWS = 648;

/** With those of the team. */
export function fillTalents(list: ScrollListView<CanyonBuffItem>): void {
  const { buffList } = CanyonModule.Ins;
  list.node.parent!.height = buffList.length > 3 ? TWO_ROWS : ONE_ROW;
  list.items = buffList.map(info => ({ info, selected: false }));
}
