import { EATYE } from '../../../data/EATYE';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { CostListData } from '../../../ui/common/cost/CostList';
import { ActHandler, type ActHooks } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { topBarOf } from '../../topBar';
import { type CardConfig, costsOf } from './cardFlip';

const pricesOf = (id: number) => {
  const config = ActModule.Ins.getInfo<CardConfig>(id)?.config;
  return config ? costsOf(config) : [];
};

/** There is enough to turn a card of either board. */
@ActDecorator(EATYE.Act353)
export class CardFlipAct extends ActHandler {
  override viewName = 'ActCardFlipView';
  override readonly dotFollows = 'items';
  override hooks: ActHooks = {
    redDotCheck: id => pricesOf(id).some(price => EntityFactory.Ins.checkCost([price])),
  };

  override topBarData(): CostListData {
    const prices = new Map(pricesOf(this.code).map(([kind, code]) => [code, kind]));
    return topBarOf(...[...prices].map(([code, kind]) => [kind, code] as const));
  }
}
