import { TimeMgr } from '../core/time/TimeMgr';

interface LookUpEntry<Info> {
  /** Nothing while the first answer is on its way. */
  info?: Info;
  /** When the request was sent that is under way, in server seconds; 0 without one. */
  lastRequest: number;
  /** When the last answer came; 0 before the first. */
  dt: number;
  /** Only a part of it is known, so whoever wants all of it has to ask. */
  isPartial?: boolean;
  /** Who asked while a request was under way, by what they gave for themselves. */
  waiting: (readonly unknown[])[];
}

/** Seconds in which an answer is waited for, and nobody asks again. */
const PATIENCE = 1;

/** What the server said of other players. Many cells ask for the same one at once, and few requests go out. */
export class LookUpCache<Info extends object> {
  readonly entries = new Map<string, LookUpEntry<Info>>();

  constructor(private readonly announce: (info: Info, own: readonly unknown[]) => void) {}

  /**
   * Gives what is no older than `maxAge` seconds, and announces it first. Else the answer is announced when it comes,
   * to each caller with its `own`.
   */
  get(key: string, maxAge: number, own: readonly unknown[], request: () => void): Info | undefined {
    const entry = this.entryOf(key);
    const now = TimeMgr.Ins.serverTime();
    if (entry.info && !entry.isPartial && entry.dt + maxAge >= now) {
      this.announce(entry.info, own);
      return entry.info;
    }
    if (entry.lastRequest && now - entry.lastRequest <= PATIENCE) {
      entry.waiting.push(own);
      return undefined;
    }
    entry.lastRequest = now;
    request();
    return undefined;
  }

  store(key: string, info: Info, own: readonly unknown[]): void {
    const entry = this.entryOf(key);
    Object.assign(entry, { info, dt: TimeMgr.Ins.serverTime(), isPartial: false, lastRequest: 0 });
    for (const each of [own, ...entry.waiting.splice(0)]) this.announce(info, each);
  }

  entryOf(key: string): LookUpEntry<Info> {
    let entry = this.entries.get(key);
    if (!entry) this.entries.set(key, (entry = { lastRequest: 0, dt: 0, waiting: [] }));
    return entry;
  }
}
