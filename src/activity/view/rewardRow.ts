import { Label } from '../../engine/components/Label';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { type Class, nameOfClass } from '../../engine/registry';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { RewardStrip } from '../../ui/common/rank/RewardStrip';
import { rewardStrip } from '../../ui/common/rank/rankPrefabs';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { row } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { sprite } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ActRewardStateItem } from './ActRewardStateItem';

/** An `ActRewardStateItem`; `rowList` makes a list of them. */
export function actRewardRow(props: NodeProps = {}, type: Class<ActRewardStateItem> = ActRewardStateItem): PrefabNode {
  const [width, height] = props.size ?? [620, 164];
  const [start, end] = [24 - width / 2, width / 2 - 94];
  return node(
    'rewardRow',
    { ...props, size: [width, height] },
    comp(GameSprite, { type: 'sliced', sizeMode: 'custom' }),
    comp(type, {
      btn: ref('rowBtn', ColorBtn),
      titleLb: ref('rowTitle', Label),
      tipLb: ref('rowTip', Label),
      keyLb: ref('rowKey', Label),
      maxLb: ref('rowMax', Label),
      rewards: ref('rowRewards', RewardStrip),
      costIcon: ref('rowCostIcon', GameSprite),
      costLb: ref('rowCost', Label),
      bg: ref('rewardRow', GameSprite),
      noteBg: ref('rowNoteBg', GameSprite),
      noteLb: ref('rowNote', Label),
    }),
    text('rowTitle', '', { at: [start, 56], size: [width - 240, 34], fontSize: 26, color: GOLD, ...left }),
    rewardStrip('rowRewards', { at: [start, -22], size: [width - 210, 96] }),
    node(
      'rowProgress',
      { at: [end, 46] },
      row(2),
      sprite('rowCostIcon', { size: [32, 32] }),
      text('rowCost', '', { fontSize: 24 }),
      text('rowKey', '', { fontSize: 24 }),
      text('rowMax', '', { fontSize: 24, color: MUTED }),
    ),
    button('rowBtn', '', { at: [end, -8], size: [150, 60], fontSize: 26 }),
    text('rowTip', '', { at: [end, -58], size: [170, 28], fontSize: 20, color: MUTED }),
    node(
      'rowNoteBg',
      { at: [width / 2 - 190, height / 2 - 24], size: [100, 32] },
      comp(GameSprite, { type: 'sliced', sizeMode: 'custom' }),
      outlined('rowNote', '', { size: [92, 28], fontSize: 20 }),
    ),
  );
}

/** The list "list" of such rows. */
export const rowList = (
  { size: [width, height], ...place }: NodeProps & { size: readonly [number, number] },
  type: Class<ActRewardStateItem> = ActRewardStateItem,
): PrefabNode =>
  scrollList(
    'list',
    { ...place, size: [width, height] },
    { type: 'vertical', spacingY: 8 },
    actRewardRow({ size: [width, 164] }, type),
    { itemClassName: nameOfClass(type) },
  );
