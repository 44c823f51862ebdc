import { comp, node } from '../../engine/prefab';
import { iconButton, sideButton } from '../../ui/prefabs/buttons';
import { fill } from '../../ui/prefabs/layouts';
import { sprite } from '../../ui/prefabs/pictures';
import { tabBar } from '../../ui/prefabs/tabs';
import { outlined, text } from '../../ui/prefabs/texts';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { Backdrop } from '../../ui/widgets/Backdrop';

const TAB = [344, 96] as const;
const TABS = 112;

/** Each tab also has a countdown. */
const tabs = tabBar('tabBar', { tab: TAB, spacing: 8, fontSize: 30 });
const [tab] = tabs.children;
tab!.children.find(({ name }) => name === 'content')!.at = [0, 16];
tab!.children.push(text('countdown', '', { at: [0, -24], size: [TAB[0] - 20, 28], fontSize: 20 }));

const bounty = sideButton('bounty', '斗法悬赏', 'icon/arena');
bounty.children.push(outlined('bountyLevel', '', { at: [30, 0], fontSize: 22 }));

export default node(
  'DuelHallView',
  { size: [720, 1280] },
  fill(),
  node(
    'backdrop',
    { size: [720, 1280] },
    fill({ centerX: 0, centerY: 0 }),
    comp(Backdrop),
    sprite('scene', { size: [720, 1280] }),
  ),
  node('host', { size: [720, 1280 - TABS] }, fill({ left: 0, right: 0, top: TABS, bottom: 0 }), comp(SubViewHost)),
  node('tabArea', { size: [700, TABS] }, fill({ top: 8, centerX: 0 }), tabs),
  node('leave', { size: [88, 88] }, fill({ left: 14, bottom: 14 }), iconButton('closeBtn', 'ui/common/btn_back')),
  node('reward', { size: [88, 96] }, fill({ right: 14, bottom: 10 }), bounty),
);
