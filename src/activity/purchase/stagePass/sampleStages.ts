import type { Thing } from '../../../bag/item/ItemTable';
import { DAY } from '../../../core/time/calendar';
import type { AdventureReward, AdventureStage } from './adventurePass';
import type { HonorConfig } from './honorPass';
import type { HonorTaskConfig } from './honorTasks';
import type { RebateFloor, RebateStage } from './rebatePass';

// What the world offers and the preview shows.

/** In turn. */
const free: readonly Thing[] = [
  [1, 2, 8000],
  [3, 30000002, 5],
  [3, 30000008, 10],
];
const paid: readonly (readonly Thing[])[] = [
  [
    [1, 1, 100],
    [3, 30000002, 10],
  ],
  [
    [1, 1, 100],
    [3, 30000008, 20],
  ],
  [[3, 30000001, 3]],
];

const range = (length: number) => Array.from({ length }, (_, i) => i);

const floorsFrom = (first: number) =>
  range(10).map((i): RebateFloor => [first + i, 0, paid[i % 3]!, i % 5 === 4 ? 1 : 0]);

/** Ten floors each. */
export const sampleRebateStages: readonly RebateStage[] = [1, 2].map(stage => [
  stage,
  0,
  0,
  3,
  floorsFrom(10 * stage - 9),
  12,
]);

/** Each begins where the last one ends. */
export const sampleAdventureStages: readonly AdventureStage[] = range(4).map(() => [
  0,
  0,
  7 * DAY,
  388,
  0,
  128,
  [
    ['通关战令', 1],
    ['冒险通关指定关卡，即可领取免费奖励', 0],
    ['解锁战令后，可额外领取战令奖励，已通关的关卡同样有效', 0],
    ['未解锁的战令到期后，开启下一期', 0],
  ],
]);

export const sampleAdventureRows = (stage: number): AdventureReward[] =>
  range(10).map(i => [40 * (stage - 1) + 4 * (i + 1), [free[i % 3]!], paid[i % 3]!]);

export const sampleHonorConfig: HonorConfig = [0, 1068];
export const sampleHonorTasks: HonorTaskConfig = [[1, 2, 3, 4, 5]];
