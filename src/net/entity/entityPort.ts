import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { port } from '../../engine/port';
import type { IconPlace, ItemEntity } from './ItemEntity';
import type { RewardBundle } from './RewardBundle';
import type { RewardEntityList } from './RewardEntityList';

/** What the window of obtained rewards opens with. */
export interface ObtainedRewards {
  rewards: RewardEntityList;
  /** Where they came from. The window credits them when it closes. */
  rewardBundle?: RewardBundle;
  tipText?: string;
  /** A second list under the first. */
  extraTitle?: string;
  extraRewards?: RewardEntityList;
}

/** What entities and rewards need of the layers above. */
export const entityPort = port({
  /** Of the player, and of the VIP level. */
  roleExp: (): number => 0,
  vipExp: (): number => 0,
  /** The player's own experience grows by a reward, perhaps into a new level. */
  gainRoleExp: (_amount: number): void => {},

  /** Everything about a thing, on request with the ways to get more of it. */
  showDetail: (_entity: ItemEntity, _withWays: boolean): void => {},
  /** A note beside its icon. */
  showTip: (_entity: ItemEntity, _icon?: IconPlace): void => {},

  showRewards: ({ rewardBundle }: ObtainedRewards, _layer = ViewLayerType.Window): void => rewardBundle?.apply(),
  /** Only to look at. */
  previewRewards: (_rewards: RewardEntityList): void => {},
  /** A line of text, for what is used at once. */
  showGain: (_entity: ItemEntity): void => {},
  /** Rewards have arrived: the window for a new level may open. */
  showLevelUp: (): void => {},
});
