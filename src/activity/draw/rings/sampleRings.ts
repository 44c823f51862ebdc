import type { Thing } from '../../../bag/item/ItemTable';
import { EntityType } from '../../../data/EntityType';
import { drawItem } from '../drawItem';
import { prizes } from '../samplePrizes';
import type { LotteryConfig } from './lottery';
import { type TagDrawConfig, type TagDrawData, TagDrawGoalState, TagDrawItemType } from './tagDraw';
import type { HuntConfig, RingHuntConfig } from './treasureHunt';

/** Pays for the lottery. */
export const magnet: Thing = [EntityType.Item, 30000690, 1];

const grand: Thing = [3, 34200005, 1];
const ring = prizes.slice(0, 10);

export const sampleLottery: LotteryConfig = [[magnet], prizes.map((thing, i) => [i + 1, 0, [thing]])];

export const sampleHunt: HuntConfig = [
  [drawItem],
  [...ring.map((thing, i) => [101 + i, 0, [thing]] as const), [111, 0, [grand], 20]],
];

export const sampleRingHunt: RingHuntConfig = {
  rewardPool: ring.map((thing, i) => ({ index: i + 1, rewards: [thing] })),
  t_const: { cost: [drawItem] },
};

const { BigReward, Only, Limit, Common } = TagDrawItemType;
const kinds = [Common, Only, Common, Limit, Common, Common, Limit, Common, Only, Common];
const { Received, CanClaim, Undone } = TagDrawGoalState;

export const sampleTagDraw: TagDrawConfig = {
  t_const: { cost: [drawItem], ui: 2, stageCount: 2 },
  t_items: [
    { itemid: 1, kind: BigReward, reward: [grand] },
    ...ring.map((thing, i) => ({ itemid: i + 2, kind: kinds[i]!, reward: [thing] })),
  ],
  t_goals: [
    { cnt: 10, rewards: [[3, 30000001, 1]] },
    { cnt: 20, rewards: [[1, 1, 100]] },
    { cnt: 30, rewards: [[3, 30000022, 10]] },
    { cnt: 40, rewards: [[3, 30000001, 3]] },
    { cnt: 50, rewards: [[3, 34200004, 1]] },
    { cnt: 60, rewards: [grand] },
  ],
};

export const sampleTagDrawData: TagDrawData = {
  totalCount: 24,
  remain: 16,
  limitItems: [
    { item: 5, remain: 3 },
    { item: 8, remain: 0 },
  ],
  goalStates: sampleTagDraw.t_goals.map(({ cnt }) => ({
    cnt,
    state: cnt > 24 ? Undone : cnt > 10 ? CanClaim : Received,
  })),
};
