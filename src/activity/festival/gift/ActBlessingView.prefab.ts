import { node } from '../../../engine/prefab';
import { costList } from '../../../ui/common/cost/costPrefabs';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { rewardBubble } from '../../../ui/common/reward/rewardPrefabs';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { fill } from '../../../ui/prefabs/layouts';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { milestonePage } from './milestonePage';

export default milestonePage(
  'ActBlessingView',
  'ui/bg/bg_night_lanterns',
  '已点亮',
  node('lamps', { at: [0, 120], size: [260, 260] }, picture('ui/thing/lantern_red')),
  node(
    'top',
    { at: [260, 210], size: [140, 176] },
    plate('ui/common/shade'),
    outlined('topText', '终极奖励', { at: [0, 64], fontSize: 24, color: GOLD }),
    itemIcon('topReward', { at: [0, -14] }, { touchEnabled: true }),
    node('topGot', { at: [0, -14], size: [72, 72] }, picture('ui/common/got')),
  ),
  node(
    'foot',
    { size: [400, 140] },
    fill({ bottom: 14 }),
    costList('owned', { at: [0, 48] }),
    button('donateBtn', '点灯祈福', { at: [0, -20], size: [240, 80], color: 'green' }),
  ),
  rewardBubble('bubble'),
);
