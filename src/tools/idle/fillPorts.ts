import { mainPort } from '../../boot/login/mainPort';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { UIMgr } from '../../ui/view/UIMgr';
import { IdleWatcherView } from './IdleWatcherView';

// The testers' tools open there too.
const { openTools } = mainPort;
mainPort.openTools = () => {
  openTools();
  UIMgr.Ins.open(IdleWatcherView, ViewLayerType.Top);
};
