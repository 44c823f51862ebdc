import { ResPath } from '../../core/res/ResPath';
import { comp, node } from '../../engine/prefab';
import { plate } from '../../ui/prefabs/pictures';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

export default node(
  'HangupAnimPopup',
  { size: [720, 360] },
  node('bg_img', { size: [720, 360] }, plate('ui/common/panel')),
  node('spine', comp(SpinePlayer, { source: ResPath.spinePath('stage_unlock') })),
);
