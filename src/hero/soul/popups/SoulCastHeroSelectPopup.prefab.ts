/*
 * Lays out the choice of a hero: the chosen one on top, tabs for the classes, a grid of cells and
 * the button to confirm. SoulCastHeroSelectPopup finds the parts by name and switches between the
 * empty slot and the chosen icon, which stand in nearly the same place.
 */
import { comp, node, ref } from '../../../engine/prefab';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { classTabs } from '../../../ui/common/tab/classTabsPrefab';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { panel, popupFrame } from '../../../ui/prefabs/frames';
import { scrollList } from '../../../ui/prefabs/lists';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { HERO_CELL } from '../../heroesFrame';
import { SoulCastHeroCell } from './SoulCastHeroCell';

/**
 * Shared by the panel on top and the list. Four cells of 158 take 632, so four fit side by side.
 */
const WIDTH = 640;

/**
 * Template of the grid. The icon is moved up by 22 to leave room for the name at the lower edge,
 * and the stage stands in the upper left corner.
 */
const cell = node(
  'cell',
  { size: [158, HERO_CELL[1]] },
  comp(SoulCastHeroCell, {
    icon: ref('heroIcon', ItemIcon),
    nameLabel: ref('heroName', GameLabel),
    stageLabel: ref('heroStage', GameLabel),
    check: ref('check'),
  }),
  itemIcon('heroIcon', { at: [0, 22], scale: 1.3 }, { showNum: false }),
  outlined('heroStage', '', { at: [-62, 78], fontSize: 24, color: GOLD, ...left }),
  outlined('heroName', '', { at: [0, -78], size: [150, 34], fontSize: 24 }),
  node('check', { at: [42, -14] }, picture('ui/common/tick')),
);

/**
 * The itemClassName of the list has to be the name under which the cell class is registered. The
 * empty tip is a node beside the list with the same centre, and the list gets it by reference.
 */
export default popupFrame(
  'SoulCastHeroSelectPopup',
  '灵将铸魂',
  [690, 1140],
  panel(
    'chosen',
    { at: [0, 424], size: [WIDTH, 190] },
    node('nobody', { at: [-222, 0], size: [130, 130] }, plate('ui/common/slot')),
    itemIcon('chosenIcon', { at: [-222, 16], scale: 1.16 }, { showNum: false, showName: true, touchEnabled: true }),
    text('tipLabel', '选择一名灵将开始铸魂\n铸魂期间不能更换灵将', {
      at: [-110, 0],
      size: [400, 100],
      fontSize: 26,
      lineHeight: 42,
      ...left,
    }),
  ),
  classTabs('classes', { at: [0, 272] }),
  scrollList('heroes', { at: [0, -116], size: [WIDTH, 670] }, { type: 'grid', spacingY: 6, paddingTop: 8 }, cell, {
    itemClassName: 'SoulCastHeroCell',
    emptyTip: ref('emptyTip'),
  }),
  text('emptyTip', '暂无数据', { at: [0, -116], fontSize: 26, color: MUTED }),
  button('okBtn', '选 择', { at: [0, -506], size: [240, 76], color: 'green' }),
);
