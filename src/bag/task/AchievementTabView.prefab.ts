import { comp, node, ref } from '../../engine/prefab';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { valueBar } from '../../ui/prefabs/bars';
import { GOLD } from '../../ui/prefabs/colors';
import { panel } from '../../ui/prefabs/frames';
import { picture, plate } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GreyEffect } from '../../ui/widgets/GreyEffect';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { TweenHolder } from '../../ui/widgets/TweenHolder';
import { emptyTip, HEAD, PAGE, taskList, taskRow } from './taskPrefabs';

export default node(
  'AchievementTabView',
  { size: PAGE },
  panel(
    'head',
    { at: [0, (PAGE[1] - HEAD) / 2], size: [PAGE[0], HEAD] },
    node('level', { at: [-232, 0], size: [120, 120] }, picture('ui/task/feature_season')),
    outlined('levelLb', '', { at: [-232, -62], size: [120, 44], fontSize: 30, color: GOLD }),
    text('tipLb', '', { at: [-150, 34], size: [310, 36], fontSize: 24, ...left }),
    valueBar('bar', { at: [5, -8], size: [310, 32] }),
    text('pointsLb', '', { at: [-150, -48], size: [310, 30], fontSize: 22, color: GOLD, ...left }),
    node(
      'box',
      { at: [236, 0], size: [130, 130] },
      comp(ScaleButton),
      node(
        'chest',
        { size: [116, 116] },
        plate('ui/common/quality_5'),
        comp(TweenHolder),
        comp(GreyEffect),
        node('lid', { size: [96, 96] }, picture('ui/task/treasure_chest')),
      ),
      node('boxDot', { at: [52, 52], size: [32, 32] }, picture('ui/common/red_dot')),
    ),
  ),
  taskList(
    taskRow(
      { icon: ref('icon', ItemIcon), exp_lb: ref('exp_lb', GameLabel) },
      12,
      itemIcon('icon', { at: [-246, 0], scale: 0.8 }, { touchEnabled: true }),
      text('exp_lb', '', { at: [222, -38], size: [160, 26], fontSize: 20, color: '#7a5c40' }),
    ),
  ),
  emptyTip(),
);
