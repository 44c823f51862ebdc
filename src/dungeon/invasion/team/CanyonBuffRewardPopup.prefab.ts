import { ResPath } from '../../../core/res/ResPath';
import { comp, node } from '../../../engine/prefab';
import { button } from '../../../ui/prefabs/buttons';
import { column } from '../../../ui/prefabs/layouts';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { talentList } from './talentListPrefab';

export default node(
  'CanyonBuffRewardPopup',
  { size: [720, 0] },
  column(28),
  node(
    'titlePlace',
    { size: [720, 240] },
    node('title', comp(SpinePlayer, { source: ResPath.spinePath('celebration') })),
  ),
  talentList('talents'),
  button('confirmBtn', '确定', { color: 'green' }),
);
