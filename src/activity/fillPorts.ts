import { jumpPort } from '../core/open/JumpMgr';
import { toast } from '../core/open/toast';
import { EATYE } from '../data/EATYE';
import { platformPort } from '../platform/platformPort';
import { dialogPort } from '../ui/common/dialog/dialogPort';
import { ActModule } from './ActModule';

// What others need of the activities.

jumpPort.openAct = id => {
  if (ActModule.Ins.isOpen(id)) ActModule.Ins.openAct(id);
  else toast.show('活动暂未开启');
};
platformPort.reportTaskProgress = progress => ActModule.Ins.reportTaskProgress(progress);
dialogPort.hasAdFreeCard = () => ActModule.Ins.isOpen(EATYE.Act9);
