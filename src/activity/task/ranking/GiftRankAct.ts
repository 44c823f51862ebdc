import { EATYE } from '../../../data/EATYE';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import type { GiftRankConfig } from './giftRank';

@ActDecorator(EATYE.Act351)
export class GiftRankAct extends ActHandler {
  override viewName = 'ActGiftRankView';
  override readonly dotFollows = 'items';
  override hooks = { redDotCheck: (id: number) => giftsLeft(id) > 0 };
}

function giftsLeft(id: number): number {
  const [[[kind = 0, code = 0] = []] = []] = ActModule.Ins.getInfo<GiftRankConfig>(id)?.config ?? [];
  return EntityFactory.Ins.createByType(kind, code)?.hasNum ?? 0;
}
