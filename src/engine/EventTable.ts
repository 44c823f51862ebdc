// biome-ignore lint/suspicious/noExplicitAny: events of all kinds pass here; the listener knows its own
export type Listener = (...args: any[]) => unknown;

interface Entry {
  fn: Listener;
  target: unknown;
  once: boolean;
  capture: boolean;
  removed: boolean;
}

/** The listeners of one node. Its lists are replaced, never changed, so that an emission can walk them safely. */
export class EventTable {
  private readonly lists = new Map<string, readonly Entry[]>();

  /** The same function for the same target is kept once. */
  add(type: string, fn: Listener, target?: unknown, once = false, capture = false): void {
    const list = this.lists.get(type) ?? [];
    const known = list.find(entry => entry.fn === fn && entry.target === target && entry.capture === capture);
    if (known) known.once &&= once;
    else this.lists.set(type, [...list, { fn, target, once, capture, removed: false }]);
  }

  /** Without a function, every listener of the type (and target) goes. */
  remove(type: string, fn?: Listener, target?: unknown): void {
    this.filter(type, entry =>
      fn ? entry.fn !== fn || entry.target !== target : target !== undefined && entry.target !== target,
    );
  }

  removeTarget(target: unknown): void {
    for (const type of [...this.lists.keys()]) this.filter(type, entry => entry.target !== target);
  }

  clear(): void {
    for (const type of [...this.lists.keys()]) this.filter(type, () => false);
  }

  has(type: string): boolean {
    return this.lists.has(type);
  }

  get size(): number {
    let count = 0;
    for (const list of this.lists.values()) count += list.length;
    return count;
  }

  /**
   * Calls the listeners that were there when it began and have not been removed since.
   * An error ends the emission, unless `onError` takes it.
   */
  emit(type: string, args: unknown[], capture = false, onError?: (error: unknown) => void): void {
    const list = this.lists.get(type);
    if (!list) return;
    for (const entry of list) {
      if (entry.removed || entry.capture !== capture) continue;
      if (entry.once) this.filter(type, other => other !== entry);
      try {
        entry.fn.apply(entry.target, args);
      } catch (error) {
        if (!onError) throw error;
        onError(error);
      }
    }
  }

  private filter(type: string, keep: (entry: Entry) => boolean): void {
    const list = this.lists.get(type);
    if (!list) return;
    const kept = list.filter(entry => {
      entry.removed = !keep(entry);
      return !entry.removed;
    });
    if (kept.length) this.lists.set(type, kept);
    else this.lists.delete(type);
  }
}
