import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityFactory } from './EntityFactory';
import { EntityParserList } from './EntityParserList';
import { entityPort } from './entityPort';
import type { RewardEntityList } from './RewardEntityList';

@RegisterClass('RewardBundle')
export class RewardBundle extends EntityParserList {
  get entityList(): RewardEntityList | undefined {
    return EntityFactory.Ins.createRewardList(this.values);
  }

  /** Credits everything. With `notify` a level that it brought is celebrated. */
  apply(notify = true): void {
    this.applyEach(parser => parser.applyAll());
    if (notify) entityPort.showLevelUp();
  }
}
