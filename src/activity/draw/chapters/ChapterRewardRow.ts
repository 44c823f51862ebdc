import { RegisterClass } from '../../../core/base/RegisterClass';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import type { RewardStrip } from '../../../ui/common/rank/RewardStrip';
import { BaseItem } from '../../../ui/list/BaseItem';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import type { ChapterReward } from './chapters';

/** What the end of a chapter brings, or has brought. */
@RegisterClass('ChapterRewardRow')
export class ChapterRewardRow extends BaseItem<ChapterReward> {
  @field chapter!: Label;
  @field rewards!: RewardStrip;
  @field check!: Node;

  override onRefresh(): void {
    const { chapter, rewards, isDone } = this.data;
    this.chapter.string = `第${chapter}章`;
    this.rewards.things = rewards;
    this.check.active = isDone;
    NodeUtil.setMaterialSwitch(this.node, isDone);
  }
}
