import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityType } from '../../data/EntityType';
import { EntityHolder } from '../../net/entity/EntityHolder';
import { EntityValue } from '../../net/entity/EntityValue';
import { RewardDecorator } from '../../net/entity/RewardParser';
import type { Title } from '../../net/records/Summoner';
import { TitleModule } from './TitleModule';

/** Nobody pays with titles. */
@RewardDecorator(EntityType.Title)
@RegisterClass('TitleRewardHolder')
export class TitleRewardHolder extends EntityHolder<Title> {
  override parseReward(title: Title): EntityValue | undefined {
    if (!title.code || !title.uuid) return undefined;
    this.rewardEntry = title;
    return (this.entity = new EntityValue(EntityType.Title, title.code, 1));
  }

  override applyAll(): void {
    if (this.rewardEntry) TitleModule.Ins.addTitle(this.rewardEntry);
  }
}
