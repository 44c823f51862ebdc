import { TimerMgr } from '../../core/time/TimerMgr';
import type { AnyView } from './ViewRegistry';

/** Closed views, kept for a while so that they open at once. */
export class ViewCache {
  /** How long. */
  seconds = 600;
  /** The times are game time. */
  private readonly closed = new Map<string, { view: AnyView; expireAt: number }>();

  add(view: AnyView): void {
    this.closed.set(view.name, { view, expireAt: TimerMgr.Ins.now + this.seconds });
  }

  take(name: string): AnyView | undefined {
    const view = this.closed.get(name)?.view;
    this.closed.delete(name);
    return view;
  }

  /** Destroys those whose time has passed. */
  trim(): void {
    for (const [name, { view, expireAt }] of this.closed) {
      if (view.keepCached || expireAt >= TimerMgr.Ins.now) continue;
      this.closed.delete(name);
      view.destroy();
    }
  }

  /** Forgets them. */
  clear(): void {
    this.closed.clear();
  }
}
