import { EATYE } from '../../../data/EATYE';
import { ActHandler } from '../../ActHandler';
import { ActDecorator } from '../../ActRegistry';

@ActDecorator(EATYE.Act19)
export class IntervalAct extends ActHandler {
  override viewName = 'ActIntervalPrivilegePopup';
}
