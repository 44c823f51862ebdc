import { RiskModule } from '../../../adventure/RiskModule';
import { RiskModuleEventType } from '../../../adventure/RiskModuleEventType';
import { listOf } from '../../../core/base/readJson';
import { EATYE } from '../../../data/EATYE';
import type { ActHooks } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { PackAct, packHooks } from './PackAct';
import { type ValuePackData, valuePacksOf } from './singlePacks';

/** It offers itself each day until something is bought. */
@ActDecorator(EATYE.Act32)
export class ValuePackAct extends PackAct {
  override viewName = 'ActValuePackPopup';
  override packsOf = valuePacksOf;
  override hooks: ActHooks<ValuePackData> = {
    ...packHooks,
    afterUpdate(id) {
      if (id)
        ActModule.Ins.openOnce(id, () => !listOf(ActModule.Ins.getData<ValuePackData>(id)?.received).length && {});
      RiskModule.Ins.emit(RiskModuleEventType.ActDataReady);
    },
  };
}
