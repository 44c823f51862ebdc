import { Label } from '../../../engine/components/Label';
import { comp, node, ref } from '../../../engine/prefab';
import { RewardStrip } from '../../../ui/common/rank/RewardStrip';
import { rewardStrip } from '../../../ui/common/rank/rankPrefabs';
import { GOLD } from '../../../ui/prefabs/colors';
import { columnPopup } from '../../../ui/prefabs/frames';
import { layoutList } from '../../../ui/prefabs/lists';
import { plate } from '../../../ui/prefabs/pictures';
import { left, text } from '../../../ui/prefabs/texts';
import { ActRoundPreviewItem } from './ActRoundPreviewItem';

const ROW = [544, 148] as const;

const task = node(
  'task',
  { size: ROW },
  plate('ui/common/row'),
  comp(ActRoundPreviewItem, { title: ref('taskTitle', Label), list: ref('rewards', RewardStrip) }),
  text('taskTitle', '', { at: [-248, 48], size: [500, 34], fontSize: 26, color: GOLD, ...left }),
  rewardStrip('rewards', { at: [-248, -20], size: [496, 96] }),
);

export default columnPopup(
  'ActRoundPreviewPopup',
  '下轮预览',
  { width: 600, spacing: 16 },
  layoutList('list', { size: [ROW[0], 0] }, { type: 'vertical', spacingY: 8 }, task),
);
