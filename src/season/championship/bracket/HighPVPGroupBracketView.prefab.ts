import { comp, node, ref } from '../../../engine/prefab';
import { PageButtonsHelper } from '../../../ui/list/helpers/PageButtonsHelper';
import { PageSnapHelper } from '../../../ui/list/helpers/PageSnapHelper';
import { iconButton } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { fill } from '../../../ui/prefabs/layouts';
import { scrollList } from '../../../ui/prefabs/lists';
import { longTabBar } from '../../../ui/prefabs/tabs';
import { outlined } from '../../../ui/prefabs/texts';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { BracketBoard } from './BracketBoard';
import { bracketBoard } from './bracketPrefab';
import { groupRounds } from './bracketRounds';
import { HighPVPGroupBracketComp } from './HighPVPGroupBracketComp';

const PAGE = [720, 818] as const;

const pages = scrollList(
  'pages',
  { at: [0, -32], size: PAGE },
  { type: 'horizontal' },
  node(
    'page',
    { size: PAGE },
    comp(HighPVPGroupBracketComp, { board: ref('board', BracketBoard) }),
    node('middle', { at: [0, 14] }, bracketBoard('board', groupRounds, { scale: 0.85 })),
  ),
  { itemClassName: 'HighPVPGroupBracketComp' },
);
pages.components.push(
  comp(PageSnapHelper, { snapTime: 0.15 }),
  comp(PageButtonsHelper, {
    prevBtn: ref('preBtn', ScaleButton),
    nextBtn: ref('nextBtn', ScaleButton),
    tweenTime: 0.15,
  }),
);

export default node(
  'HighPVPGroupBracketView',
  { size: [720, 886] },
  fill(),
  node(
    'top',
    { size: [720, 64] },
    fill({ top: 2 }),
    longTabBar('tabBar', { width: 560, tab: [108, 60], iconSize: 22 }),
  ),
  pages,
  outlined('stageTitle', '', { at: [0, 350], size: [340, 44], fontSize: 30, color: GOLD }),
  iconButton('preBtn', 'ui/common/arrow_left', { at: [-320, -18], scale: 1.3 }),
  iconButton('nextBtn', 'ui/common/arrow_right', { at: [320, -18], scale: 1.3 }),
);
