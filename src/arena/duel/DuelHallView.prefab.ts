import { passEntry } from '../../activity/view/passEntryPrefab';
import { EATYE } from '../../data/EATYE';
import { comp, node } from '../../engine/prefab';
import { iconButton } from '../../ui/prefabs/buttons';
import { landscape } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { timedTabBar } from '../../ui/prefabs/tabs';
import { SubViewHost } from '../../ui/view/SubViewHost';

const TABS = 112;

const bounty = passEntry('bounty', { act: EATYE.DuelBounty, caption: '斗法悬赏', icon: 'icon/arena' });

export default node(
  'DuelHallView',
  { size: [720, 1280] },
  fill(),
  landscape('scene'),
  node('host', { size: [720, 1280 - TABS] }, fill({ left: 0, right: 0, top: TABS, bottom: 0 }), comp(SubViewHost)),
  node(
    'tabArea',
    { size: [700, TABS] },
    fill({ top: 8, centerX: 0 }),
    timedTabBar('tabBar', { tab: [344, 96], spacing: 8, fontSize: 30 }),
  ),
  node('leave', { size: [88, 88] }, fill({ left: 14, bottom: 14 }), iconButton('closeBtn', 'ui/common/btn_back')),
  node('reward', { size: [88, 96] }, fill({ right: 14, bottom: 10 }), bounty),
);
