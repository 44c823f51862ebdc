import { EATYE } from '../../../data/EATYE';
import { ActHandler } from '../../ActHandler';
import { ActDecorator } from '../../ActRegistry';
import { openQQGift } from '../../duties/qqGift';

/** Who starts the game by a link gets its gift as soon as the activity is known. */
@ActDecorator(EATYE.Act36)
export class QQGiftAct extends ActHandler {
  override viewName = 'ActQQGiftPopup';
  override hooks = { afterUpdate: openQQGift };
}
