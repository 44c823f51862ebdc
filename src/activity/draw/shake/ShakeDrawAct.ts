import { EATYE } from '../../../data/EATYE';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { ActHandler, type ActHooks } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import type { ShakeConfig } from './shakeDraw';

/** There is something to wish with. */
@ActDecorator(EATYE.Act39)
export class ShakeDrawAct extends ActHandler {
  override viewName = 'ActShakeDrawView';
  override readonly dotFollows = 'items';
  override hooks: ActHooks = {
    redDotCheck(id) {
      const [[cost] = []] = ActModule.Ins.getInfo<ShakeConfig>(id)?.config ?? [];
      return cost ? EntityFactory.Ins.checkCost([[cost[0], cost[1], 1]]) : false;
    },
  };
}
