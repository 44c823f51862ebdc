import type { PacketPart } from './frames';

export interface PendingRequest {
  readonly module: number;
  readonly cmd: number;
  readonly message?: object;
  /** What the caller wants back with the answer. */
  readonly args: unknown[];
  /** As it was sent. */
  readonly body?: Uint8Array;
  /** It changes what the player has. Without its answer, the game no longer knows what that is. */
  readonly isDeed: boolean;
  /** On the timers' clock. */
  readonly sentAt: number;
  /** How often the player's data had come by then. */
  readonly loads: number;
  /** What has come so far of an answer in several parts. */
  readonly parts: PacketPart[];
}

const LastId = 254;

/** Requests that wait for their answers, by sequence id. */
export class PendingRequests {
  private readonly requests = new Map<number, PendingRequest>();
  /** Nobody waits for them any more, and still their answers may come. */
  private readonly late = new Map<number, PendingRequest>();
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
    this.late.delete(sid);
    this.requests.set(sid, request);
  }

  /** Also one whose time is over, until another one gets its number. */
  get(sid: number): PendingRequest | undefined {
    return this.requests.get(sid) ?? this.late.get(sid);
  }

  isLate(sid: number): boolean {
    return this.late.has(sid);
  }

  find(isMeant: (request: PendingRequest) => boolean): PendingRequest | undefined {
    return [...this.requests.values()].find(isMeant);
  }

  /** Its time is over. */
  expire(sid: number): void {
    this.late.set(sid, this.requests.get(sid)!);
    this.requests.delete(sid);
  }

  remove(sid: number): void {
    this.requests.delete(sid);
    this.late.delete(sid);
  }

  clear(): void {
    this.requests.clear();
    this.late.clear();
  }

  /** From the last to the first. Those that go meanwhile are left out. */
  *latestFirst(): Generator<[sid: number, request: PendingRequest]> {
    for (const entry of [...this.requests].reverse()) if (this.requests.get(entry[0]) === entry[1]) yield entry;
  }
}
