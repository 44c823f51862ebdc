import { HeroModule } from '../HeroModule';
import { StarExpRewardTable } from './StarExpRewardTable';

/** Behind the last reward the points go on counting, towards nothing. */
const BEHIND_LAST = 10;

/** The reward that the player collects points for now. */
export function nextStarReward() {
  const { starExp, handbookInfo } = HeroModule.Ins;
  const last = Math.max(0, ...(handbookInfo?.claimedStarRewards ?? []));
  const next = StarExpRewardTable.store.find(({ id }) => id > last);
  return {
    /** In `StarExpRewardTable`. */
    id: next?.id ?? last,
    /** Since the reward before, and how many it takes from there. */
    points: starExp - last,
    need: next ? next.id - last : BEHIND_LAST,
    isReached: next !== undefined && starExp >= next.id,
  };
}
