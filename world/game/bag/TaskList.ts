import type { Thing } from '../../../src/bag/item/ItemTable';
import { TaskKind } from '../../../src/bag/task/TaskEnum';
import { TaskGoalTable, type TaskRow } from '../../../src/bag/task/taskTables';
import type { DataTable } from '../../../src/core/tables/defineTable';
import { EntityType } from '../../../src/data/EntityType';
import type { VirtualItemType } from '../../../src/data/VirtualItemType';
import { filled, thingsIn } from '../../tables/filled';
import { countWith, type Deed } from '../deeds';

/** The tasks of one kind that a player has, with the points that they have brought. */
export class TaskList {
  exp = 0;
  readonly claimedBoxes: number[] = [];
  protected readonly claimed = new Set<number>();

  constructor(
    readonly kind: TaskKind,
    private readonly points?: VirtualItemType,
    private readonly table: DataTable<TaskRow> = TaskGoalTable,
    /** What the player has done since the list began. */
    private readonly counts = new Map<Deed, number>(),
  ) {}

  count(deed: Deed, num: number): void {
    this.counts.set(deed, countWith(this.counts.get(deed) ?? 0, deed, num));
  }

  /** All of them, or those that a deed brings forward. */
  tasks(deed?: Deed) {
    return this.rows
      .filter(({ code, condType }) => !deed || (condType === deed && !this.claimed.has(code)))
      .map(({ code, condType }) => ({ code, key: this.counts.get(condType) ?? 0, claimed: this.claimed.has(code) }));
  }

  isClaimable(code: number): boolean {
    return !this.claimed.has(code) && this.isDone(code);
  }

  isDone(code: number): boolean {
    const row = this.rows.find(row => row.code === code);
    return row !== undefined && (this.counts.get(row.condType) ?? 0) >= row.target[0]!;
  }

  /** What the task gives besides its points, and what stands in its place from now on. */
  claim(code: number) {
    const place = this.tasks().findIndex(task => task.code === code);
    this.claimed.add(code);
    const things = thingsIn(this.table, code, 'rewards');
    const isPoints = ([kind, code]: Thing) => kind === EntityType.Exp && code === this.points;
    this.exp += things.find(isPoints)?.[2] ?? 0;
    return { things: things.filter(thing => !isPoints(thing)), task: this.tasks()[place]! };
  }

  /** Achievements of a sort come one after the other: the first that isn't claimed, else the last one. */
  private get rows(): TaskRow[] {
    const rows = [...filled(this.table).store.getValues()].filter(({ kind }) => kind === this.kind);
    if (this.kind !== TaskKind.Achievement) return rows;
    const next = new Map<number, TaskRow>();
    for (const row of rows) {
      const before = next.get(row.condType);
      if (!before || this.claimed.has(before.code)) next.set(row.condType, row);
    }
    return [...next.values()];
  }
}
