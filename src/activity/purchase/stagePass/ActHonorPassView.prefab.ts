import { node, ref } from '../../../engine/prefab';
import { heroModel } from '../../../hero/model/heroModelPrefab';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { panel, sceneFrame } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { scrollList } from '../../../ui/prefabs/lists';
import { plate } from '../../../ui/prefabs/pictures';
import { tabBar } from '../../../ui/prefabs/tabs';
import { outlined, text } from '../../../ui/prefabs/texts';
import { actRewardRow } from '../../view/rewardRow';
import { passProgress, passTrack } from '../pass/passTrack';

const [WIDTH, HEIGHT] = [680, 720];
const below = fill({ top: 560, bottom: 0 });

const rewards = passTrack({ size: [WIDTH, HEIGHT] }, { hasProgress: false, buyAt: 150 });
rewards.components.push(below);
rewards.children
  .find(({ name }) => name === 'purchase')!
  .children.push(button('allBtn', '一键领取', { at: [-110, 0], size: [200, 72], color: 'yellow' }));

const tasks = scrollList('tasks', { size: [620, HEIGHT - 116] }, { type: 'vertical', spacingY: 8 }, actRewardRow(), {
  itemClassName: 'ActRewardStateItem',
  emptyTip: ref('noTasks'),
});
tasks.children.push(text('noTasks', '暂无挑战', { fontSize: 26, color: MUTED }));
tasks.components.push(fill({ top: 560, bottom: 116 }));

export default sceneFrame(
  'ActHonorPassView',
  '荣耀令',
  'ui/bg/bg_autumn_honour',
  node(
    'scene',
    { size: [WIDTH, 270] },
    fill({ top: 100 }),
    heroModel('hero', { at: [-180, -120], scale: 1.2 }, { code: 41000401 }),
    node(
      'sign',
      { at: [150, 10], size: [300, 170] },
      plate('ui/common/shade'),
      outlined('signText', '高级密令', { at: [0, 54], fontSize: 32, color: GOLD }),
      outlined('lb_time', '', { at: [0, 12], fontSize: 24 }),
      button('paidBtn', '查看奖励', { at: [0, -42], size: [170, 60], fontSize: 26, color: 'blue' }),
    ),
  ),
  panel('progress', { size: [WIDTH, 100] }, fill({ top: 374 }), ...passProgress(0)),
  node('tabArea', { size: [WIDTH, 68] }, fill({ top: 484 }), tabBar('tabBar', { tab: [300, 64], spacing: 8 })),
  panel('ground', { size: [WIDTH, HEIGHT] }, fill({ top: 548, bottom: 88 })),
  rewards,
  tasks,
);
