import { comp, node, ref } from '../../engine/prefab';
import { HeroAttrItemComponent } from '../../ui/common/attr/HeroAttrItemComponent';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { noteFrame, panel } from '../../ui/prefabs/frames';
import { layoutList } from '../../ui/prefabs/lists';
import { sprite } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';

const WIDTH = 520;

const attr = node(
  'attr',
  { size: [WIDTH, 40] },
  comp(HeroAttrItemComponent, {
    iconSprite: ref('attrIcon', GameSprite),
    nameLabel: ref('attrName', GameLabel),
    valueLabel: ref('attrValue', GameLabel),
    extraLabel: ref('attrMore', GameLabel),
  }),
  sprite('attrIcon', { at: [-236, 0], size: [36, 36] }),
  text('attrName', '', { at: [-206, 0], size: [150, 36], fontSize: 26, ...left }),
  text('attrValue', '', { at: [-20, 0], size: [130, 36], fontSize: 26, color: GOLD, ...left }),
  text('attrMore', '', { at: [120, 0], size: [130, 36], fontSize: 24, color: '#9dff6a', ...left }),
);

export default noteFrame(
  'SpiritDetailPopup',
  { width: WIDTH + 60, spacing: 18 },
  panel(
    'head',
    { size: [WIDTH, 164] },
    sprite('ground', { at: [-172, 0], size: [148, 148] }),
    itemIcon('spirit', { at: [-172, 0], scale: 1.1 }, { showNum: false }),
    outlined('lb_name', '', { at: [-86, 44], size: [330, 44], fontSize: 32, ...left }),
    outlined('lb_kind', '', { at: [-86, 0], fontSize: 24, ...left }),
    outlined('lb_size', '', { at: [-86, -42], size: [330, 32], fontSize: 24, color: GOLD, ...left }),
  ),
  text('lb_desc', '', { size: [WIDTH, 32], overflow: 'resizeHeight', fontSize: 24, lineHeight: 34 }),
  layoutList('attrs', { size: [WIDTH, 0] }, { type: 'vertical', spacingY: 4 }, attr),
  button('confirmBtn', '确认', { color: 'green' }),
);
