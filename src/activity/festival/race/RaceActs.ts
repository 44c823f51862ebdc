import { EATYE } from '../../../data/EATYE';
import { EntityType } from '../../../data/EntityType';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { CostListData } from '../../../ui/common/cost/CostList';
import { ActHandler } from '../../ActHandler';
import { ActDecorator } from '../../ActRegistry';
import { topBarOf } from '../../topBar';
import { itemRaceCost, raceItem } from './raceItem';

/** The player has something that brings them on. */
@ActDecorator(EATYE.Act23)
export class EnergyRaceAct extends ActHandler {
  override viewName = 'ActEnergyRaceView';
  override readonly dotFollows = 'items';
  override hooks = {
    redDotCheck: (id: number) => (EntityFactory.Ins.createByType(EntityType.Item, this.itemOf(id))?.hasNum ?? 0) > 0,
  };

  protected itemOf(id: number): number {
    return raceItem(id);
  }

  override topBarData(): CostListData | undefined {
    const item = this.itemOf(this.code);
    return item ? topBarOf([EntityType.Item, item]) : undefined;
  }
}

@ActDecorator(EATYE.Act1023)
export class RoastChickenRaceAct extends EnergyRaceAct {
  override viewName = 'ActRoastChickenRaceView';
}

@ActDecorator(EATYE.Act368)
export class ItemRaceAct extends EnergyRaceAct {
  override viewName = 'ActItemRaceView';

  protected override itemOf(id: number): number {
    return itemRaceCost(id)?.[1] ?? 0;
  }
}
