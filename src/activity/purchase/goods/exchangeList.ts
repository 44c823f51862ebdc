import { Label } from '../../../engine/components/Label';
import { comp, type NodeProps, node, type PrefabComponent, type PrefabNode, ref } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { button } from '../../../ui/prefabs/buttons';
import { MUTED } from '../../../ui/prefabs/colors';
import { row } from '../../../ui/prefabs/layouts';
import { scrollList } from '../../../ui/prefabs/lists';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { text } from '../../../ui/prefabs/texts';
import { ActExchangeCell } from './ActExchangeCell';

const cell = (width: number): PrefabNode =>
  node(
    'exchangeRow',
    { size: [width, 164] },
    plate('ui/common/row'),
    comp(ActExchangeCell, {
      btn_ope: ref('exchangeBtn', ColorBtn),
      lb_left: ref('exchangeLeft', Label),
      costItemIcon: ref('costThing', ItemIcon),
      lb_cur: ref('costOwned', Label),
      lb_cost: ref('costNeed', Label),
      rewardItemIcon: ref('rewardThing', ItemIcon),
    }),
    itemIcon('costThing', { at: [94 - width / 2, 14], scale: 0.9 }, { touchEnabled: true, showNum: false }),
    node(
      'costNumbers',
      { at: [94 - width / 2, -58] },
      row(0),
      text('costOwned', '', { fontSize: 22 }),
      text('costNeed', '', { fontSize: 22, color: MUTED }),
    ),
    node('costArrow', { at: [194 - width / 2, 10], size: [48, 48] }, picture('ui/common/arrow_right')),
    itemIcon('rewardThing', { at: [294 - width / 2, 10] }, { touchEnabled: true }),
    text('exchangeLeft', '', { at: [width / 2 - 104, 42], size: [190, 34], fontSize: 24 }),
    button('exchangeBtn', '', { at: [width / 2 - 104, -18], size: [150, 60], fontSize: 26 }),
  );

/** The list "list" of `ActExchangeCell`s. */
export function exchangeList(
  props: NodeProps & { size: readonly [number, number] },
  ...components: PrefabComponent[]
): PrefabNode {
  const layout = { type: 'vertical', spacingY: 8 } as const;
  const list = scrollList('list', props, layout, cell(props.size[0]), { itemClassName: 'ActExchangeCell' });
  list.components.push(...components);
  return list;
}
