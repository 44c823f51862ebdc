import { bandRow, emptyTip, rankList } from '../../../ui/common/rank/rankPrefabs';
import { MUTED } from '../../../ui/prefabs/colors';
import { popupFrame } from '../../../ui/prefabs/frames';
import { tabBar } from '../../../ui/prefabs/tabs';
import { text } from '../../../ui/prefabs/texts';

export default popupFrame(
  'RaceRankPopup',
  '',
  [672, 920],
  tabBar('tabbar', { at: [0, 370], tab: [200, 68] }),
  text('act23Lb', '', { at: [0, 308], size: [616, 28], fontSize: 22, color: MUTED }),
  rankList(280, 712, bandRow('cell'), 'RankRewardDataComponent'),
  emptyTip(0),
);
