import { ResPath } from '../../core/res/ResPath';
import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { costList } from '../../ui/common/cost/costPrefabs';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { button, costButton, iconButton } from '../../ui/prefabs/buttons';
import { checkBox } from '../../ui/prefabs/checkBox';
import { layoutList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { SummonCardFlip } from './SummonCardFlip';

const card: PrefabNode = node(
  'card',
  { size: [128, 176] },
  plate('ui/common/panel'),
  comp(SummonCardFlip, { icon: ref('cardIcon', ItemIcon), glow: ref('cardGlow', SpinePlayer) }),
  node('cardGlow', { at: [0, 18], scale: 0.8 }, comp(SpinePlayer)),
  itemIcon('cardIcon', { at: [0, 18] }, { touchEnabled: true, showName: true }),
);

export default node(
  'SummonResultPopup',
  { size: [720, 1280] },
  node(
    'light',
    { at: [0, 110], scale: 3.2 },
    comp(SpinePlayer, { source: ResPath.effectPath('gold_light'), defaultAction: 'idle' }),
  ),
  node('headline', { at: [0, 450] }, comp(SpinePlayer, { source: ResPath.spinePath('obtain') })),
  layoutList('cards', { at: [0, 110], size: [688, 0] }, { type: 'grid', spacingX: 12, spacingY: 14 }, card, {
    itemComponentName: 'SummonCardFlip',
  }),
  layoutList(
    'more',
    { at: [0, -130], size: [0, 80] },
    { type: 'horizontal', spacingX: 8 },
    itemIcon('moreIcon', { scale: 0.7 }, { touchEnabled: true }),
    { itemComponentName: 'ItemIcon' },
  ),
  node(
    'controls',
    { at: [0, -370], size: [720, 400] },
    costList('held', { at: [0, 130] }),
    costButton('btn_1', '召 唤', { at: [-150, 40], size: [250, 100], fontSize: 28 }),
    costButton('btn_10', '十连召唤', { at: [150, 40], size: [250, 100], fontSize: 28, color: 'purple' }),
    checkBox('toggle', '跳过动画', { at: [0, -50] }),
    button('confirmBtn', '确 认', { at: [0, -130], color: 'green' }),
  ),
  iconButton('closeBtn', 'ui/common/btn_close', { at: [310, 590] }),
);
