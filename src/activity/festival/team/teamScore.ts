import type { Thing } from '../../../bag/item/ItemTable';

/** A score of the whole team, and what reaching it brings. */
export type TeamGoal = readonly [
  id: number,
  score: number,
  rewards: readonly Thing[],
  pictures: readonly [closed: string, open: string],
];

export type TeamScoreConfig = readonly [goals: readonly TeamGoal[]];

/** What the world offers and the preview shows. */
export const sampleTeamScore: TeamScoreConfig = [
  [100, 250, 500, 800, 1200].map((score, i): TeamGoal => {
    const rewards: Thing[] = [
      [1, 1, score / 5],
      [3, 30000008, 5 + 5 * i],
    ];
    const chest = i === 4 ? 'chest_gold' : 'chest_blue';
    return [i + 1, score, rewards, [`item/${chest}`, `item/emptied_${chest}`]];
  }),
];
