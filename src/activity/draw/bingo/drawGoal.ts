import { ResPath } from '../../../core/res/ResPath';
import { comp, node, ref } from '../../../engine/prefab';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { picture } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { CultivateProgressRewardItem } from './CultivateProgressRewardItem';

/** What a number of draws brings, above its place on the bar. */
export const drawGoal = node(
  'goal',
  { size: [0, 90] },
  comp(CultivateProgressRewardItem, {
    icon: ref('goalIcon', ItemIcon),
    drawsLb: ref('goalDraws', GameLabel),
    gotSign: ref('goalGot'),
    glow: ref('goalGlow'),
    dot: ref('goalDot'),
  }),
  node(
    'goalGlow',
    { scale: 0.5 },
    comp(SpinePlayer, { source: ResPath.effectPath('halo_gold'), defaultAction: 'idle' }),
  ),
  itemIcon('goalIcon', { scale: 0.6 }, { touchEnabled: true }),
  outlined('goalDraws', '', { at: [0, -46], fontSize: 20 }),
  node('goalGot', { scale: 0.7 }, picture('ui/common/tick')),
  node('goalDot', { at: [28, 28], scale: 0.7 }, picture('ui/common/red_dot')),
);
