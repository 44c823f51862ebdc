import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { HeroTrialStageCell } from './HeroTrialStageCell';

/** A `HeroTrialStageCell`. */
export const stageCell = (): PrefabNode =>
  node(
    'stage',
    { size: [120, 150] },
    comp(ScaleButton),
    comp(HeroTrialStageCell, {
      look: ref('look'),
      frame: ref('frame', GameSprite),
      icon: ref('icon', GameSprite),
      number: ref('lb_id', GameLabel),
      selection: ref('selection'),
      passedMark: ref('passed'),
    }),
    node('look', { at: [0, 14] }, sprite('frame', { size: [110, 110] }), sprite('icon', { size: [88, 88] })),
    node('selection', { at: [0, 14], size: [122, 122], active: false }, plate('ui/common/selection')),
    node('passed', { at: [0, 14], scale: 0.55, active: false }, picture('ui/common/passed')),
    outlined('lb_id', '', { at: [0, -58], fontSize: 26 }),
  );
