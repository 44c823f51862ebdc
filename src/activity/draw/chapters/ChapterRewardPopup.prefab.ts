/*
 * Lays out the popup with the chapter rewards: a row template, and a frame that holds a scrolling
 * list of such rows with a note below.
 */
import { comp, node, ref } from '../../../engine/prefab';
import { RewardStrip } from '../../../ui/common/rank/RewardStrip';
import { rewardStrip } from '../../../ui/common/rank/rankPrefabs';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { scrollList } from '../../../ui/prefabs/lists';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { left, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { actPopup } from '../../view/actPage';
import { ChapterRewardRow } from './ChapterRewardRow';

/**
 * The refs tie the component's fields to the children by name, so a child and its ref have to be
 * renamed together.
 */
const row = node(
  'row',
  { size: [624, 116] },
  plate('ui/common/row'),
  comp(ChapterRewardRow, {
    chapter: ref('rowChapter', GameLabel),
    rewards: ref('rowRewards', RewardStrip),
    check: ref('rowCheck'),
  }),
  text('rowChapter', '', { at: [-286, 0], size: [130, 40], fontSize: 28, color: GOLD, ...left }),
  rewardStrip('rowRewards', { at: [-160, 0], size: [376, 96] }),
  node('rowCheck', { at: [256, 0] }, picture('ui/common/tick')),
);

/**
 * The row class is named by a string here and has to follow a renaming. Three rows fit the list: 3
 * * 116 + 2 * 8 = 364 of 368.
 */
export default actPopup(
  'ChapterRewardPopup',
  '章节奖励',
  'spring_road',
  [680, 720],
  scrollList('list', { at: [0, -90], size: [624, 368] }, { type: 'vertical', spacingY: 8 }, row, {
    itemClassName: 'ChapterRewardRow',
  }),
  text('note', '注意：第6章起行动消耗增加，奖励提升', { at: [0, -316], fontSize: 22, color: MUTED }),
);
