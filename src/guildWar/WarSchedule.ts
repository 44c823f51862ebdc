import { configOf } from '../core/tables/configOf';
import { TimeMgr } from '../core/time/TimeMgr';
import { GuildWarPhase } from './GuildWarConst';
import type { SPhase, SRound } from './GuildWarMsg';

const lastRound = configOf('GuildWarRounds', 0);

/** Seconds of the sign-up between two wars, as long as nobody knows when the next one begins. */
const CLOSED = 42_600;

type Period = { startDt: number; endDt: number };

const covers = ({ startDt, endDt }: Period, time: number) => startDt <= time && time < endDt;
const firstPhase = (round: SRound | undefined) => round?.sInfos?.[0];
const lastPhase = (round: SRound | undefined) => round?.sInfos?.at(-1);
const closedSince = (startDt: number): SPhase => ({
  status: GuildWarPhase.Close,
  startDt,
  endDt: startDt + CLOSED,
});

/** When the rounds of a war begin and end. */
export class WarSchedule {
  private readonly byNumber = new Map<number, SRound>();

  get rounds(): SRound[] {
    return [...this.byNumber.values()];
  }

  /** Those that are left out stay as they were. */
  set(rounds: readonly SRound[]): void {
    for (const round of rounds) {
      round.sInfos?.sort((a, b) => a.status - b.status);
      this.byNumber.set(round.round, round);
    }
  }

  clear(): void {
    this.byNumber.clear();
  }

  getRound(round: number): SRound | undefined {
    return this.byNumber.get(round);
  }

  startOf(round: number): number | undefined {
    return firstPhase(this.getRound(round))?.startDt;
  }

  /** After the last round the first one is to come. Nothing before it, and between two rounds. */
  get currentRound(): SRound | undefined {
    const now = TimeMgr.Ins.serverTime();
    const running = this.rounds.find(round =>
      covers({ startDt: firstPhase(round)?.startDt ?? now, endDt: lastPhase(round)?.endDt ?? now }, now),
    );
    if (running) return running;
    const end = lastPhase(this.getRound(lastRound()))?.endDt;
    return end !== undefined && now >= end ? { round: 1, sInfos: [closedSince(end)] } : undefined;
  }

  /** In the current round, or after it: `phaseAt(phase.endDt + 10)` is the next one. */
  phaseAt(time: number): SPhase | undefined {
    const { currentRound } = this;
    if (!currentRound) return undefined;
    const running = currentRound.sInfos?.find(phase => covers(phase, time));
    return running ?? firstPhase(this.getRound(currentRound.round + 1)) ?? closedSince(lastPhase(currentRound)!.endDt);
  }

  /** Of the current round, whether it has begun or not. */
  get battle(): SPhase | undefined {
    return this.currentRound?.sInfos?.find(({ status }) => status === GuildWarPhase.Battle);
  }
}
