import { mainPort } from '../boot/login/mainPort';
import { ViewLayerType } from '../core/enums/ViewLayerType';
import { UIMgr } from '../ui/view/UIMgr';
import { GmModule } from './GmModule';

// Others open something there too.
const { openTools } = mainPort;
mainPort.openTools = () => {
  openTools();
  if (GmModule.Ins.isGmOn) UIMgr.Ins.open('GmButtonView', ViewLayerType.GM);
};
