import { RiskModule } from '../../../adventure/RiskModule';
import { RiskModuleEventType } from '../../../adventure/RiskModuleEventType';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { ActHandler, type ActHooks } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { type ClaimPackConfig, type ClaimPackData, daysOf, isPackUsedUp, packDayState } from './claimPack';

/** `autoOpen.ts` offers it each day, and the home screen has its button until all is claimed. */
@ActDecorator(EATYE.Act345)
export class ClaimPackAct extends ActHandler {
  override viewName = 'ActDailyClaimPackPopup';
  override hooks: ActHooks<ClaimPackData> = {
    isOpen(id) {
      const data = ActModule.Ins.getData<ClaimPackData>(id);
      return data !== undefined && !isPackUsedUp(data);
    },
    redDotCheck(id) {
      const data = ActModule.Ins.getData<ClaimPackData>(id) ?? {};
      const now = TimeMgr.Ins.serverTime();
      const days = daysOf(ActModule.Ins.getInfo<ClaimPackConfig>(id)?.config);
      return days.some(([day]) => packDayState(day, now, data) === GoodsState.CANGET);
    },
    afterUpdate: () => RiskModule.Ins.emit(RiskModuleEventType.ActDataReady),
  };
}
