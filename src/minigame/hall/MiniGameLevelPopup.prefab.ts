import { Label } from '../../engine/components/Label';
import { comp, node, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { layoutList, scrollList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { MiniGameLevelItem, START_Y } from './MiniGameLevelItem';
import { MiniGameRewardCell } from './MiniGameRewardCell';

const WIDTH = 624;

const reward = node(
  'reward',
  { size: [110, 110] },
  comp(MiniGameRewardCell, { icon: ref('rewardIcon', ItemIcon), getPass: ref('getPass') }),
  itemIcon('rewardIcon', {}, { touchEnabled: true }),
  node('getPass', { scale: 1.2 }, picture('ui/common/tick')),
);

const level = node(
  'level',
  { size: [WIDTH, 164] },
  plate('ui/common/row'),
  comp(MiniGameLevelItem, {
    title: ref('levelTitle', Label),
    rewards: ref('levelRewards', LayoutListView),
    startBtn: ref('startBtn', ColorBtn),
    rankBtn: ref('rankBtn', ColorBtn),
  }),
  text('levelTitle', '', { at: [-288, 54], size: [360, 36], fontSize: 28, color: GOLD, ...left }),
  layoutList(
    'levelRewards',
    { at: [-288, -20], anchor: [0, 0.5], scale: 0.8 },
    { type: 'horizontal', spacingX: 12 },
    reward,
    { itemComponentName: 'MiniGameRewardCell' },
  ),
  button('startBtn', '', { at: [212, START_Y], size: [160, 64], fontSize: 26 }),
  button('rankBtn', '排行榜', { at: [212, -40], size: [160, 56], fontSize: 24, color: 'blue' }),
);

export default popupFrame(
  'MiniGameLevelPopup',
  '',
  [680, 1190],
  node(
    'banner',
    { at: [0, 432], size: [WIDTH, 214] },
    picture('ui/banner/banner_night'),
    sprite('picture', { at: [-210, 0], size: [148, 185] }),
    outlined('currentLevel', '', { at: [80, 0], size: [360, 60], fontSize: 36, color: GOLD }),
  ),
  scrollList('list', { at: [0, -118], size: [WIDTH, 856] }, { type: 'vertical', spacingY: 8 }, level, {
    itemClassName: 'MiniGameLevelItem',
  }),
);
