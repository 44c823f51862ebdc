/*
 * Lays out the reward panel from top to bottom: title ribbon, tip, scrolling list of bands with
 * its text for no entries, and the player's own place.
 */
import { node } from '../../../engine/prefab';
import { MUTED } from '../../prefabs/colors';
import { text } from '../../prefabs/texts';
import { bandRow, emptyTip, ownPlace, PANEL, panelTitle, rankList } from './rankPrefabs';

export default node(
  'RankRewardPanel',
  { size: PANEL },
  panelTitle(404),
  text('tipLb', '', { at: [0, 344], size: [600, 28], fontSize: 20, color: MUTED }),
  rankList(322, 620, bandRow('cell'), 'RankRewardDataComponent'),
  emptyTip(0),
  ownPlace(),
);
