import type { ViewLayerType } from '../../core/enums/ViewLayerType';
import type { ViewGroupType } from './ViewGroupType';

interface QueuedOpening {
  name: string;
  layer: ViewLayerType;
  args: unknown;
  playTransition: boolean;
}

/** Of the views of one group only one may be open; the others wait here for its end. */
export class ViewQueue {
  private readonly groups = new Map<ViewGroupType, Set<string>>();
  private readonly priorities = new Map<string, number>();
  private waiting: QueuedOpening[] = [];

  constructor(private readonly isOpen: (name: string) => boolean) {}

  register(group: ViewGroupType, names: readonly string[], priority: number): void {
    const members = this.groups.get(group) ?? new Set();
    this.groups.set(group, members);
    for (const name of names) {
      members.add(name);
      this.priorities.set(name, priority);
    }
  }

  unregister(group: ViewGroupType, names: readonly string[]): void {
    for (const name of names) this.groups.get(group)?.delete(name);
  }

  canOpen(name: string): boolean {
    return !this.groupsOf(name).some(members => [...members].some(other => other !== name && this.isOpen(other)));
  }

  /** A view waits once, for its latest opening. The highest priority comes first, then whoever came first. */
  add(opening: QueuedOpening): void {
    const place = this.waiting.findIndex(({ name }) => name === opening.name);
    if (place >= 0) this.waiting[place] = opening;
    else this.waiting.push(opening);
    const priority = ({ name }: QueuedOpening) => this.priorities.get(name) ?? 0;
    this.waiting.sort((a, b) => priority(b) - priority(a));
  }

  remove(name: string): void {
    this.waiting = this.waiting.filter(opening => opening.name !== name);
  }

  clear(): void {
    this.waiting = [];
  }

  /** Takes out the first one that may open now. */
  takeNext(): QueuedOpening | undefined {
    const next = this.waiting.find(({ name }) => this.canOpen(name));
    if (next) this.remove(next.name);
    return next;
  }

  private groupsOf(name: string): ReadonlySet<string>[] {
    return [...this.groups.values()].filter(members => members.has(name));
  }
}
