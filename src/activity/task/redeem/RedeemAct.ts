import { EATYE } from '../../../data/EATYE';
import { ActHandler } from '../../ActHandler';
import { ActDecorator } from '../../ActRegistry';

@ActDecorator(EATYE.Redeem)
export class RedeemAct extends ActHandler {
  override viewName = 'RedeemCodePopup';
}
