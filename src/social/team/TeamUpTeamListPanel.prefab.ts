import { comp, node, ref } from '../../engine/prefab';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { layoutList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { left, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { hallPage, ROW_WIDTH } from './hallPrefabs';
import { TeamUpHeadSlot } from './TeamUpHeadSlot';
import { TeamUpTeamItem } from './TeamUpTeamItem';

const HEAD = [72, 72] as const;
const LEFT = 20 - ROW_WIDTH / 2;

const slot = node(
  'slot',
  { size: HEAD },
  plate('ui/common/cell_empty'),
  comp(TeamUpHeadSlot, { head: ref('head', HeadIconComponent) }),
  headIcon('head', { scale: 0.68 }),
);

const team = node(
  'team',
  { size: [ROW_WIDTH, 190] },
  plate('ui/common/row'),
  comp(TeamUpTeamItem, {
    nameLb: ref('nameLb', GameLabel),
    fightLb: ref('fightLb', GameLabel),
    limitLb: ref('LimitLb', GameLabel),
    heads: ref('heads', LayoutListView<TeamUpHeadSlot>),
    addBtn: ref('addBtn', ColorBtn),
    refuseBtn: ref('refuseBtn', ColorBtn),
  }),
  text('nameLb', '', { ...left, at: [LEFT, 64], size: [250, 34], fontSize: 26, color: GOLD }),
  text('fightLb', '', { ...left, at: [LEFT, 28], size: [210, 28], fontSize: 22 }),
  text('LimitLb', '', { ...left, at: [LEFT + 216, 28], size: [180, 28], fontSize: 22 }),
  layoutList('heads', { at: [LEFT, -38], anchor: [0, 0.5] }, { type: 'horizontal', spacingX: 6 }, slot),
  button('addBtn', '申请', { at: [206, 34], size: [120, 58], fontSize: 24 }),
  button('refuseBtn', '忽略', { at: [206, -38], size: [120, 58], fontSize: 24, color: 'blue' }),
);

export default hallPage('TeamUpTeamListPanel', '', team, 'TeamUpTeamItem');
