import { comp, node } from '../../../engine/prefab';
import { SpineModelComponent } from '../../../ui/common/model/SpineModelComponent';
import { GOLD } from '../../../ui/prefabs/colors';
import { plate } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';

/** It reaches from its place to the middle of the screen. */
export default node(
  'SkillNameEffect',
  node('bg', { at: [150, 0], size: [330, 84] }, plate('ui/common/title_bar')),
  node('role', { at: [60, -40] }, comp(SpineModelComponent, { scale: 0.6 })),
  outlined('skillName', '', { at: [195, 4], size: [170, 44], fontSize: 30, color: GOLD }),
);
