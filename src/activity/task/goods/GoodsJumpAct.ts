import { EATYE } from '../../../data/EATYE';
import { ActHandler } from '../../ActHandler';
import { ActDecorator } from '../../ActRegistry';

@ActDecorator(EATYE.Act111)
export class GoodsJumpAct extends ActHandler {
  override viewName = 'ActGoodsJumpView';
}
