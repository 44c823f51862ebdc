import { RegisterClass } from '../../core/base/RegisterClass';
import { CommunityWindow } from './CommunityWindow';
import { tabs } from './communityTabs';
import type { SideTab } from './SideTabsPopup';

/** The players' circle at the host, and what it gives. */
@RegisterClass('GameCirclePopup')
export class GameCirclePopup extends CommunityWindow {
  protected listTabs(): SideTab[] {
    return [tabs.circle, tabs.signInAndTasks];
  }
}
