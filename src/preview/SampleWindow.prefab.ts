import { SkeletonData } from '../engine/assets/SkeletonData';
import { RichText } from '../engine/components/RichText';
import { Skeleton } from '../engine/components/Skeleton';
import { asset, comp, node } from '../engine/prefab';
import { progressBar } from '../ui/prefabs/bars';
import { button } from '../ui/prefabs/buttons';
import { iconCell } from '../ui/prefabs/cells';
import { INK } from '../ui/prefabs/colors';
import { panel, windowFrame } from '../ui/prefabs/frames';
import { scrollColumn } from '../ui/prefabs/lists';
import { plate } from '../ui/prefabs/pictures';
import { text } from '../ui/prefabs/texts';

const names = [
  '青锋剑',
  '玄铁重甲',
  '凤羽扇',
  '九转金丹',
  '混元法珠',
  '流云靴',
  '碧落琴',
  '镇魂铃',
  '赤炎枪',
  '天机图',
];

const goods = names.map((name, i) =>
  node(
    `row${i}`,
    { size: [600, 128] },
    plate('ui/common/row_light'),
    iconCell('icon', `shuzhi/item_${1001 + i}`, (i % 8) + 1, `×${(i + 1) * 3}`, { at: [-232, 0] }),
    text('name', name, { at: [-160, 22], anchor: [0, 0.5], fontSize: 28, color: INK }),
    text('hint', '集齐三件可激活套装效果', { at: [-160, -22], anchor: [0, 0.5], fontSize: 20, color: '#7a5c40' }),
    button('buyBtn', '购买', { at: [204, 0], size: [140, 60], fontSize: 24 }),
  ),
);

export default windowFrame(
  'SampleWindow',
  '珍宝阁',
  panel(
    'hero',
    { at: [0, 380], size: [640, 280] },
    node(
      'puppet',
      { at: [-190, -110] },
      comp(Skeleton, { data: asset(SkeletonData, 'model/hero_1001', 'hero'), defaultAnimation: 'daiji' }),
    ),
    node(
      'story',
      { at: [-70, 110], anchor: [0, 1] },
      comp(RichText, {
        string:
          '<color=#ffd98a><size=30>云游商人</size></color><br/>今日到货<color=#7fe08a>十件</color>珍宝，售完即止。达到<b>三阶声望</b>可享<color=#ff8f6b>八折</color>优惠！',
        fontSize: 22,
        lineHeight: 32,
        maxWidth: 360,
      }),
    ),
    progressBar('fame', { at: [110, -100], size: [360, 30], progress: 0.62 }),
  ),
  scrollColumn('goods', { at: [0, -130], size: [640, 680] }, ...goods),
  button('refreshBtn', '刷新', { at: [0, -530], color: 'blue' }),
);
