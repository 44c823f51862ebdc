import { platformPort } from '../platform/platformPort';
import { loginDataPort } from '../ui/state/loginData';
import { mainStatePort } from '../ui/state/mainStatePort';
import { RiskModule } from './RiskModule';
import { RiskModuleEventType } from './RiskModuleEventType';

// What others need of the adventure.

mainStatePort.progress = () => ({ sender: RiskModule.Ins, type: RiskModuleEventType.StageChanged });
platformPort.stage = () => RiskModule.Ins.stageInfo?.stage;

loginDataPort.adventure = (info, offline) => {
  const { hangupInfo, stageInfo } = info ?? {};
  if (hangupInfo) RiskModule.Ins.updateInfo(hangupInfo);
  if (stageInfo) RiskModule.Ins.setStageInfo(stageInfo);
  if (offline) RiskModule.Ins.showOfflineResult(offline);
  RiskModule.Ins.emit(RiskModuleEventType.Inited);
};
