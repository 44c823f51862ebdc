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
  protected override gained({ frameId }: HeadFrame): EntityValue | undefined {
    return frameId ? new EntityValue(EntityType.HeadFrame, frameId, 1) : undefined;
  }

  protected override add(frame: HeadFrame): void {
    HeadFrameModule.Ins.addFrame(frame);
  }
}
