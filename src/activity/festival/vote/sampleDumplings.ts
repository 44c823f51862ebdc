import type { DumplingVoteConfig } from './dumplingVote';

/** What the world offers and the preview shows. */
export const sampleDumplings: DumplingVoteConfig = {
  t_const: {
    voteItem: 30000612,
    sideARewards: [
      [1, 1, 20],
      [3, 30000002, 5],
      [3, 30000609, 1],
    ],
    sideBRewards: [
      [1, 2, 5000],
      [3, 30000007, 10],
      [3, 30000608, 1],
    ],
  },
};
