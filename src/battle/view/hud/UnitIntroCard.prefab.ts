import { comp, node } from '../../../engine/prefab';
import { SpineModelComponent } from '../../../ui/common/model/SpineModelComponent';
import { GOLD, PALE } from '../../../ui/prefabs/colors';
import { fill } from '../../../ui/prefabs/layouts';
import { plate } from '../../../ui/prefabs/pictures';
import { left, outlined } from '../../../ui/prefabs/texts';

export default node(
  'UnitIntroCard',
  { size: [720, 1280] },
  fill(),
  node(
    'desc_gp',
    { at: [0, 60] },
    node('bg_img', { size: [800, 330] }, plate('battle/ui/fight_band')),
    node('stage', { at: [180, -80] }, node('model', comp(SpineModelComponent))),
    node(
      'moving',
      node(
        'name_gp',
        outlined('nameLabel', '', { at: [-190, 50], size: [330, 74], fontSize: 56, color: GOLD, ...left }),
        outlined('titleLabel', '', {
          at: [-190, -24],
          size: [330, 70],
          fontSize: 24,
          lineHeight: 34,
          color: PALE,
          ...left,
        }),
      ),
    ),
  ),
);
