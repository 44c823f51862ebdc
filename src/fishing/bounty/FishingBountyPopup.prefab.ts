import { CountdownLabel } from '../../core/time/CountdownLabel';
import { comp, node, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { costList } from '../../ui/common/cost/costPrefabs';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { button, iconButton } from '../../ui/prefabs/buttons';
import { GOLD, INK, MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { row } from '../../ui/prefabs/layouts';
import { layoutList, scrollList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { FishingBountyItem } from './FishingBountyItem';

const POSTER = [204, 560] as const;
const stars = [0, 1, 2, 3, 4];

const poster = node(
  'order',
  { size: POSTER },
  plate('ui/common/row_light'),
  comp(FishingBountyItem, {
    nameLabel: ref('orderName', GameLabel),
    lb_desc: ref('orderDesc', GameLabel),
    progressLabel: ref('orderProgress', GameLabel),
    wanted: ref('wanted', ItemIcon),
    claimBtn: ref('claimBtn', ColorBtn),
    claimDot: ref('claimDot'),
    refreshBtn: ref('refreshBtn', ScaleButton),
    stars: stars.map(i => ref(`star${i}`, GameSprite)),
    rewards: ref('rewards', LayoutListView<ItemIcon>),
  }),
  text('orderName', '', { at: [0, 246], size: [180, 34], fontSize: 26, color: INK }),
  ...stars.map(i => sprite(`star${i}`, { at: [(i - 2) * 28, 212], size: [28, 28] })),
  itemIcon('wanted', { at: [0, 132] }, { showNum: false, touchEnabled: true }),
  text('orderDesc', '', { at: [0, 38], size: [176, 60], fontSize: 22, lineHeight: 28, color: INK }),
  text('orderProgress', '', { at: [0, -8], fontSize: 26, color: INK }),
  text('rewardTitle', '报酬', { at: [0, -50], fontSize: 20, color: INK }),
  layoutList(
    'rewards',
    { at: [0, -108], scale: 0.76 },
    { type: 'horizontal', spacingX: 8 },
    itemIcon('reward', {}, { touchEnabled: true }),
    { itemComponentName: 'ItemIcon' },
  ),
  button('claimBtn', '领 取', { at: [0, -188], size: [160, 60], fontSize: 26 }),
  node('claimDot', { at: [76, -164], size: [28, 28] }, picture('ui/common/red_dot')),
  iconButton('refreshBtn', 'ui/icon/refresh', { at: [0, -246], size: [48, 48] }),
);

export default popupFrame(
  'FishingBountyPopup',
  '每日悬赏',
  [680, 760],
  costList('costs', { at: [0, 304] }),
  scrollList(
    'orders',
    { at: [0, -8], size: [3 * POSTER[0] + 16, POSTER[1]] },
    { type: 'horizontal', spacingX: 8 },
    poster,
  ),
  node(
    'countdown',
    { at: [0, -330] },
    row(6),
    comp(CountdownLabel, { timeNode: ref('countdown'), lb_time: ref('timeLeft', GameLabel) }),
    text('timeLeft', '', { fontSize: 22, color: GOLD }),
    text('timeText', '后自动刷新悬赏', { fontSize: 22, color: MUTED }),
  ),
);
