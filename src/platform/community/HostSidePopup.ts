import { RegisterClass } from '../../core/base/RegisterClass';
import { CommunityWindow } from './CommunityWindow';
import { tabs } from './communityTabs';
import type { SideTab } from './SideTabsPopup';

const all: readonly SideTab[] = [
  { index: 0, text: '首\n页', view: 'HostHomeView' },
  { ...tabs.circle, index: 1 },
  { ...tabs.signIn, index: 2 },
  { ...tabs.tasks, index: 3 },
  { ...tabs.desktop, index: 4 },
];

/** What a mini-game host offers its players. No button leads here: it is opened by its name. */
@RegisterClass('HostSidePopup')
export class HostSidePopup extends CommunityWindow {
  protected listTabs(): readonly SideTab[] {
    return all;
  }
}
