import { InputBlocker } from '../../engine/components/InputBlocker';
import { comp, node, ref } from '../../engine/prefab';
import { costList } from '../../ui/common/cost/costPrefabs';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { iconButton } from '../../ui/prefabs/buttons';
import { MUTED } from '../../ui/prefabs/colors';
import { windowGround } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { picture, plate } from '../../ui/prefabs/pictures';
import { tabBar, tabItem } from '../../ui/prefabs/tabs';
import { text } from '../../ui/prefabs/texts';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { HallMoreDotHint } from './HallMoreDotHint';
import { HallTabItem } from './HallTabItem';

const [TOP, FOOT] = [64, 140];
/** What the bars above and below leave for the activity. */
export const page = { top: TOP, bottom: FOOT };
const TAB = [114, 120] as const;
/** So far a red dot may stand out. */
const DOT = 8;
const tab = tabItem('hallTab', TAB, { fontSize: 24, iconSize: 72, type: HallTabItem });
const foot = { size: [720, FOOT] } as const;

export default node(
  'ActGroupView',
  { size: [720, 1280] },
  fill(),
  ...windowGround,
  text('emptyTip', '暂无活动', { fontSize: 26, color: MUTED }),
  node('body', { size: [720, 1280 - TOP - FOOT] }, fill({ left: 0, right: 0, ...page }), comp(SubViewHost)),
  node('banner', fill({ top: TOP + 196, right: 44 }), tabBar('subTabs', { anchor: [1, 0], tab: [140, 56] })),
  node('gp_top', { size: [720, TOP] }, plate('ui/common/panel'), fill({ top: 0 }), costList('topBar')),
  node(
    'foot',
    foot,
    plate('ui/common/panel'),
    fill({ bottom: 0 }),
    scrollList(
      'tabs',
      { at: [32, 4], size: [586, TAB[1] + DOT] },
      { type: 'horizontal', spacingX: 4, paddingTop: DOT, paddingRight: DOT },
      tab,
      {
        itemClassName: 'HallTabItem',
      },
    ),
    node(
      'moreHint',
      { at: [342, 0], size: [36, TAB[1]], opacity: 0 },
      comp(ScaleButton),
      comp(HallMoreDotHint, { list: ref('tabs', ScrollListView<HallTabItem>) }),
      node('moreArrow', { scale: 0.8 }, picture('ui/common/arrow_right')),
      node('moreDot', { at: [11, 18], scale: 0.56 }, picture('ui/common/red_dot')),
    ),
    node('blocker', { ...foot, active: false }, comp(InputBlocker)),
    iconButton('closeBtn', 'ui/common/btn_back', { at: [-310, 0] }),
    node('guard', { ...foot, active: false }, comp(InputBlocker)),
  ),
);
