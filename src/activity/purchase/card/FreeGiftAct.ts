import { EATYE } from '../../../data/EATYE';
import { ActHandler } from '../../ActHandler';
import { ActDecorator } from '../../ActRegistry';
import { dueFreeGift } from './freeGiftRows';

@ActDecorator(EATYE.Act366)
export class FreeGiftAct extends ActHandler {
  override viewName = 'ActDailyFreeGiftView';
  override hooks = { redDotCheck: (id: number) => dueFreeGift(id) !== undefined };
}
