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
  protected override gained({ code, uuid }: Title): EntityValue | undefined {
    return code && uuid ? new EntityValue(EntityType.Title, code, 1) : undefined;
  }

  protected override add(title: Title): void {
    TitleModule.Ins.addTitle(title);
  }
}
