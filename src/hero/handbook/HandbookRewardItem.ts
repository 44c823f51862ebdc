import { RegisterClass } from '../../core/base/RegisterClass';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { ItemGrid, Things } from '../../ui/common/item/ItemGrid';
import { BaseItem } from '../../ui/list/BaseItem';
import { NodeUtil } from '../../ui/widgets/NodeUtil';

export interface RewardStep {
  /** The points that it takes. */
  id: number;
  rewards?: Things;
  isClaimed: boolean;
  /** How much of the way from the step before is done, 0 to 1. */
  progress: number;
  /** What the player has, on the step that they are on. */
  starExp?: number;
}

/** Rewards that the player doesn't have yet. */
const FAINT = 150;

/** A reward for points in the handbook, beside its part of the way up. */
@RegisterClass('HandbookRewardItem')
export class HandbookRewardItem extends BaseItem<RewardStep> {
  @field track!: Node;
  @field trackFill!: Node;
  /** Where the player stands. */
  @field marker!: Node;
  @field markerLabel!: Label;
  @field idLabel!: Label;
  @field status!: Label;
  @field things!: ItemGrid;

  override onRefresh(): void {
    const { id, rewards, isClaimed, progress, starExp } = this.data;
    this.trackFill.height = this.track.height * progress;
    this.marker.active = starExp !== undefined;
    this.marker.y = this.trackFill.y + this.trackFill.height;
    this.markerLabel.string = String(starExp ?? '');
    this.idLabel.string = String(id);
    this.status.string = `${isClaimed ? '已' : '未'}获得奖励`;
    this.things.things = rewards;
    NodeUtil.setGrey(this.status.node, !isClaimed);
    this.things.node.opacity = isClaimed ? 255 : FAINT;
  }
}
