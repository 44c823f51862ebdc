import type { Thing } from '../../../bag/item/ItemTable';

export interface DumplingVoteConfig {
  t_const: {
    /** Each of these items is a vote. */
    voteItem: number;
    /** What a vote for the salty dumplings may bring. */
    sideARewards: readonly Thing[];
    /** The same for the sweet ones. */
    sideBRewards: readonly Thing[];
  };
}

export interface DumplingVoteData {
  sideAVotes?: number;
  sideBVotes?: number;
}

/** How an exchange names the sides. */
export enum DumplingSide {
  Sweet = 1,
  Salty = 2,
}

export interface DumplingVote {
  id: DumplingSide;
  num: number;
}

/** However far behind a side is, it keeps some room. */
const LEAST = 0.2;

export interface VoteShares {
  /** Of the left side, from 0 to 1. */
  share: number;
  /** The same as it is drawn. */
  fill: number;
}

/** Before the first vote both sides have half. */
export function sharesOf({ sideAVotes = 0, sideBVotes = 0 }: DumplingVoteData): VoteShares {
  const all = sideAVotes + sideBVotes;
  const share = all ? sideAVotes / all : 0.5;
  return { share, fill: Math.min(1 - LEAST, Math.max(LEAST, Math.round(10 * share) / 10)) };
}
