import { ResPath } from '../../core/res/ResPath';
import { InputBlocker } from '../../engine/components/InputBlocker';
import { comp, node } from '../../engine/prefab';
import { itemGrid } from '../../ui/common/item/itemPrefabs';
import { valueBar } from '../../ui/prefabs/bars';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { titleBar } from '../../ui/prefabs/frames';
import { column } from '../../ui/prefabs/layouts';
import { picture, plate } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

const WIDTH = 620;

export default node(
  'BossRewardBoxPopup',
  { size: [WIDTH, 0] },
  plate('ui/common/popup'),
  comp(InputBlocker),
  column(22, -36, 40),
  titleBar('挑战结束'),
  node(
    'chest',
    { size: [WIDTH, 190] },
    node('light', { scale: 1.3 }, comp(SpinePlayer, { source: ResPath.effectPath('gold_light') })),
    node(
      'boxes',
      node('box', { scale: 1.4 }, picture('ui/task/treasure_chest')),
      outlined('boxCount', '', { at: [76, -50], fontSize: 36, color: GOLD }),
    ),
  ),
  outlined('damageCaption', '本次伤害', { fontSize: 28 }),
  node(
    'damageRow',
    { size: [WIDTH, 36] },
    valueBar('damage', { size: [460, 36], hasText: false }),
    outlined('damageText', '', { size: [430, 30], fontSize: 24 }),
  ),
  text('noReward', '', { size: [WIDTH - 80, 40], fontSize: 26, color: MUTED }),
  itemGrid('rewards'),
  button('confirmBtn', '确定', { color: 'green' }),
);
