import { type MemoryReport, TextureMonitor } from '../monitor/TextureMonitor';
import { EventDispatcher } from './EventDispatcher';

/** Base of pools and caches: the monitor shows what each of them holds. */
export abstract class TrackedDispatcher extends EventDispatcher {
  constructor() {
    super();
    TextureMonitor.Ins.register(this);
  }

  abstract report(): MemoryReport;
}
