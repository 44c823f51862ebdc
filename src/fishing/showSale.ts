import { ViewLayerType } from '../core/enums/ViewLayerType';
import { RewardParser } from '../net/entity/RewardParser';
import type { SReward } from '../net/records/SReward';
import { UIMgr } from '../ui/view/UIMgr';
import type { SpiritRow } from './fishingTables';

/** Credits what a spirit of the bag was sold for, and shows it beside its usual price. */
export function showSale(reward: SReward | undefined, prices: SpiritRow['price'] = []): void {
  const rewards = RewardParser.Ins.entitiesIn(reward);
  RewardParser.Ins.apply(reward, undefined, false);
  if (!rewards?.length) return;
  const rates = rewards.entites.toArray().map(({ num }, i) => (prices[i] ? num / prices[i][2] : 1));
  UIMgr.Ins.open('RewardPopup', ViewLayerType.Window, { rewards, rates });
}
