import { ActHandler } from '../../activity/ActHandler';
import { ActDecorator } from '../../activity/ActRegistry';
import { EATYE } from '../../data/EATYE';

@ActDecorator(EATYE.Act1071)
export class TowerAct extends ActHandler {
  override viewName = 'ActTowerGameView';
  override baseId = EATYE.Act71;
}
