import { comp, node } from '../../engine/prefab';
import { button, iconButton } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { background, titleBar } from '../../ui/prefabs/frames';
import { fill, row } from '../../ui/prefabs/layouts';
import { tabBar } from '../../ui/prefabs/tabs';
import { outlined } from '../../ui/prefabs/texts';
import { SubViewHost } from '../../ui/view/SubViewHost';

/** The title with the tabs below it. */
const HEAD = 176;
/** The menu bar, and above it the buttons. */
const MENU = 126;
const FOOT = MENU + 92;

/** Each tab has what lies between the tabs and the buttons: 720 × 886, and more on long phones. */
export default node(
  'HighPVPMainView',
  { size: [720, 1280] },
  fill(),
  background('ui/bg/bg_night_heaven'),
  node(
    'top',
    { size: [720, 90] },
    fill({ top: 14 }),
    titleBar('决战九霄'),
    outlined('seasonLabel', '', { at: [-284, 0], fontSize: 32, color: GOLD }),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [310, 0] }),
  ),
  node('tabs', { size: [720, 64] }, fill({ top: 108 }), tabBar('tabbar', { tab: [114, 64], spacing: 4, fontSize: 24 })),
  node(
    'pages',
    { size: [720, 1280 - HEAD - FOOT] },
    fill({ left: 0, right: 0, top: HEAD, bottom: FOOT }),
    comp(SubViewHost),
  ),
  node(
    'bottom',
    { size: [720, 88] },
    fill({ bottom: MENU }),
    iconButton('closeBtn', 'ui/common/btn_back', { at: [-306, 0] }),
    node(
      'own',
      { at: [50, 0] },
      row(12),
      button('lineupBtn', '布阵', { size: [180, 72] }),
      button('betsBtn', '历史竞猜', { size: [180, 72], color: 'blue' }),
      button('matchesBtn', '历史战绩', { size: [180, 72], color: 'blue' }),
    ),
  ),
);
