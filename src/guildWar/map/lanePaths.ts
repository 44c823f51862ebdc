import type { PointLike } from '../../engine/math';
import { LaneType } from '../GuildWarConst';
import type { Team } from './PlacedVo';

type Path = readonly [start: PointLike, meeting: PointLike, enemyMeeting: PointLike, end: PointLike];

const at = (x: number, y: number): PointLike => ({ x, y });

/** From the castle on the left to the one on the right. */
const paths: Readonly<Record<LaneType, Path>> = {
  [LaneType.Top]: [at(-272, -120), at(-280, 240), at(-170, 255), at(109, 246)],
  [LaneType.Mid]: [at(-206, -169), at(-50, -35), at(35, 15), at(161, 158)],
  [LaneType.Bot]: [at(-161, -263), at(230, -275), at(290, -255), at(289, 113)],
};

/** From the team's own castle to the other one. */
export function lanePath(lane: LaneType, team: Team): Path {
  const [start, meeting, enemyMeeting, end] = paths[lane];
  return team ? [end, enemyMeeting, meeting, start] : paths[lane];
}

/** Beside the screen: where a team's soldiers land that are knocked off the field. */
export const flyTargets: Readonly<Record<Team, PointLike>> = [at(-500, -450), at(500, 450)];
