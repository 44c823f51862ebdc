import type { Thing } from '../../../bag/item/ItemTable';
import type { ScoreBox, ScoreBoxConfig } from './scoreBoxes';

/** What players do: the world counts it by these numbers. */
const chains = [
  [113, '战胜敌人', '波', [5, 30, 100]],
  [112, '领取挂机收益', '次', [1, 5, 15]],
  [115, '使用道具', '个', [5, 20, 60]],
  [119, '提升灵将', '次', [5, 20, 50]],
  [120, '召唤灵将', '次', [1, 10, 30]],
] as const;

const points = [20, 30, 50];
const scores = [20, 60, 120, 200, 300, 400];

/** What the world offers and the preview shows. */
export const sampleScoreBoxes: ScoreBoxConfig = [
  chains.flatMap(([kind, what, unit, goals]) =>
    goals.map((goal, i) => [10 * kind + i, kind, [goal], `${what}${goal}${unit}`, points[i]!] as const),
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
