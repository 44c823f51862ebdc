import type { Thing } from '../../../bag/item/ItemTable';
import { doingTitle } from '../sampleDoings';
import type { ScoreBox, ScoreBoxConfig } from './scoreBoxes';

const chains = [
  [113, [5, 30, 100]],
  [112, [1, 5, 15]],
  [115, [5, 20, 60]],
  [119, [5, 20, 50]],
  [120, [1, 10, 30]],
] as const;

const points = [20, 30, 50];
const scores = [20, 60, 120, 200, 300, 400];

/** What the world offers and the preview shows. */
export const sampleScoreBoxes: ScoreBoxConfig = [
  chains.flatMap(([kind, goals]) =>
    goals.map((goal, i) => [10 * kind + i, kind, [goal], doingTitle(kind, goal), points[i]!] as const),
  ),
  scores.map((score, i): ScoreBox => {
    const rewards: Thing[] = [
      [1, 1, score],
      [3, 30000002, 2 + i],
    ];
    const chest = i === scores.length - 1 ? 'chest_gold' : 'chest_blue';
    return [i, score, rewards, [`item/${chest}`, `item/emptied_${chest}`]];
  }),
  0,
  [[2, 9]],
];
