import { EATYE } from '../../../data/EATYE';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { CostListData } from '../../../ui/common/cost/CostList';
import { ActHandler, type ActHooks } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { topBarOf } from '../../topBar';
import type { ExploreConfig } from './explore';

const costOf = (id: number) => ActModule.Ins.getInfo<ExploreConfig>(id)?.config?.t_const.cost[0];

/** There is something to explore with. */
@ActDecorator(EATYE.Act384)
export class ExploreDrawAct extends ActHandler {
  override viewName = 'ActExploreDrawView';
  override readonly dotFollows = 'items';
  override hooks: ActHooks = {
    redDotCheck(id) {
      const cost = costOf(id);
      return cost ? EntityFactory.Ins.checkCost([[cost[0], cost[1], 1]]) : false;
    },
  };

  override topBarData(): CostListData {
    return topBarOf(costOf(this.code));
  }
}
