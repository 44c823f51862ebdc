/*
 * Decides whether the activity shows a red dot, from the cost of a throw and from the dot of the
 * linked market.
 */
import { EATYE } from '../../../data/EATYE';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { ActHandler, type ActHooks } from '../../ActHandler';
import { ActHelpTable } from '../../ActHelpTable';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import type { LapConfig } from './laps';

/** The player can throw, or there is something to take in the market. */
@ActDecorator(EATYE.Act343)
export class LapBoardAct extends ActHandler {
  override viewName = 'ActLapBoardView';
  override readonly dotFollows = 'items';
  override hooks: ActHooks = {
    redDotCheck(id) {
      // Without info the cost becomes an empty list. The length test below then answers no, so a
      // missing config doesn't pass for a free throw.
      const [, cost = []] = ActModule.Ins.getInfo<LapConfig>(id)?.config ?? [];
      const market = ActHelpTable.get(id)?.linkAct;
      const canThrow = cost.length > 0 && EntityFactory.Ins.checkCost(cost);
      return canThrow || (market ? ActModule.Ins.hasDot(market) : false);
    },
  };
}
