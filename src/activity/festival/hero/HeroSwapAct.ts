import type { Thing } from '../../../bag/item/ItemTable';
import { EATYE } from '../../../data/EATYE';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { CostListData } from '../../../ui/common/cost/CostList';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { topBarOf } from '../../topBar';
import type { HeroSwapConfig } from './heroSwap';

@ActDecorator(EATYE.Act419)
export class HeroSwapAct extends ActHandler {
  override viewName = 'ActHeroSwapView';
  override readonly dotFollows = 'items';
  override hooks = {
    redDotCheck(id: number) {
      const [cost] = pricesOf(id);
      return cost !== undefined && (EntityFactory.Ins.createByType(cost[0], cost[1])?.hasNum ?? 0) > 0;
    },
  };

  override topBarData(): CostListData {
    return topBarOf(...pricesOf(this.code));
  }
}

/** Of an exchange, and of taking it back. */
export function pricesOf(id: number): Thing[] {
  const { cost = [], spend = [] } = ActModule.Ins.getInfo<HeroSwapConfig>(id)?.config?.t_const ?? {};
  return [...cost.slice(0, 1), ...spend.slice(0, 1)];
}
