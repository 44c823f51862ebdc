import { ResPath } from '../../core/res/ResPath';
import { comp, node } from '../../engine/prefab';
import { itemGrid } from '../../ui/common/item/itemPrefabs';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel } from '../../ui/prefabs/frames';
import { row } from '../../ui/prefabs/layouts';
import { outlined, text } from '../../ui/prefabs/texts';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

export default node(
  'AbattoirResultPopup',
  { size: [660, 700] },
  node(
    'light',
    { at: [0, 250], scale: 2.4 },
    comp(SpinePlayer, { source: ResPath.effectPath('gold_light'), defaultAction: 'idle2' }),
  ),
  panel(
    'box',
    { at: [0, -30], size: [660, 470] },
    node(
      'winRow',
      { at: [0, 120], size: [0, 80] },
      row(16),
      text('winCaption', '胜场', { fontSize: 32 }),
      outlined('winTxt', '', { fontSize: 64, color: GOLD }),
    ),
    text('rewardCaption', '获得物品', { at: [0, 52], fontSize: 26, color: MUTED }),
    itemGrid('rewardList', { at: [0, -36], perRow: 5 }),
    button('confirmBtn', '领 取', { at: [0, -180] }),
  ),
  outlined('title', '战绩结算', { at: [0, 250], fontSize: 60, color: GOLD }),
);
