/*
 * Links Act3017 to the view registered as 'ActShootView', with Act17 as its baseId.
 */
import { EATYE } from '../../../data/EATYE';
import { ActHandler } from '../../ActHandler';
import { ActDecorator } from '../../ActRegistry';

@ActDecorator(EATYE.Act3017)
export class ShootAct extends ActHandler {
  override viewName = 'ActShootView';
  override baseId = EATYE.Act17;
}
