import { costList } from '../../../ui/common/cost/costPrefabs';
import { GOLD } from '../../../ui/prefabs/colors';
import { scrollList } from '../../../ui/prefabs/lists';
import { left, outlined } from '../../../ui/prefabs/texts';
import { actPopup } from '../../view/actPage';
import { actRewardRow } from '../../view/rewardRow';

export default actPopup(
  'ChapterShopPopup',
  '',
  'spring_market',
  [680, 1000],
  outlined('luckText', '', { at: [-290, 396], fontSize: 26, ...left }),
  outlined('luckTimes', '', { at: [-290, 352], fontSize: 32, color: GOLD, ...left }),
  costList('owned', { at: [290, 284], anchor: [1, 0.5] }),
  scrollList(
    'list',
    { at: [0, -112], size: [624, 700] },
    { type: 'vertical', spacingY: 16, paddingTop: 16 }, // the discounts stand out above the rows
    actRewardRow({ size: [624, 164] }),
    { itemClassName: 'ActRewardStateItem' },
  ),
);
