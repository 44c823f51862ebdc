import { listOf } from '../../../core/base/readJson';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import type { CostListData } from '../../../ui/common/cost/CostList';
import { ActHandler, type ActHooks } from '../../ActHandler';
import { ActHelpTable } from '../../ActHelpTable';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { topBarOf } from '../../topBar';
import { goalState, type SnowmanConfig, type SnowmanData } from './snowmen';

/** A field's reward can be claimed, or there is something to get in the market. */
@ActDecorator(EATYE.Act249)
export class SnowmanAct extends ActHandler {
  override viewName = 'ActSnowmanMergeView';
  override readonly dotFollows = 'items';
  override hooks: ActHooks<SnowmanData> = {
    redDotCheck(id) {
      const market = ActHelpTable.get(id)?.linkAct;
      if (market && ActModule.Ins.hasDot(market)) return true;
      const config = ActModule.Ins.getInfo<SnowmanConfig>(id)?.config;
      const data = ActModule.Ins.getData<SnowmanData>(id);
      return data !== undefined && listOf(config?.[10]).some(field => goalState(field, data) === GoodsState.CANGET);
    },
  };

  override topBarData(): CostListData {
    return topBarOf(ActModule.Ins.getInfo<SnowmanConfig>(this.code)?.config?.[0][0]);
  }
}
