/*
 * Tells the activity system when the bingo draw deserves a red dot and what its top bar shows.
 * Both answers come from the activity's config at the moment of asking; the dot also looks at the
 * draw and claim counts in the activity's data.
 */
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { CostListData } from '../../../ui/common/cost/CostList';
import { ActHandler, type ActHooks } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { topBarOf } from '../../topBar';
import { type BingoConfig, type BingoData, progressOf } from './bingoDraw';

const configOf = (id: number) => ActModule.Ins.getInfo<BingoConfig>(id)?.config;

/** There is something to draw with, or to claim for draws. */
@ActDecorator(EATYE.Act356)
export class CultivateDrawAct extends ActHandler {
  override viewName = 'ActCultivateDrawView';
  override readonly dotFollows = 'items';
  override hooks: ActHooks = {
    redDotCheck(id) {
      const config = configOf(id);
      if (!config) return false;
      // The prices of one draw and of ten: being able to pay either is enough.
      const canDraw = [config[6], config[7]].some(costs => EntityFactory.Ins.checkCost(costs));
      // Before any data has come, both counts are 0 and no goal can be claimed.
      const { goals } = progressOf(config, ActModule.Ins.getData<BingoData>(id) ?? {});
      return canDraw || goals.some(({ state }) => state === GoodsState.CANGET);
    },
  };

  override topBarData(): CostListData {
    return topBarOf(configOf(this.code)?.[6][0]);
  }
}
