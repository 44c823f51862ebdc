import { comp, node, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { valueBar } from '../../ui/prefabs/bars';
import { button } from '../../ui/prefabs/buttons';
import { INK } from '../../ui/prefabs/colors';
import { sceneFrame } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { layoutList, scrollList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { fishingAttrRow } from '../fishingPrefabs';
import type { PrefixNumLabel } from '../PrefixNumLabel';
import { HandBookChapterItem } from './HandBookChapterItem';
import { HandBookSetItem } from './HandBookSetItem';
import { HandBookSpiritItem } from './HandBookSpiritItem';

/** Of what is written on the page, beside the seam. */
const WIDTH = 570;
const MIDDLE = 18;

const spirit = node(
  'spirit',
  { size: [134, 180] },
  comp(ScaleButton),
  comp(HandBookSpiritItem, {
    icon: ref('spiritIcon', ItemIcon),
    button: ref('spirit', ScaleButton),
    nameLabel: ref('spiritName', GameLabel),
    unknown: ref('unknown', GameLabel),
    newMark: ref('newMark'),
  }),
  itemIcon('spiritIcon', { at: [0, 22], scale: 1.14 }, { showNum: false }),
  outlined('unknown', '?', { at: [0, 22], fontSize: 60 }),
  text('spiritName', '', { at: [0, -66], size: [130, 34], fontSize: 26 }),
  node('newMark', { at: [44, 74], scale: 0.8 }, picture('ui/common/new')),
);

const set = node(
  'set',
  { size: [WIDTH, 346] },
  comp(HandBookSetItem, {
    nameLabel: ref('setName', GameLabel),
    spirits: ref('spirits', ScrollListView<HandBookSpiritItem>),
    rewards: ref('rewards', LayoutListView<PrefixNumLabel>),
    activateBtn: ref('activateBtn', ColorBtn),
    redDot: ref('red_dot'),
    activated: ref('activated'),
  }),
  text('setName', '', { at: [-WIDTH / 2 + 8, 146], size: [400, 38], fontSize: 30, color: INK, ...left }),
  scrollList('spirits', { at: [0, 32], size: [WIDTH, 180] }, { type: 'horizontal', spacingX: 10 }, spirit),
  layoutList(
    'rewards',
    { at: [130 - WIDTH / 2, -102], size: [260, 0] },
    { type: 'vertical' },
    fishingAttrRow('reward', { size: [260, 38], fontSize: 26 }),
  ),
  button('activateBtn', '激 活', { at: [196, -102], size: [150, 60], fontSize: 26 }),
  node('red_dot', { at: [264, -78] }, picture('ui/common/red_dot')),
  node('activated', { at: [196, -98] }, picture('ui/fishing/stamp_activated')),
  node('line', { at: [0, -160], size: [WIDTH, 16] }, plate('ui/common/divider')),
);

const sets = scrollList('sets', { size: [WIDTH, 700] }, { type: 'vertical', spacingY: 14 }, set);
sets.components.push(fill({ top: 196, bottom: 84, centerX: MIDDLE })); // higher screens show more

const chapter = node(
  'chapter',
  { size: [320, 60] },
  plate('ui/common/row_light'),
  comp(HandBookChapterItem, {
    nameLabel: ref('chapterName', GameLabel),
    chosen: ref('chosen'),
    redDot: ref('chapterDot'),
  }),
  node('chosen', { size: [320, 60] }, plate('ui/common/frame_selected')),
  text('chapterName', '', { size: [260, 40], fontSize: 28, color: INK }),
  node('chapterDot', { at: [146, 18] }, picture('ui/common/red_dot')),
);

export default sceneFrame(
  'FishingHandBookDetailView',
  '图鉴',
  'ui/fishing/river_lilies',
  node(
    'book',
    { size: [700, 1040] },
    plate('ui/fishing/bound_book'),
    fill({ top: 112, bottom: 124, centerX: 0 }),
    sets,
    node(
      'head',
      { size: [WIDTH, 170] },
      fill({ top: 18, centerX: MIDDLE }),
      sprite('islet', { at: [-182, 0], size: [204, 166] }),
      node(
        'contentsBtn',
        { at: [108, 34], size: [340, 68] },
        plate('ui/common/row_light'),
        comp(ScaleButton),
        text('lb_name', '', { at: [-16, 0], size: [250, 44], fontSize: 34, color: INK }),
        node('contentsArrow', { at: [136, 0], scale: 0.8 }, picture('ui/common/arrow_down')),
        node('contentsDot', { at: [160, 26] }, picture('ui/common/red_dot')),
      ),
      valueBar('progress', { at: [108, -38], size: [320, 32], fill: 'green' }),
    ),
    node(
      'foot',
      { size: [WIDTH, 60] },
      fill({ bottom: 22, centerX: MIDDLE }),
      node(
        'nextBtn',
        { at: [186, 0], size: [190, 56] },
        comp(ScaleButton),
        text('nextText', '下一岛屿', { at: [-16, 0], fontSize: 26, color: INK }),
        node('nextArrow', { at: [66, 0], scale: 0.8 }, picture('ui/common/arrow_right')),
      ),
    ),
    node(
      'contents',
      { size: [700, 1040], active: false },
      fill(),
      node(
        'contentsPlace',
        { size: [WIDTH, 10] },
        fill({ top: 120, centerX: MIDDLE }),
        layoutList('chapters', { at: [108, 0], anchor: [0.5, 1] }, { type: 'vertical', spacingY: 2 }, chapter),
      ),
    ),
  ),
);
