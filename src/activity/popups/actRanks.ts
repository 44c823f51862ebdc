/** A place in an activity, as the server tells it. */
export interface ActRank {
  playerBrief: { roleId: number; name: string; serverNo?: number; skinId?: number };
  /** From 1. */
  rankNo: number;
  /** The points, metres or the like. */
  key: number;
}

export interface ActRanks {
  ranks?: readonly ActRank[];
}
