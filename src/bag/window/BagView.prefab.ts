import { NodePoolType } from '../../core/pool/NodePoolType';
import { PoolNodeComponent } from '../../core/pool/PoolNodeComponent';
import { Color } from '../../engine/Color';
import { comp, node, ref } from '../../engine/prefab';
import { AttrDictRow } from '../../ui/common/attr/AttrDictPopup';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { button } from '../../ui/prefabs/buttons';
import { INK, MUTED, PALE } from '../../ui/prefabs/colors';
import { panel, windowFrame } from '../../ui/prefabs/frames';
import { column, fill, row } from '../../ui/prefabs/layouts';
import { layoutList, scrollList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { TabBar } from '../../ui/widgets/TabBar';
import { TabItem } from '../../ui/widgets/TabItem';
import { bagCell } from './bagCell';

const TAB = [108, 92] as const;

const tab = node(
  'tab',
  { active: false, size: TAB },
  plate('ui/common/tab_normal'),
  comp(TabItem, { normalColor: Color.fromHex(PALE), selectedColor: Color.fromHex(INK) }),
  node('selected', { size: TAB }, plate('ui/common/tab_selected')),
  node(
    'content',
    column(),
    sprite('icon', { size: [46, 46] }),
    text('text', '', { size: [TAB[0] - 16, 28], fontSize: 22 }),
  ),
  node('redDot', { active: false }, picture('ui/common/red_dot')),
);

const attr = node(
  'attr',
  { size: [380, 30] },
  comp(AttrDictRow, { nameLabel: ref('attrName', GameLabel), valueLabel: ref('attrValue', GameLabel) }),
  text('attrName', '', { at: [-190, 0], ...left, fontSize: 22 }),
  text('attrValue', '', { at: [-40, 0], ...left, fontSize: 22 }),
);

const things = scrollList(
  'things',
  { at: [0, -165], size: [660, 700] },
  { type: 'grid', spacingX: 6, spacingY: 8, paddingTop: 8 },
  bagCell('thing'),
  { itemClassName: 'BagItemIcon', emptyTip: ref('emptyTip') },
);
things.components.push(
  comp(PoolNodeComponent, { poolType: NodePoolType.BagItemIcon }),
  fill({ top: 455, bottom: 125 }),
);

export default windowFrame(
  'BagView',
  '背包',
  panel(
    'detail',
    { at: [0, 410], size: [660, 236] },
    fill({ top: 112 }),
    itemIcon('itemIcon', { at: [-250, 18], scale: 1.2 }, { showNum: false }),
    outlined('lb_name', '', { at: [-160, 82], size: [330, 40], ...left, fontSize: 30 }),
    text('itemNum', '', { at: [300, 82], anchor: [1, 0.5], fontSize: 26 }),
    text('lb_desc', '', { at: [-160, 12], size: [460, 84], ...left, fontSize: 22, color: MUTED }),
    layoutList('attrs', { at: [30, 56], anchor: [0.5, 1] }, { type: 'vertical' }, attr),
    text('lb_wearer', '', { at: [-250, -84], size: [150, 28], fontSize: 20 }),
    button('btnUse', '使用', { at: [220, -74], size: [160, 60], color: 'green' }),
  ),
  node('tabBar', { at: [0, 236], size: TAB }, fill({ top: 358 }), row(1), comp(TabBar), tab),
  things,
  text('emptyTip', '暂无物品', { fontSize: 26, color: MUTED }),
  node(
    'foot',
    { at: [0, -572], size: [720, 0] },
    fill({ bottom: 68 }),
    text('lb_capacity', '', { fontSize: 24 }),
    button('btnAll', '', { at: [220, 0], color: 'blue' }),
  ),
);
