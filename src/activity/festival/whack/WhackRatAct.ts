import { listOf } from '../../../core/base/readJson';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { EATYE } from '../../../data/EATYE';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { UIMgr } from '../../../ui/view/UIMgr';
import { ActHandler, type ActHooks } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import type { WhackConfig, WhackData } from './whack';

const rulesOf = (id: number) => ActModule.Ins.getInfo<WhackConfig>(id)?.config?.t_const;

/** There is something to hit with, a pack on offer, or something to get in the market. A new pack shows itself. */
@ActDecorator(EATYE.Act362)
export class WhackRatAct extends ActHandler {
  override viewName = 'ActWhackRatView';
  override readonly dotFollows = 'items';
  override hooks: ActHooks<WhackData> = {
    redDotCheck(id) {
      const { cost, linkActId: market } = rulesOf(id) ?? {};
      if (market && ActModule.Ins.hasDot(market)) return true;
      const packs = listOf(ActModule.Ins.getData<WhackData>(id)?.giftMap);
      return cost !== undefined && (EntityFactory.Ins.checkCost(cost) || packs.length > 0);
    },
    afterUpdate(id, data, old) {
      if (!old || ActModule.Ins.reloading) return;
      const known = listOf(old.giftMap).map(([pack]) => pack);
      const [giftId] = listOf(data?.giftMap).find(([pack]) => !known.includes(pack)) ?? [];
      const args = { actCode: id, giftId, autoCloseSec: 10 };
      if (giftId) UIMgr.Ins.open('ActGiftPackPopup', ViewLayerType.Window, args);
    },
  };
}

@ActDecorator(3362)
export class WhackPenguinAct extends WhackRatAct {
  override viewName = 'ActWhackPenguinView';
}
