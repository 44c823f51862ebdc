import { GoodsState } from '../../../data/GoodsState';
import type { MyTeamInfo } from '../../../social/team/TeamUpMsg';
import type { TeamFloor } from '../../../social/team/teamFloors';

export interface TeamChallengeData {
  /** By the player, with whatever team. */
  floorsDone?: number;
}

/** What the player can claim for it. */
export function floorState([floor]: TeamFloor, info?: Pick<MyTeamInfo, 'floor' | 'claimed'>): GoodsState {
  if (info?.claimed?.includes(floor)) return GoodsState.RECEIVED;
  return floor <= (info?.floor ?? 0) ? GoodsState.CANGET : GoodsState.UNFINISHED;
}

/** The highest floor that the player's team has cleared; who is in none sees their own. */
export const floorReached = ({ entry, floor = 0 }: Partial<MyTeamInfo> = {}): number =>
  entry?.team ? entry.floor : floor;
