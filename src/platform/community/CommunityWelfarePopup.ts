import { RegisterClass } from '../../core/base/RegisterClass';
import { Switch } from '../../data/SwitchKey';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { CommunityWindow } from './CommunityWindow';
import { isOn, textOf, write } from './communitySwitches';
import { tabs } from './communityTabs';
import type { SideTab } from './SideTabsPopup';

/** Everything that the host's community offers to the players. The server's switches choose the tabs. */
@RegisterClass('CommunityWelfarePopup')
export class CommunityWelfarePopup extends CommunityWindow {
  private readonly title = this.c('title', GameLabel);

  override refresh(): void {
    const name = textOf(Switch.CommunityWelfare);
    if (!Number(name)) write(this.title, name); // 1 only turns a button of the main screen on
  }

  protected listTabs(): SideTab[] {
    const isJoined = isOn(Switch.CommunitySignTaskTab);
    const offered: readonly (readonly [SideTab, boolean])[] = [
      [tabs.poster, isOn(Switch.CommunityPosterTab)],
      [tabs.circle, isOn(Switch.GameCircleTab, true) && !isOn(Switch.GameCircleHidden)],
      [tabs.link, isOn(Switch.CommunityLinkImage)],
      [tabs.account, isOn(Switch.OfficialAccountTab, true)],
      [tabs.douyin, isOn(Switch.DouyinFollowImage)],
      [tabs.channel, isOn(Switch.VideoChannelTab, true)],
      [tabs.signIn, isOn(Switch.CommunitySignInTab, true) && !isJoined],
      [tabs.tasks, isOn(Switch.CommunityTaskTab, true) && !isJoined],
      [tabs.group, isOn(Switch.PlayerGroupTab)],
      [tabs.signInAndTasks, isJoined],
      [tabs.desktop, isOn(Switch.DesktopRewardTab)],
      [tabs.sidebar, isOn(Switch.SidebarTab)],
    ];
    return offered.filter(([, isOffered]) => isOffered).map(([tab]) => tab);
  }
}
