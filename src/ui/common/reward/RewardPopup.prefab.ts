import { comp, node } from '../../../engine/prefab';
import { costButton } from '../../prefabs/buttons';
import { checkBox } from '../../prefabs/checkBox';
import { GOLD, MUTED, PALE } from '../../prefabs/colors';
import { column, fill, row } from '../../prefabs/layouts';
import { scrollList } from '../../prefabs/lists';
import { plate } from '../../prefabs/pictures';
import { outlined } from '../../prefabs/texts';
import { SpinePlayer } from '../../widgets/SpinePlayer';
import { costList } from '../cost/costPrefabs';
import { itemGrid } from '../item/itemPrefabs';
import { rewardItem } from './rewardPrefabs';

const WIDTH = 565;

const list = scrollList(
  'list',
  { at: [0, 0], size: [WIDTH, 176] },
  { type: 'grid', spacingX: 20, spacingY: 6 },
  rewardItem('cell'),
  { itemClassName: 'RewardItem', virtual: false, alignCenter: true, createPerFrame: 12 },
);
list.components.push(fill({ top: 170, centerX: 0 }));

const again = node(
  'again',
  { active: false, size: [WIDTH, 0], anchor: [0.5, 1] },
  fill({ bottom: -240 }),
  column(12),
  node('buttons', { size: [0, 92] }, row(40), costButton('onceBtn', ''), costButton('tenBtn', '', { color: 'blue' })),
  costList('costs'),
  checkBox('toggle', '跳过动画'),
);

const extra = node(
  'extra',
  { active: false, size: [WIDTH, 280] },
  fill({ bottom: 50 }),
  outlined('extraTitle', '', { at: [0, 130], fontSize: 28, color: GOLD }),
  itemGrid('extraRewards', { at: [0, 104], anchor: [0.5, 1], perRow: 5 }),
);

export default node(
  'RewardPopup',
  { size: [720, 1280] },
  fill(),
  node(
    'backdrop',
    { size: [720, 1280], opacity: 190 },
    plate('ui/common/black'),
    fill({ left: 0, right: 0, top: -200, bottom: -100 }),
  ),
  node(
    'panel',
    { at: [0, 60], size: [720, 450] },
    plate('ui/common/panel'),
    node('title', { scale: 0.8 }, fill({ top: 30 }), comp(SpinePlayer, { source: 'res/spine/obtain/obtain' })),
    node('tip', fill({ top: 150 }), outlined('tipText', '', { fontSize: 24, color: PALE })),
    list,
    extra,
    node('autoClose', fill({ bottom: 34 }), outlined('autoCloseText', '', { fontSize: 22, color: MUTED })),
    again,
    node('skipLayer', { active: false, size: [720, 450] }, fill()),
  ),
);
