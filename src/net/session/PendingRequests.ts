import type { PacketPart } from './frames';

export interface PendingRequest {
  readonly module: number;
  readonly cmd: number;
  readonly message?: object;
  /** What the caller wants back with the answer. */
  readonly args: unknown[];
  /** On the timers' clock. */
  readonly sentAt: number;
  /** What has come so far of an answer in several parts. */
  readonly parts: PacketPart[];
}

const LastId = 254;

/** Requests that wait for their answers, by sequence id. */
export class PendingRequests {
  private readonly requests = new Map<number, PendingRequest>();
  private sid = 0;

  get size(): number {
    return this.requests.size;
  }

  /** The next free one from 1 to 254, then 1 again; 0 when all are taken. */
  nextId(): number {
    if (this.size >= LastId) return 0;
    do this.sid = (this.sid % LastId) + 1;
    while (this.requests.has(this.sid));
    return this.sid;
  }

  add(sid: number, request: PendingRequest): void {
    this.requests.set(sid, request);
  }

  get(sid: number): PendingRequest | undefined {
    return this.requests.get(sid);
  }

  find(module: number, cmd: number): PendingRequest | undefined {
    return [...this.requests.values()].find(request => request.module === module && request.cmd === cmd);
  }

  remove(sid: number): void {
    this.requests.delete(sid);
  }

  clear(): void {
    this.requests.clear();
  }

  /** From the last to the first. Those that go meanwhile are left out. */
  *latestFirst(): Generator<[sid: number, request: PendingRequest]> {
    for (const entry of [...this.requests].reverse()) if (this.requests.get(entry[0]) === entry[1]) yield entry;
  }
}
