/*
 * Shows one achievement as a row: a refresh puts the description into the label and hands the
 * rewards to the strip, which turns them into icons and decides whether they can be dragged.
 */
import { RegisterClass } from '../../../core/base/RegisterClass';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import { BaseItem } from '../../list/BaseItem';
import type { RewardRow } from './RankBoardEntry';
import type { RewardStrip } from './RewardStrip';

/** What an achievement gives. */
@RegisterClass('RankRewardRowItem')
export class RankRewardRowItem extends BaseItem<RewardRow> {
  @field desc!: Label;
  @field rewards!: RewardStrip;

  override onRefresh(): void {
    this.desc.string = this.data.desc;
    this.rewards.things = this.data.rewards;
  }
}
