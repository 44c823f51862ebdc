import type { Node } from './Node';

/** An event that travels: from the root down to its target, then up again. */
export class NodeEvent<T = unknown> {
  target?: Node;
  currentTarget?: Node;
  stopped = false;

  constructor(
    readonly type: string,
    public detail?: T,
  ) {}

  /** Nobody after the current node hears of it. */
  stop(): void {
    this.stopped = true;
  }
}
