import { comp, node, ref } from '../../engine/prefab';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { HeroSlotEquipItem } from './HeroSlotEquipItem';

const WIDTH = 580;

const piece = node(
  'piece',
  { size: [WIDTH, 124] },
  plate('ui/common/panel'),
  comp(HeroSlotEquipItem, {
    icon: ref('pieceIcon', ItemIcon),
    heroIcon: ref('wearer', ItemIcon),
    nameLabel: ref('pieceName', GameLabel),
    partLabel: ref('part', GameLabel),
    levelLabel: ref('pieceLevel', GameLabel),
    attrLabel: ref('attr', GameLabel),
  }),
  itemIcon('pieceIcon', { at: [-226, 0], scale: 0.9 }, { touchEnabled: true, showNum: false, showLevel: false }),
  outlined('pieceName', '', { at: [-160, 30], size: [210, 36], fontSize: 26, ...left }),
  text('part', '', { at: [60, 30], size: [100, 32], fontSize: 22, color: MUTED, ...left }),
  text('pieceLevel', '', { at: [-160, -26], size: [90, 32], fontSize: 24, ...left }),
  text('attr', '', { at: [-60, -26], size: [220, 32], fontSize: 24, color: GOLD, ...left }),
  itemIcon('wearer', { at: [232, 0], scale: 0.8 }, { showNum: false, showLevel: false }),
);

export default popupFrame(
  'HeroSlotEquipPopup',
  '共享装备',
  [640, 860],
  scrollList('pieces', { at: [0, -16], size: [WIDTH, 750] }, { type: 'vertical', spacingY: 8 }, piece, {
    itemClassName: 'HeroSlotEquipItem',
    emptyTip: ref('emptyTip'),
  }),
  text('emptyTip', '暂无共鸣灵将', { fontSize: 26, color: MUTED }),
);
