import type { StageInfo } from '../RiskMsg';
import { AdvSectionTable } from './AdvSectionTable';

/** Stages that give something for passing them, in their order. */
export const rewardStages = (): number[] =>
  AdvSectionTable.store
    .getValues()
    .toArray()
    .flatMap(({ id, rewards }) => (rewards ? id : []))
    .sort((a, b) => a - b);

/** The first one that the player has passed and not claimed yet. */
export const claimableStage = (info: StageInfo | undefined): number | undefined =>
  rewardStages().find(stage => stage <= (info?.record ?? 0) && !info?.claimed?.includes(stage));

/** The first one that the player has still to pass. */
export const nextRewardStage = (info: StageInfo | undefined): number | undefined =>
  rewardStages().find(stage => stage > (info?.record ?? 0));
