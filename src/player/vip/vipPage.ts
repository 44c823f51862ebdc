import { RichText } from '../../engine/components/RichText';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { NoticeRowItem } from '../../ui/common/dialog/NoticeRowItem';
import { ItemGrid } from '../../ui/common/item/ItemGrid';
import { itemGrid } from '../../ui/common/item/itemPrefabs';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { costButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED, PALE } from '../../ui/prefabs/colors';
import { panel } from '../../ui/prefabs/frames';
import { row } from '../../ui/prefabs/layouts';
import { layoutList } from '../../ui/prefabs/lists';
import { sprite } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { VipPrivilegeList } from './VipPrivilegeList';

const LINE = [460, 34] as const;

const line = node(
  'line',
  { size: LINE },
  comp(NoticeRowItem, { item: ref('lineText', RichText) }),
  node(
    'lineText',
    { at: [-LINE[0] / 2, 0], anchor: [0, 0.5], color: PALE },
    comp(RichText, { fontSize: 24, lineHeight: 34 }),
  ),
);
const privileges = layoutList(
  'privileges',
  { at: [0, 264], size: [LINE[0], 0], anchor: [0.5, 1] },
  { type: 'vertical', spacingY: 2 },
  line,
  { itemComponentName: 'NoticeRowItem' },
);

/** A `VipPrivilegeList`. */
export const vipPage = (props: NodeProps): PrefabNode =>
  panel(
    'page',
    { ...props, size: [520, 700] },
    comp(VipPrivilegeList, {
      title: ref('pageTitle', GameLabel),
      privileges: ref('privileges', LayoutListView<NoticeRowItem>),
      rewards: ref('rewards', ItemGrid),
      prices: ref('prices'),
      priceIcon: ref('priceIcon', GameSprite),
      usualPrice: ref('usualPrice', GameLabel),
      price: ref('price', GameLabel),
      buyArea: ref('buyArea'),
      buyBtn: ref('buyBtn', ColorCostBtn),
      unlockTip: ref('unlockTip', GameLabel),
    }),
    outlined('pageTitle', '', { at: [0, 310], fontSize: 30, color: GOLD }),
    privileges,
    text('giftTitle', '等级礼包', { at: [0, -50], fontSize: 24, color: GOLD }),
    itemGrid('rewards', { at: [0, -126] }),
    node(
      'prices',
      { at: [0, -214], size: [0, 36] },
      row(8),
      text('usual', '原价', { fontSize: 22, color: MUTED }),
      sprite('priceIcon', { size: [32, 32] }),
      text('usualPrice', '', { fontSize: 22, color: MUTED }),
      text('now', '现价', { fontSize: 22 }),
      text('price', '', { fontSize: 24, color: GOLD }),
    ),
    node('buyArea', { at: [0, -286], size: [220, 92] }, costButton('buyBtn', '兑 换', { color: 'green' })),
    text('unlockTip', '', { at: [0, -286], fontSize: 24, color: MUTED }),
  );
