import { RegisterClass } from '../../core/base/RegisterClass';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Things } from '../../ui/common/item/ItemGrid';
import type { RewardStrip } from '../../ui/common/rank/RewardStrip';
import { BaseItem } from '../../ui/list/BaseItem';

export interface TierRow {
  text: string;
  rewards: Things;
  /** Where it is known. */
  state?: string;
}

@RegisterClass('ActScoreTierItem')
export class ActScoreTierItem extends BaseItem<TierRow> {
  @field rankLb!: Label;
  @field rewList!: RewardStrip;
  @field state!: Label;

  override onRefresh(): void {
    const { text, rewards, state = '' } = this.data;
    this.rankLb.string = text;
    this.rewList.things = rewards;
    this.state.string = state;
  }
}
