import { TimeMgr } from '../../core/time/TimeMgr';
import { dayPhase, HighPVPDayPhase, stageAt } from './championshipClock';

/** The stage, and whether its evening is being fought. */
const momentOf = (time: number) => [stageAt(time), dayPhase(time) === HighPVPDayPhase.Fighting].join();

/**
 * What the server has said, until it may have changed: after so many seconds, or else when the evening's matches begin
 * and with the next stage.
 */
export class KeptAnswer<Answer> {
  private readonly dt = TimeMgr.Ins.serverTime();

  constructor(
    readonly answer: Answer,
    private readonly seconds?: number,
  ) {}

  get isFresh(): boolean {
    const now = TimeMgr.Ins.serverTime();
    return this.seconds === undefined ? momentOf(this.dt) === momentOf(now) : now - this.dt <= this.seconds;
  }
}
