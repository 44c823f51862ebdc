import { EATYE } from '../../../data/EATYE';
import { ActHandler, type ActHooks } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import type { LotteryConfig } from './lottery';
import { ownsOne } from './ownsOne';

@ActDecorator(EATYE.Act15)
export class LotteryAct extends ActHandler {
  override viewName = 'LotteryActView';
  override readonly dotFollows = 'items';
  override hooks: ActHooks = {
    redDotCheck: id => ownsOne(ActModule.Ins.getInfo<LotteryConfig>(id)?.config?.[0][0]),
  };
}
