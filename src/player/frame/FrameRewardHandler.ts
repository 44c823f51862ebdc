import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityType } from '../../data/EntityType';
import { EntityHolder } from '../../net/entity/EntityHolder';
import { EntityValue } from '../../net/entity/EntityValue';
import { RewardDecorator } from '../../net/entity/RewardParser';
import type { HeadFrame } from '../../net/records/Summoner';
import { HeadFrameModule } from './HeadFrameModule';

/** Nobody pays with frames. */
@RewardDecorator(EntityType.HeadFrame)
@RegisterClass('FrameRewardHandler')
export class FrameRewardHandler extends EntityHolder<HeadFrame> {
  override parseReward(frame: HeadFrame): EntityValue | undefined {
    if (!frame.frameId) return undefined;
    this.rewardEntry = frame;
    return (this.entity = new EntityValue(EntityType.HeadFrame, frame.frameId, 1));
  }

  override applyAll(): void {
    if (this.rewardEntry) HeadFrameModule.Ins.addFrame(this.rewardEntry);
  }
}
