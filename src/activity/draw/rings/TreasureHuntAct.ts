import { EATYE } from '../../../data/EATYE';
import { ActHandler, type ActHooks } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { ownsOne } from './ownsOne';
import { type HuntConfig, huntOf, type RingHuntConfig } from './treasureHunt';

@ActDecorator(EATYE.Act22)
export class TreasureHuntAct extends ActHandler {
  override viewName = 'ActTreasureHuntView';
  override readonly dotFollows = 'items';
  override hooks: ActHooks = {
    redDotCheck(id) {
      const config = ActModule.Ins.getInfo<HuntConfig | RingHuntConfig>(id)?.config;
      return config ? ownsOne(huntOf(config).cost) : false;
    },
  };
}

@ActDecorator(EATYE.Act367)
export class TreasureHuntRingAct extends TreasureHuntAct {
  override viewName = 'ActTreasureHuntRingView';
}
