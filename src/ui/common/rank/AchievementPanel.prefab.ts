import { node } from '../../../engine/prefab';
import { GOLD } from '../../prefabs/colors';
import { text } from '../../prefabs/texts';
import { achievementRow, emptyTip, PANEL, panelTitle, rankList } from './rankPrefabs';

export default node(
  'AchievementPanel',
  { size: PANEL },
  panelTitle(404),
  text('firstLb', '', { at: [-206, 336], size: [180, 32], fontSize: 24, color: GOLD }),
  text('secondLb', '', { at: [92, 336], size: [380, 32], fontSize: 24, color: GOLD }),
  rankList(310, 750, achievementRow('cell'), 'RankRewardRowItem'),
  emptyTip(0),
);
