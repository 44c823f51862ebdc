import { ResPath } from '../../core/res/ResPath';
import { comp, node } from '../../engine/prefab';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { plate } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

export default node(
  'FriendPetCatchSuccessPopup',
  { size: [640, 560] },
  node('band', { at: [0, -30], size: [720, 470] }, plate('ui/common/panel')),
  node(
    'light',
    { at: [0, 60], scale: 3 },
    comp(SpinePlayer, { source: ResPath.effectPath('gold_light'), defaultAction: 'daiji' }),
  ),
  node('headline', { at: [0, 60], scale: 1.2 }, comp(SpinePlayer, { source: ResPath.spinePath('caught_success') })),
  node(
    'nameGroup',
    { at: [0, -154], size: [420, 112] },
    plate('ui/common/shade'),
    outlined('petName', '', { at: [0, 24], size: [380, 48], fontSize: 34, color: GOLD }),
    text('countdown', '', { at: [0, -28], fontSize: 24, color: MUTED }),
  ),
);
