import { jumpPort } from '../core/open/JumpMgr';
import { platformPort } from '../platform/platformPort';
import { ActModule } from './ActModule';

// What others need of the activities.

jumpPort.openAct = id => ActModule.Ins.openAct(id);
platformPort.reportTaskProgress = progress => ActModule.Ins.reportTaskProgress(progress);
