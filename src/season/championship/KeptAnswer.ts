import { TimeMgr } from '../../core/time/TimeMgr';
import { stageAt } from './championshipClock';

/** What the server has said, until it may have changed: after so many seconds, or else with the next stage. */
export class KeptAnswer<Answer> {
  private readonly dt = TimeMgr.Ins.serverTime();

  constructor(
    readonly answer: Answer,
    private readonly seconds?: number,
  ) {}

  get isFresh(): boolean {
    const now = TimeMgr.Ins.serverTime();
    return this.seconds === undefined ? stageAt(this.dt) === stageAt(now) : now - this.dt <= this.seconds;
  }
}
