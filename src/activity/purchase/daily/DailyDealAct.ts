import { RiskModule } from '../../../adventure/RiskModule';
import { RiskModuleEventType } from '../../../adventure/RiskModuleEventType';
import { EATYE } from '../../../data/EATYE';
import { ActHandler } from '../../ActHandler';
import { ActDecorator } from '../../ActRegistry';

/** With the last deal its button on the home screen goes. */
@ActDecorator(EATYE.Act341)
export class DailyDealAct extends ActHandler {
  override viewName = 'ActDailyDealPopup';
  override hooks = { afterUpdate: () => RiskModule.Ins.emit(RiskModuleEventType.ActDataReady) };
}
