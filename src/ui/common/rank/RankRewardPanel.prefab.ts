import { node } from '../../../engine/prefab';
import { GOLD, MUTED } from '../../prefabs/colors';
import { panel } from '../../prefabs/frames';
import { text } from '../../prefabs/texts';
import { bandRow, emptyTip, PANEL_SIZE, panelTitle, rankList, rewardStrip } from './rankPrefabs';

export default node(
  'RankRewardPanel',
  { size: PANEL_SIZE },
  panelTitle(404),
  text('tipLb', '', { at: [0, 344], size: [600, 28], fontSize: 20, color: MUTED }),
  rankList(322, 620, bandRow('cell'), 'RankRewardDataComponent'),
  emptyTip(0),
  panel(
    'own',
    { at: [0, -380], size: [616, 140] },
    text('ownCaption', '我的排名', { at: [-210, 30], fontSize: 22, color: MUTED }),
    text('rankLb', '', { at: [-210, -12], size: [170, 40], fontSize: 32, color: GOLD }),
    rewardStrip('ownRewards', { at: [-100, 0] }),
  ),
);
