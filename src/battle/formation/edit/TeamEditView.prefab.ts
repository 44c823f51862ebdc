import { node } from '../../../engine/prefab';
import { classTabs } from '../../../ui/common/tab/classTabsPrefab';
import { button, iconButton } from '../../../ui/prefabs/buttons';
import { checkBox } from '../../../ui/prefabs/checkBox';
import { GOLD, MUTED, PALE } from '../../../ui/prefabs/colors';
import { titleBar } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { scrollList } from '../../../ui/prefabs/lists';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { tabBar } from '../../../ui/prefabs/tabs';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { teamBoard, teamHeroCell } from '../board/teamPrefabs';

/** The lower edge of the board, from the top of the screen. */
const BOARD = 660;

const teamTabs = tabBar('teamTabs', { at: [52, 0], tab: [124, 66], spacing: 60 });
teamTabs.children[0]!.children.push(
  node(
    'inUse',
    { at: [0, 42], size: [64, 30] },
    plate('ui/common/shade'),
    outlined('inUseText', '出战', { fontSize: 20, color: '#9dff6a' }),
  ),
);

const heroes = scrollList(
  'heroes',
  { size: [660, 360] },
  { type: 'grid', spacingX: 4, spacingY: 4, paddingTop: 8 },
  teamHeroCell(),
  { itemClassName: 'TeamPosItem' },
);
heroes.components.push(fill());

export default node(
  'TeamEditView',
  { size: [720, 1280] },
  fill(),
  node('floor', { size: [720, 1280], color: '#241712' }, fill(), plate('ui/common/white')),
  node(
    'field',
    { size: [720, 0] },
    fill({ top: 190 }),
    node('scenery', { scale: 1.2 }, picture('ui/bg/bg_spring_meadow')),
  ),
  node('head', { size: [420, 76] }, fill({ top: 12 }), titleBar('布阵')),
  node('boardPlace', { size: [720, 0] }, fill({ top: BOARD - 8 }), teamBoard('board', {}, { keepLocal: false })),
  node(
    'listBox',
    { size: [720, 500] },
    fill({ left: 0, right: 0, top: BOARD + 62, bottom: 0 }),
    plate('ui/common/window'),
    node('tabs', { size: [636, 84] }, fill({ top: 20 }), classTabs('classes')),
    node('listPlace', { size: [660, 360] }, fill({ top: 106, bottom: 112 }), heroes),
  ),
  node(
    'facts',
    { size: [720, 56] },
    fill({ top: BOARD + 4 }),
    node(
      'powerPlate',
      { size: [300, 56] },
      plate('ui/common/shade'),
      node('powerIcon', { at: [-112, 0], scale: 0.8 }, picture('ui/common/attr_attack')),
      outlined('power', '', { at: [-84, 0], size: [216, 46], ...left, fontSize: 36, color: GOLD }),
    ),
    checkBox('hidden', '隐藏布阵', { at: [-250, 0], color: PALE }),
    button('useBtn', '出战', { at: [262, 0], size: [150, 64], color: 'green' }),
  ),
  node('corner', { size: [60, 60] }, fill({ right: 16, top: 20 }), iconButton('helpBtn', 'ui/common/btn_help')),
  node(
    'foot',
    { size: [720, 96] },
    fill({ bottom: 10 }),
    iconButton('closeBtn', 'ui/common/btn_back', { at: [-300, 0] }),
    node(
      'teams',
      teamTabs,
      iconButton('swap12', 'ui/common/btn_exchange', { at: [-40, 0], scale: 0.6 }),
      iconButton('swap23', 'ui/common/btn_exchange', { at: [144, 0], scale: 0.6 }),
    ),
    text('dragHint', '拖动灵将调整站位，点击灵将更换', { at: [40, 0], fontSize: 24, color: MUTED }),
  ),
);
