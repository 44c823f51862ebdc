import { EATYE } from '../../../data/EATYE';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { isCardDue } from './cardOf';

/** Cards that `ActWelfareCardView` sells, in this order. */
export const welfareCards: readonly number[] = [EATYE.Act92, EATYE.Act9, EATYE.Act1009];

@ActDecorator(EATYE.Act92)
export class WelfareCardAct extends ActHandler {
  override viewName = 'ActWelfareCardView';
  override hooks = { redDotCheck: () => [...welfareCards, EATYE.Act1092].some(isCardDue) };
}

const tellWelfareDot = () => ActModule.Ins.refreshDot(EATYE.Act92);

/** It has a page of its own, too. */
@ActDecorator(EATYE.Act9)
export class MonthCardAct extends ActHandler {
  override viewName = 'ActMonthCardView';
  override hooks = { redDotCheck: isCardDue, afterUpdate: tellWelfareDot };
}

/** These stand only on the page of the others. */
@ActDecorator(EATYE.Act1009)
@ActDecorator(EATYE.Act1092)
export class ExtraCardAct extends ActHandler {
  override hooks = { afterUpdate: tellWelfareDot };
}

/** Of the river. */
@ActDecorator(EATYE.Act1109)
export class DailyCardAct extends ActHandler {
  override viewName = 'ActDailyCardPopup';
  override hooks = { redDotCheck: isCardDue };
}

@ActDecorator(EATYE.Act2009)
export class PrivilegeCardAct extends ActHandler {
  override viewName = 'ActPrivilegeCardView';
  override hooks = { redDotCheck: isCardDue };
}
