import { RichText } from '../../engine/components/RichText';
import { comp, node, ref } from '../../engine/prefab';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED, PALE } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { HEROES, TributeRecordItem } from './TributeRecordItem';

const ROW = [630, 276] as const;
const ICON = 58;
const sides = [-1, 1];
const heroes = Array.from({ length: 2 * HEROES }, (_, i) => i);

/** One of the two, left or right. */
const side = (at: number) => [
  headIcon(`head${at}`, { at: [246 * at, -6], scale: 0.82 }),
  text(`name${at}`, '', { at: [124 * at, 14], size: [136, 30], fontSize: 22 }),
  text(`power${at}`, '', { at: [124 * at, -20], size: [136, 28], fontSize: 20, color: GOLD }),
];

const heroPlace = (i: number) => {
  const [at, step] = i < HEROES ? [-1, i] : [1, i - HEROES];
  return itemIcon(`hero${i}`, { at: [156 * at + (step - 2) * ICON, -94], scale: 0.5 }, { showNum: false });
};

const record = node(
  'record',
  { size: ROW },
  plate('ui/common/row'),
  comp(TributeRecordItem, {
    timeBg: ref('timeBg', GameSprite),
    lb_time: ref('lb_time', GameLabel),
    story: ref('story', RichText),
    heads: sides.map(at => ref(`head${at}`, HeadIconComponent)),
    names: sides.map(at => ref(`name${at}`, GameLabel)),
    powers: sides.map(at => ref(`power${at}`, GameLabel)),
    heroes: heroes.map(i => ref(`hero${i}`, ItemIcon)),
    btn_replay: ref('btn_replay', ColorBtn),
    btn_revenge: ref('btn_revenge', ColorBtn),
  }),
  node(
    'timeBg',
    { at: [0, 114], size: [ROW[0] - 12, 36] },
    comp(GameSprite, { type: 'sliced', sizeMode: 'custom' }),
    outlined('lb_time', '', { fontSize: 20 }),
  ),
  node(
    'story',
    { at: [0, 66], color: PALE },
    comp(RichText, { fontSize: 22, lineHeight: 28, maxWidth: ROW[0] - 30, horizontalAlign: 'center' }),
  ),
  ...sides.flatMap(side),
  ...heroes.map(heroPlace),
  button('btn_replay', '回放', { at: [0, 14], size: [100, 52], fontSize: 22, color: 'blue' }),
  button('btn_revenge', '复仇', { at: [0, -42], size: [100, 52], fontSize: 22, color: 'red' }),
);

export default popupFrame(
  'TributeRecordPopup',
  '贡品战报',
  [690, 1080],
  scrollList('records', { at: [0, -10], size: [ROW[0], 960] }, { type: 'vertical', spacingY: 8 }, record, {
    itemClassName: 'TributeRecordItem',
    emptyTip: ref('emptyTip'),
  }),
  text('emptyTip', '暂无战报', { fontSize: 26, color: MUTED }),
);
