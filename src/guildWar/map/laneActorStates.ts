import { LaneActionKind, LaneStatus, StartDelay } from '../GuildWarConst';
import type { LaneFlyActor } from './LaneFlyActor';
import { flyTargets, lanePath } from './lanePaths';

export const STAND = 'daiji';
export const RUN = 'paobu';
const FIGHT = 'gongji';

const OFF_MAP = { x: 9999, y: 9999 };

export const pathOf = ({ vo }: LaneFlyActor) => lanePath(vo.route, vo.team);

const leave: Readonly<Record<LaneActionKind, (actor: LaneFlyActor, done: () => void) => void>> = {
  [LaneActionKind.None]() {},
  [LaneActionKind.FlyAway](actor, done) {
    actor.playAction(STAND);
    actor.flyTo(flyTargets[actor.vo.team], done);
  },
  [LaneActionKind.Advance](actor, done) {
    actor.playAction(RUN);
    actor.moveTo(pathOf(actor).slice(2), done);
  },
};

/** What a soldier does, by the state of its lane. */
export const laneActorStates: Readonly<Record<LaneStatus, (actor: LaneFlyActor) => void>> = {
  [LaneStatus.Waiting]: actor => actor.standAt(OFF_MAP, STAND),

  /** The banner is still over the field. */
  [LaneStatus.Start](actor) {
    const [start, meeting] = pathOf(actor);
    actor.wait(StartDelay, () => {
      actor.standAt(start, RUN);
      actor.moveTo([meeting], () => actor.changeState(LaneStatus.Fighting));
    });
  },

  [LaneStatus.Fighting]: actor => actor.standAt(pathOf(actor)[1], FIGHT),

  [LaneStatus.Settled]: actor => leave[actor.vo.action](actor, () => actor.changeState(LaneStatus.Over)),

  [LaneStatus.Over](actor) {
    actor.standAt(actor.vo.isWin ? pathOf(actor)[3] : flyTargets[actor.vo.team], STAND);
  },
};
