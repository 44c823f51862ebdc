import { EntityType } from '../../../data/EntityType';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { ActHandler, type ActHooks } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { LEVEL_FLOOR_DRAW, type LevelFloorConfig } from './levelFloors';

/** There is something to draw with. */
@ActDecorator(LEVEL_FLOOR_DRAW)
export class LevelFloorAct extends ActHandler {
  override viewName = 'ActLevelFloorDrawView';
  override readonly dotFollows = 'items';
  override hooks: ActHooks = {
    redDotCheck(id) {
      const config = ActModule.Ins.getInfo<LevelFloorConfig>(id)?.config;
      return config ? EntityFactory.Ins.checkCost([[EntityType.Item, config.t_const.drawItem, 1]]) : false;
    },
  };
}
