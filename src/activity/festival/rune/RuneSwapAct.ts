import { EATYE } from '../../../data/EATYE';
import { RedDotKey } from '../../../data/RedDotKey';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { CostListData } from '../../../ui/common/cost/CostList';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { topBarOf } from '../../topBar';
import { placePrice, type RunePlaceConfig, type RuneSwapConfig, runePrice } from './runeSwap';

/** Where the configuration doesn't say how many are needed. */
const USUAL_AMOUNT = 50;

const simplestPrice = (id: number) => {
  const config = ActModule.Ins.getInfo<RuneSwapConfig>(id)?.config;
  return config ? runePrice(config) : undefined;
};

/** There is enough for the simplest rune. */
@ActDecorator(EATYE.Act338)
export class RuneSwapAct extends ActHandler {
  override viewName = 'ActRuneSwapView';
  override readonly dotFollows = 'items';
  override festivals = { [EATYE.Act3338]: RedDotKey.DragonBoatGames };
  override hooks = {
    redDotCheck(id: number) {
      const price = simplestPrice(id);
      if (!price) return false;
      const [kind, code, num = USUAL_AMOUNT] = price;
      return EntityFactory.Ins.checkCost([[kind, code, num]]);
    },
  };

  override topBarData(): CostListData {
    return topBarOf(simplestPrice(this.code));
  }
}

@ActDecorator(EATYE.Act3338)
export class DragonBoatRuneSwapAct extends RuneSwapAct {
  override viewName = 'ActRuneSwapViewSkin';
}

@ActDecorator(EATYE.Act1338)
export class RunePlaceAct extends ActHandler {
  override viewName = 'ActRunePlaceView';
  override readonly dotFollows = 'items';
  override hooks = {
    redDotCheck(id: number) {
      const config = ActModule.Ins.getInfo<RunePlaceConfig>(id)?.config;
      const costs = config && placePrice(config);
      return costs ? EntityFactory.Ins.checkCost(costs) : false;
    },
  };
}
