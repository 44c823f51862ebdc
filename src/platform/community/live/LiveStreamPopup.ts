import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { activityDotKey } from '../../../data/RedDotKey';
import { Switch } from '../../../data/SwitchKey';
import { isOn } from '../communitySwitches';
import { type SideTab, SideTabsPopup } from '../SideTabsPopup';
import { LiveStreamModule } from './LiveStreamModule';

const reserve: SideTab = { index: 2, text: '预\n约', view: 'LiveReserveView' };

/** Streams of the game. No button leads here: it is opened by its name. */
@RegisterClass('LiveStreamPopup')
export class LiveStreamPopup extends SideTabsPopup {
  protected listTabs(): SideTab[] {
    const own: SideTab[] = [
      { index: 0, text: '开\n播', view: 'LiveBroadcastView' },
      { index: 1, text: '任\n务', view: 'LiveTaskView', notice: activityDotKey(EATYE.Act339) },
    ];
    const isOnlyReserve = isOn(Switch.LiveReserveOnly);
    // Without an announced stream the page says so.
    const hasReserve = isOnlyReserve || LiveStreamModule.Ins.roomId !== '';
    return [...(isOnlyReserve ? [] : own), ...(hasReserve ? [reserve] : [])];
  }
}
