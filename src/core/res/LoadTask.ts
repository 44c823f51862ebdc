import { RegisterClass } from '../base/RegisterClass';
import type { PoolObject } from '../pool/ObjectPool';

export enum LoadPriority {
  NORMAL = 1,
  HIGH = 2,
  /** Starts even when the queue is full. */
  GOD = 999999,
}

/** One request in the `LoadQueue`. */
@RegisterClass('LoadTask')
export class LoadTask implements PoolObject {
  id = 0;
  priority = 0;
  /** Starts the load. */
  fn?: () => void;

  impl(): void {}

  recover(): void {
    this.id = 0;
    this.priority = 0;
    this.fn = undefined;
  }
}
