export interface BenchRow {
  name: string;
  value: number;
  unit: string;
  /** The same work done by the peer, in the same unit. */
  peer?: number;
  /** What we promise, in words. */
  limit: string;
  ok: boolean;
}

const Rounds = 8;
const RoundTime = 60;

/** Calls a second of each function, in its best round. They take turns, so that a busy moment hits them all. */
export function callsPerSecond(...runs: (() => unknown)[]): number[] {
  const best = runs.map(() => 0);
  for (let round = 0; round < Rounds; round++) {
    runs.forEach((run, i) => {
      const start = performance.now();
      let calls = 0;
      let time = 0;
      while (time < RoundTime) {
        for (let n = 0; n < 20; n++) run();
        calls += 20;
        time = performance.now() - start;
      }
      best[i] = Math.max(best[i]!, (calls / time) * 1000);
    });
  }
  return best;
}
