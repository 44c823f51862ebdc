import { Color } from '../../engine/Color';
import { comp, node, ref } from '../../engine/prefab';
import { communityPage, followHead, prizePanel } from '../../platform/community/communityPrefabs';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { button } from '../../ui/prefabs/buttons';
import { layoutList } from '../../ui/prefabs/lists';
import { picture, plate } from '../../ui/prefabs/pictures';
import { ColorBlinkComponent } from '../../ui/widgets/ColorBlinkComponent';
import { DesktopRewardCell } from './DesktopRewardCell';

const cell = node(
  'cell',
  { size: [110, 110] },
  comp(DesktopRewardCell, {
    touchable: true,
    icon: ref('prize', ItemIcon),
    getNode: ref('getNode'),
    glow: ref('glow'),
  }),
  itemIcon('prize'),
  node(
    'glow',
    { size: [124, 124] },
    plate('ui/common/frame_selected'),
    comp(ColorBlinkComponent, { color_1: Color.WHITE, color_2: Color.fromHex('#ffffff40') }),
  ),
  node('getNode', { scale: 0.8 }, picture('ui/common/got')),
);

export default communityPage(
  'DesktopRewardPopup',
  ...followHead('desktop', '添加有礼', '将游戏添加到桌面与我的小程序，即可领取'),
  prizePanel(
    -70,
    '奖励',
    layoutList('list', { at: [0, -20] }, { type: 'horizontal', spacingX: 16 }, cell, {
      itemComponentName: 'DesktopRewardCell',
    }),
  ),
  button('desktopBtn', '添加桌面', { at: [-140, -430], size: [240, 80] }),
  button('programBtn', '添加小程序', { at: [140, -430], size: [240, 80] }),
);
