import { Label } from '../../../engine/components/Label';
import { comp, node, ref } from '../../../engine/prefab';
import { GOLD } from '../../prefabs/colors';
import { outlined } from '../../prefabs/texts';
import { SpinePlayer } from '../../widgets/SpinePlayer';
import { NumberRevealTip } from './NumberRevealTip';

export default node(
  'NumberRevealTip',
  comp(NumberRevealTip, {
    back: ref('back', SpinePlayer),
    front: ref('front', SpinePlayer),
    characters: ref('characters'),
    label: ref('number', Label),
  }),
  node('back', comp(SpinePlayer, { source: 'res/spine/title_light/title_light' })),
  node('characters'),
  node('front', comp(SpinePlayer, { source: 'res/effect/shine/shine' })),
  outlined('number', '', { active: false, fontSize: 72, color: GOLD }),
);
