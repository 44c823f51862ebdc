import { RedDotKey } from '../../data/RedDotKey';
import type { SideTab } from './SideTabsPopup';

/** What a host's community may offer. The panels of its tasks belong to the activities. */
export const tabs = {
  circle: { index: 0, text: '游\n戏\n圈', view: 'GameCircleView' },
  link: { index: 1, text: '专\n题', view: 'CommunityLinkView' },
  account: { index: 2, text: '公\n众\n号', view: 'OfficialAccountView' },
  douyin: { index: 3, text: '抖\n音\n号', view: 'DouyinFollowView' },
  channel: { index: 4, text: '视\n频\n号', view: 'VideoChannelView' },
  signIn: { index: 5, text: '签\n到', view: 'SignInRewardView', notice: RedDotKey.CommunityTaskSpecial },
  tasks: { index: 6, text: '任\n务', view: 'CommunityTaskView', notice: RedDotKey.CommunityTasks },
  group: { index: 7, text: '玩\n家\n群', view: 'PlayerGroupView' },
  signInAndTasks: { index: 8, text: '福\n利', view: 'CommunitySignTaskView', notice: RedDotKey.CommunityTasks },
  desktop: { index: 9, text: '加\n桌\n面', view: 'DesktopRewardPopup' },
  poster: { index: 10, text: '海\n报', view: 'CommunityPosterView', notice: RedDotKey.LiveStreamDaily },
  sidebar: { index: 11, text: '侧\n边\n栏', view: 'SidebarRewardView' },
} satisfies Record<string, SideTab>;
