import { node } from '../../../engine/prefab';
import { GOLD, MUTED } from '../../prefabs/colors';
import { panel } from '../../prefabs/frames';
import { text } from '../../prefabs/texts';
import { bandRow, emptyTip, ownPlace, PANEL, panelTitle, rankList, rewardStrip } from './rankPrefabs';

export default node(
  'RankExtraRewardPanel',
  { size: PANEL },
  panelTitle(404),
  text('tipLb', '', { at: [0, 344], size: [600, 28], fontSize: 20, color: MUTED }),
  panel(
    'top',
    { at: [0, 262], size: [616, 124] },
    text('topLb', '', { at: [-210, 0], size: [170, 80], fontSize: 26, color: GOLD }),
    rewardStrip('topRewards', { at: [-100, 0] }),
  ),
  rankList(190, 490, bandRow('cell'), 'RankRewardDataComponent'),
  emptyTip(-60),
  ownPlace(),
);
