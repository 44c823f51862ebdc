import { comp, node, ref } from '../../engine/prefab';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { costButton } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { layoutList, scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import type { BookSkillItem } from './BookSkillItem';
import { bookSkill } from './bookPrefabs';
import { CelestialBookSelectItem } from './CelestialBookSelectItem';

const ROW = [624, 176] as const;

const book = node(
  'book',
  { size: ROW },
  plate('ui/common/row'),
  comp(CelestialBookSelectItem, {
    icon: ref('bookIcon', ItemIcon),
    horseName: ref('bookName', GameLabel),
    heroName: ref('readerName', GameLabel),
    skills: ref('bookSkills', LayoutListView<BookSkillItem>),
    btnUse: ref('btnUse', ColorCostBtn),
  }),
  itemIcon('bookIcon', { at: [-236, 0], scale: 1.1 }, { touchEnabled: true, showNum: false }),
  outlined('bookName', '', { at: [-160, 62], size: [110, 36], ...left, fontSize: 28, color: GOLD }),
  text('readerName', '', { at: [-44, 62], size: [220, 32], ...left, fontSize: 22 }),
  layoutList(
    'bookSkills',
    { at: [-160, -12], size: [0, 110], anchor: [0, 0.5], scale: 0.76 },
    { type: 'horizontal', spacingX: 20 },
    bookSkill('bookSkill'),
    { itemComponentName: 'BookSkillItem' },
  ),
  costButton('btnUse', '', { at: [224, -16], size: [148, 92], fontSize: 26 }),
);

export default popupFrame(
  'CelestialBookSelectView',
  '天书研习',
  [680, 1000],
  scrollList('books', { at: [0, -24], size: [ROW[0], 900] }, { type: 'vertical', spacingY: 8 }, book, {
    itemClassName: 'CelestialBookSelectItem',
    emptyTip: ref('emptyTip'),
  }),
  text('emptyTip', '暂无天书', { fontSize: 28 }),
);
