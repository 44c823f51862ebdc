import { LaneStatus, StartDelay } from '../GuildWarConst';
import { LaneFlyActor } from '../map/LaneFlyActor';
import { pathOf, RUN, STAND } from '../map/laneActorStates';

/** Seconds for which a winner rests before going on. */
const REST = 0.2;

/** Stands before its castle until the battle has been called out, and rests after a victory. */
export class TowerSoldier extends LaneFlyActor {
  protected override readonly speed = 130;

  protected override enter(status: LaneStatus): void {
    const [start, meeting, ...beyond] = pathOf(this);
    if (status === LaneStatus.Start) {
      this.standAt(start, STAND);
      this.wait(StartDelay, () => this.run([meeting], LaneStatus.Fighting));
    } else if (status === LaneStatus.Settled && this.vo.isWin) {
      this.standAt(meeting, STAND);
      this.wait(REST, () => this.run(beyond, LaneStatus.Over));
    } else super.enter(status);
  }

  private run(way: Parameters<LaneFlyActor['moveTo']>[0], then: LaneStatus): void {
    this.playAction(RUN);
    this.moveTo(way, () => this.changeState(then));
  }
}
