import type { ScrollListView } from '../../ui/list/ScrollListView';
import type { AchieveItem } from './AchieveItem';
import type { TaskKind } from './TaskEnum';
import { TaskModule } from './TaskModule';
import type { TaskVo } from './TaskVo';

/** What can be claimed comes first, then what is still to be done. */
const rankOf = ({ isClaimable, claimed }: TaskVo) => (isClaimable ? 0 : claimed ? 2 : 1);

/** Lists the tasks of a kind. The list keeps its place, and while the order stays the same it may also be moving. */
export function showTasks(list: ScrollListView<AchieveItem>, kind: TaskKind): void {
  const tasks = TaskModule.Ins.tasksOf(kind).sort((a, b) => rankOf(a) - rankOf(b) || a.code - b.code);
  const isSame = tasks.length === list.items.length && tasks.every((task, i) => task === list.items[i]!.taskVo);
  const rows = tasks.map(taskVo => ({ taskVo }));
  if (!isSame) list.updateItems(rows);
  else for (const [i, row] of rows.entries()) list.setItem(i, row);
}
