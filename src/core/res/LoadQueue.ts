import { PoolMgr } from '../pool/PoolMgr';
import { LoadPriority, LoadTask } from './LoadTask';

/** Starts requests by priority, and equal ones in the order in which they came. */
export class LoadQueue {
  /** How many may run at once. */
  maxLoading = 999;
  private lastId = 0;
  private readonly running = new Map<number, LoadTask>();
  private readonly waiting: LoadTask[] = [];

  newRequest(): LoadTask {
    const task = PoolMgr.Ins.impl(LoadTask);
    task.id = ++this.lastId;
    return task;
  }

  /** Starts one request, if there is room. */
  enqueue(task?: LoadTask): void {
    if (task) this.waiting.push(task);
    if (this.running.size >= this.maxLoading && (task?.priority ?? 0) < LoadPriority.GOD) return;
    this.waiting.sort((a, b) => b.priority - a.priority);
    const next = this.waiting.shift();
    if (!next) return;
    this.running.set(next.id, next);
    next.fn?.();
  }

  finish(id: number): void {
    PoolMgr.Ins.recover(this.running.get(id));
    this.running.delete(id);
    this.enqueue();
  }

  cancel(id: number): void {
    if (this.running.has(id)) {
      this.finish(id);
      return;
    }
    const index = this.waiting.findIndex(task => task.id === id);
    if (index >= 0) PoolMgr.Ins.recover(this.waiting.splice(index, 1)[0]);
  }

  isRunning(id: number): boolean {
    return this.running.has(id);
  }

  isQueued(id: number): boolean {
    return this.waiting.some(task => task.id === id);
  }
}
