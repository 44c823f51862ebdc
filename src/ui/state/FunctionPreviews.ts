import type { OpenConditionType } from '../../core/enums/OpenConditionType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { type FunctionNoticeRow, FunctionNoticeTable } from '../../data/tables/FunctionNoticeTable';

/**
 * Announcements of open functions, by the view that shows them. A change replaces the list, so that whoever walks
 * through one misses nothing.
 */
type Lists = Map<string, FunctionNoticeRow[]>;

/** Knows which functions are open, and which of them the player has not been told about. */
export class FunctionPreviews {
  private readonly open: Lists = new Map();
  private readonly pending: Lists = new Map();

  clear(): void {
    this.open.clear();
    this.pending.clear();
  }

  /** Takes up the functions that open by these conditions and are open now. */
  rebuild(kinds: readonly OpenConditionType[]): void {
    for (const { row, view } of openFunctions(kinds)) add(this.open, view, row);
  }

  /** The same, and those that were not open before wait to be shown. */
  rebuildAndQueue(kinds: readonly OpenConditionType[]): void {
    const known: Lists = new Map(this.open);
    for (const { row, view } of openFunctions(kinds)) {
      add(this.open, view, row);
      if (!known.get(view)?.some(({ fid }) => fid === row.fid)) add(this.pending, view, row);
    }
  }

  getPending(view: string): readonly FunctionNoticeRow[] | undefined {
    return this.pending.get(view);
  }

  /** Of all views, each once. */
  allPending(): readonly FunctionNoticeRow[] {
    return [...new Map([...this.pending.values()].flat().map(row => [row.id, row])).values()];
  }

  removePending(id: number): void {
    for (const [view, rows] of this.pending) {
      this.pending.set(
        view,
        rows.filter(row => row.id !== id),
      );
    }
  }
}

function openFunctions(kinds: readonly OpenConditionType[]): { row: FunctionNoticeRow; view: string }[] {
  const rows = FunctionNoticeTable.store.getValues().toArray();
  const open = rows.filter(({ isOpen, fid }) => {
    if (!isOpen) return false;
    const { allow, condition } = FunctionOpenMgr.Ins.checkOpen(fid, false);
    return allow && condition !== undefined && kinds.includes(condition);
  });
  return open.flatMap(row => (row.views ?? []).map(view => ({ row, view })));
}

function add(lists: Lists, view: string, row: FunctionNoticeRow): void {
  const rows = lists.get(view) ?? [];
  if (!rows.some(({ id }) => id === row.id)) lists.set(view, [...rows, row]);
}
