import { RiskModule } from '../../../adventure/RiskModule';
import { RiskModuleEventType } from '../../../adventure/RiskModuleEventType';
import { EATYE } from '../../../data/EATYE';
import type { ActHooks } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import type { ClaimPackData } from '../daily/claimPack';
import { livePacks, PackAct } from './PackAct';
import { chainPacksOf } from './singlePacks';

/** For those who have bought their first pack: its window leads here. */
@ActDecorator(EATYE.Act2)
export class ChainPackAct extends PackAct {
  override viewName = 'ActChainPackPopup';
  override packsOf = chainPacksOf;
  override hooks: ActHooks = {
    isOpen: id => Boolean(ActModule.Ins.getData<ClaimPackData>(EATYE.Act345)?.lDt) && livePacks(id).length > 0,
    afterUpdate: () => RiskModule.Ins.emit(RiskModuleEventType.ActDataReady),
  };
}
