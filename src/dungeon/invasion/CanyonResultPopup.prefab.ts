import { node } from '../../engine/prefab';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, PALE } from '../../ui/prefabs/colors';
import { column, fill } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { spine } from '../../ui/prefabs/spine';
import { outlined } from '../../ui/prefabs/texts';

const WIDTH = 680;

const rewards = scrollList(
  'rewards',
  { size: [WIDTH - 16, 120] },
  { type: 'grid', spacingX: 8, spacingY: 8, paddingTop: 10 },
  itemIcon('cell', { scale: 0.9 }, { touchEnabled: true }),
  { itemClassName: 'ItemIcon', alignCenter: true },
);
rewards.components.push(fill({ top: 10, bottom: 10, centerX: 0 }));

export default node(
  'CanyonResultPopup',
  { size: [720, 0] },
  column(24),
  node(
    'win',
    { size: [720, 320] },
    spine('img2', 'gold_light', { at: [0, 20], scale: 1.6 }),
    spine('img1', 'invasionrun_success', { at: [0, 20], scale: 1.2 }),
  ),
  outlined('tip', '', { size: [680, 48], fontSize: 36, color: GOLD }),
  node(
    'rewardGroup',
    { size: [WIDTH, 0] },
    column(12),
    outlined('rewardTitle', '累积获得以下奖励', { fontSize: 26, color: PALE }),
    node('rewardBg', { size: [WIDTH, 140] }, plate('ui/common/panel'), rewards),
  ),
  button('confirmBtn', '确定', { color: 'green' }),
);
