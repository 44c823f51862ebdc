import { ResPath } from '../../core/res/ResPath';
import { comp, node } from '../../engine/prefab';
import { GOLD } from '../../ui/prefabs/colors';
import { fill } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

export default node(
  'RoundBannerView',
  { size: [720, 1280] },
  fill(),
  node(
    'content',
    { at: [0, 120], size: [720, 300] },
    node('light', { at: [0, -150] }, comp(SpinePlayer, { source: ResPath.effectPath('halo_gold') })),
    node('call', comp(SpinePlayer, { source: ResPath.spinePath('battle_banner') })),
    node('ribbon', { at: [0, -150], size: [420, 76] }, plate('ui/common/title_bar')),
    outlined('round', '', { at: [0, -146], size: [300, 56], fontSize: 40, color: GOLD }),
  ),
);
