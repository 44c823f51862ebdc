import { comp, node, ref } from '../../engine/prefab';
import { plainAttr } from '../../equip/equipPrefabs';
import type { HeroAttrItemComponent } from '../../ui/common/attr/HeroAttrItemComponent';
import { costList } from '../../ui/common/cost/costPrefabs';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { button, costButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { layoutList, scrollList } from '../../ui/prefabs/lists';
import { picture, plate } from '../../ui/prefabs/pictures';
import { tabBar } from '../../ui/prefabs/tabs';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { EssenceSlotItem } from './EssenceSlotItem';
import { levelList, soulJar } from './jarPrefabs';

const WIDTH = 632;
const SLOT = [152, 236] as const;

const slot = node(
  'slot',
  { size: SLOT },
  plate('ui/common/row'),
  comp(ScaleButton, { Scale: 0.97 }),
  comp(EssenceSlotItem, {
    button: ref('slot', ScaleButton),
    icon: ref('slotIcon', ItemIcon),
    nameLabel: ref('slotName', GameLabel),
    attrs: ref('slotAttrs', LayoutListView<HeroAttrItemComponent>),
    changeSign: ref('changeSign'),
    empty: ref('slotEmpty'),
    lock: ref('slotLock'),
    lockLabel: ref('lockText', GameLabel),
  }),
  itemIcon('slotIcon', { at: [0, 62], scale: 0.86 }, { showNum: false }),
  text('slotName', '', { at: [0, -4], size: [140, 30], fontSize: 22, color: GOLD }),
  layoutList(
    'slotAttrs',
    { at: [0, -20], anchor: [0.5, 1], scale: 0.82 },
    { type: 'vertical' },
    plainAttr('slotAttr', 168),
  ),
  node('changeSign', { at: [54, 96], scale: 0.42 }, picture('ui/icon/refresh')),
  node(
    'slotEmpty',
    node('slotFrame', { at: [0, 40], size: [96, 96] }, plate('ui/common/cell_empty')),
    node('slotPlus', { at: [0, 40] }, picture('ui/common/btn_plus')),
    text('emptyText', '点击可放入', { at: [0, -40], fontSize: 22 }),
  ),
  node(
    'slotLock',
    node('lockPicture', { at: [0, 40] }, picture('ui/common/lock')),
    text('lockText', '', { at: [0, -40], size: [132, 64], fontSize: 22, lineHeight: 30, color: MUTED }),
  ),
);

export default popupFrame(
  'EssenceGearPopup',
  '封魂罐',
  [680, 1010],
  soulJar('jar', { at: [0, 316], size: [WIDTH, 290], scale: 0.48 }, { most: Infinity, depth: 100 }),
  button('attrBtn', '总属性', { at: [236, 212], size: [140, 56], fontSize: 24, color: 'blue' }),
  tabBar('kinds', { at: [0, 130], tab: [155, 60] }),
  scrollList('slots', { at: [0, -30], size: [WIDTH, SLOT[1]] }, { type: 'horizontal', spacingX: 8 }, slot),
  panel(
    'levelPanel',
    { at: [0, -318], size: [WIDTH, 308] },
    outlined('levelTitle', '引魂罐', { at: [-292, 124], fontSize: 26, color: GOLD, ...left }),
    levelList('levels', { at: [-88, 98], size: [430, 38] }),
    outlined('maxMark', '已满级', { at: [220, -16], fontSize: 30, color: GOLD }),
    node(
      'growth',
      costList('costs', { at: [150, 124] }),
      costButton('levelBtn', '升 级', { at: [220, -16], size: [168, 96], fontSize: 28 }),
    ),
  ),
);
