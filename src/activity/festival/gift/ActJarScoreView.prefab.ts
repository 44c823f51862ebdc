import { node } from '../../../engine/prefab';
import { rewardBubble } from '../../../ui/common/reward/rewardPrefabs';
import { fill } from '../../../ui/prefabs/layouts';
import { picture } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { milestonePage } from './milestonePage';

export default milestonePage(
  'ActJarScoreView',
  'ui/bg/bg_autumn_market',
  '全服罐子积分：',
  node('jar', { at: [0, 150], size: [300, 300] }, picture('ui/thing/sealed_jar_gold')),
  node(
    'foot',
    { size: [680, 60] },
    fill({ bottom: 60 }),
    outlined('hint', '完成【万仙争先】的任务，一起装满聚宝罐', { fontSize: 24 }),
  ),
  rewardBubble('bubble'),
);
