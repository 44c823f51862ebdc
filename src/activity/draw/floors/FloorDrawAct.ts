import { EATYE } from '../../../data/EATYE';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { CostListData } from '../../../ui/common/cost/CostList';
import { ActHandler, type ActHooks } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { topBarOf } from '../../topBar';
import type { FloorConfig } from './floorDraw';

const configOf = (id: number) => ActModule.Ins.getInfo<FloorConfig>(id)?.config;

/** There is something to open cells with, or something to take in the shop. */
@ActDecorator(EATYE.Act340)
export class FloorDrawAct extends ActHandler {
  override viewName = 'ActFloorDrawView';
  override readonly dotFollows = 'items';
  override hooks: ActHooks = {
    redDotCheck(id) {
      const [, , , , , , [cost] = [], , shopId] = configOf(id) ?? [];
      const owned = (cost && EntityFactory.Ins.createByType(cost[0], cost[1])?.hasNum) ?? 0;
      return owned > 0 || (shopId ? ActModule.Ins.hasDot(shopId) : false);
    },
  };

  override topBarData(): CostListData {
    return topBarOf(configOf(this.code)?.[6][0]);
  }
}

@ActDecorator(EATYE.Act1340)
export class LanternFloorAct extends FloorDrawAct {
  override viewName = 'ActFloorDrawLanternView';
}

@ActDecorator(EATYE.Act2340)
export class EggFloorAct extends FloorDrawAct {
  override viewName = 'ActFloorDrawEggView';
}

@ActDecorator(EATYE.Act3340)
export class BookFloorAct extends FloorDrawAct {
  override viewName = 'ActFloorDrawBookView';
}
