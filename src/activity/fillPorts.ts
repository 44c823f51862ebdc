import { jumpPort } from '../core/open/JumpMgr';
import { EATYE } from '../data/EATYE';
import { platformPort } from '../platform/platformPort';
import { dialogPort } from '../ui/common/dialog/dialogPort';
import { ActModule } from './ActModule';

// What others need of the activities.

jumpPort.openAct = id => ActModule.Ins.openAct(id);
platformPort.reportTaskProgress = progress => ActModule.Ins.reportTaskProgress(progress);
dialogPort.hasAdFreeCard = () => ActModule.Ins.isOpen(EATYE.Act9);
