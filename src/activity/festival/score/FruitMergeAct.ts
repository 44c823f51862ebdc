import { EATYE } from '../../../data/EATYE';
import { ActHandler } from '../../ActHandler';
import { ActDecorator } from '../../ActRegistry';

@ActDecorator(EATYE.Act2017)
export class FruitMergeAct extends ActHandler {
  override viewName = 'ActFruitMergeView';
  override baseId = EATYE.Act17;
}
