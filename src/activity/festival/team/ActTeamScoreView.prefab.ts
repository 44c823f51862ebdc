import { rewardBubble } from '../../../ui/common/reward/rewardPrefabs';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { panel } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { left, outlined } from '../../../ui/prefabs/texts';
import { boxTrack } from '../../task/boxes/boxTrack';
import { teamPage } from './teamPage';

export default teamPage(
  'ActTeamScoreView',
  'ui/bg/bg_spring_camp',
  '和道友组队，积分一起算',
  panel(
    'score',
    { size: [692, 280] },
    fill({ bottom: 8 }),
    outlined('total', '', { at: [-326, 100], size: [400, 40], fontSize: 28, color: GOLD, ...left }),
    button('rewardBtn', '目标奖励', { at: [246, 98], size: [160, 60], fontSize: 26, color: 'blue' }),
    boxTrack('goals', { at: [0, -34], size: [660, 170] }),
  ),
  rewardBubble('bubble'),
);
