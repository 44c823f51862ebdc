import type { BattleRecord } from '../../BattleRecord';
import type { BattleRound } from '../../BattleRound';

/** Seconds between two rounds that are made ready. */
const STEP = 0.5;
/** Seconds for which a round is awaited while nothing plays. The connection may have lost it. */
const LONGEST_WAIT = 10;

/** Hands on the rounds that the server sends, one after the other, as they come. */
export class ServerRounds {
  private index = 0;
  private toNext = 0;
  private waited = 0;
  isOver = false;

  constructor(
    private readonly recordOf: () => BattleRecord | undefined,
    private readonly onRound: (round: BattleRound) => void,
    /** All have come, or no more will. */
    private readonly onEnd: () => void,
  ) {}

  /** `isIdle`: what has come so far has been shown. */
  tick(dt: number, isIdle: boolean): void {
    if (this.isOver) return;
    this.toNext -= dt;
    if (this.toNext > 0) return;
    const step = STEP - this.toNext;
    this.toNext = STEP;
    const record = this.recordOf();
    const round = record?.rounds[this.index];
    if (!record) this.isOver = true;
    else if (round) {
      this.waited = 0;
      this.index++;
      this.onRound(round);
    } else if (isIdle) this.waited += step;
    if (record && (this.index >= record.totalRounds || this.waited > LONGEST_WAIT)) this.end();
  }

  private end(): void {
    this.isOver = true;
    this.onEnd();
  }
}
