import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { FeatureId } from '../../data/FeatureId';
import { UIMgr } from '../../ui/view/UIMgr';
import { HighPVPStageType } from './championshipClock';
import { HighPVPModule } from './HighPVPModule';

/** The player's teams for the championship. Only where several fight can one be hidden. */
export function editLineup(): void {
  const stage = HighPVPModule.Ins.currentStage();
  UIMgr.Ins.open('TeamEditView', ViewLayerType.Window, {
    funcId: FeatureId.HighPVP,
    notShowUseInfo: true,
    hideEntryToggle: stage !== undefined && stage < HighPVPStageType.Top8,
  });
}
