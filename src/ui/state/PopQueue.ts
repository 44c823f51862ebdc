/** What opens first; the order in which the main screen asks. */
export enum PopQueueKind {
  SummonPop = 0,
  LevelUp = 1,
  ActPop = 2,
  Kind3 = 3,
}

export enum PopQueueChannel {
  MainPop = 1,
}

/** A pop-up that opens by itself when its time has come. */
export interface PopQueueEntry {
  priority: PopQueueKind;
  /** Whether there is something to show. */
  judgeFunc: (arg?: unknown) => boolean;
  judgeFuncThisObj?: object;
  /** Opens it. */
  commendFunc: (arg?: unknown) => void;
  commendFuncThisObj?: object;
}

export interface TryShowOptions {
  /** Only an entry of exactly this priority, and only the first. */
  exact?: boolean;
  judgeArg?: unknown;
  showArg?: unknown;
}

/** Pop-ups of which one at a time opens by itself. */
export class PopQueue {
  /** Nothing opens. */
  isBlocked = false;
  /** One was shown: the next waits until somebody asks with `reset`. */
  private isSpent = false;
  private readonly entries: PopQueueEntry[] = [];

  add(entry: PopQueueEntry): void {
    if (this.indexOf(entry) >= 0) return;
    this.entries.push(entry);
    this.entries.sort((a, b) => a.priority - b.priority);
  }

  /** Whether it was there. */
  remove(entry: PopQueueEntry): boolean {
    const index = this.indexOf(entry);
    if (index >= 0) this.entries.splice(index, 1);
    return index >= 0;
  }

  /** Opens the first one that has something to show, from the priority `level` on. */
  tryShow(level: number, { exact = false, judgeArg, showArg }: TryShowOptions = {}, reset = false): void {
    if (reset) this.isSpent = false;
    if (this.isSpent) return;
    let entries = this.entries.filter(({ priority }) => priority >= level);
    if (exact) entries = entries.slice(0, 1).filter(({ priority }) => priority === level);
    const next = entries.find(({ judgeFunc, judgeFuncThisObj }) => judgeFunc.call(judgeFuncThisObj, judgeArg));
    if (!next) return;
    this.isSpent = true;
    next.commendFunc.call(next.commendFuncThisObj, showArg);
  }

  /** Another player begins: what was shown to the one before is no reason to wait. */
  reset(): void {
    this.isBlocked = false;
    this.isSpent = false;
  }

  /** An entry is known by its members: nobody keeps the record for taking it out again. */
  private indexOf(entry: PopQueueEntry): number {
    return this.entries.findIndex(
      other =>
        other.priority === entry.priority &&
        other.judgeFunc === entry.judgeFunc &&
        other.judgeFuncThisObj === entry.judgeFuncThisObj &&
        other.commendFunc === entry.commendFunc &&
        other.commendFuncThisObj === entry.commendFuncThisObj,
    );
  }
}
