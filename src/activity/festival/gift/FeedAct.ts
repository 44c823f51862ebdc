import { listOf } from '../../../core/base/readJson';
import { EATYE } from '../../../data/EATYE';
import { EntityType } from '../../../data/EntityType';
import { RedDotKey } from '../../../data/RedDotKey';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { ActHandler, type ActHooks } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { type FeedConfig, type FeedData, nextGoal } from './feeding';

/** There is something to eat, or to claim for it. */
@ActDecorator(EATYE.Act18)
export class FeedAct extends ActHandler {
  override viewName = 'ActFeedPopup';
  override readonly dotFollows = 'items';
  override festivals = {
    [EATYE.Act18]: RedDotKey.MidAutumnFest,
    [EATYE.Act1018]: RedDotKey.LanternFest,
    [EATYE.Act3018]: RedDotKey.DragonBoatFest,
  };
  override hooks: ActHooks<FeedData> = {
    redDotCheck(id) {
      const config = ActModule.Ins.getInfo<FeedConfig>(id)?.config;
      const data = ActModule.Ins.getData<FeedData>(id);
      if (!config || !data) return false;
      const [, need = Number.POSITIVE_INFINITY] = nextGoal(config, data) ?? [];
      const isHeld = ([code]: readonly [number]) => EntityFactory.Ins.createByType(EntityType.Item, code)?.hasNum;
      return (data.points ?? 0) >= need || listOf(config[0]).some(isHeld);
    },
  };
}

@ActDecorator(EATYE.Act1018)
export class LanternFeedAct extends FeedAct {
  override viewName = 'ActFeedPopupSkin';
}

@ActDecorator(EATYE.Act3018)
export class DragonBoatFeedAct extends FeedAct {
  override viewName = 'ActFeedSkinPopup';
}
