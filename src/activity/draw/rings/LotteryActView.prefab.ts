import { node } from '../../../engine/prefab';
import { costList } from '../../../ui/common/cost/costPrefabs';
import { costButton, iconButton } from '../../../ui/prefabs/buttons';
import { checkBox } from '../../../ui/prefabs/checkBox';
import { PALE } from '../../../ui/prefabs/colors';
import { popupFrame } from '../../../ui/prefabs/frames';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { outlined, text } from '../../../ui/prefabs/texts';
import { prizePositions } from './LotteryRingPositions';
import { prizeCell } from './prizeCell';

export default popupFrame(
  'LotteryActView',
  '磁石寻宝',
  [700, 1000],
  outlined('lb_time', '', { at: [0, 420], fontSize: 26 }),
  iconButton('helpBtn', 'ui/common/btn_help', { at: [-296, 424] }),
  node(
    'ring',
    { at: [0, -36] },
    node('ground', { at: [0, 84], size: [664, 690] }, plate('ui/common/panel')),
    node('track', { at: [0, 84], size: [388, 408] }, plate('ui/common/row_gold')),
    node('yard', { at: [0, 84], size: [220, 236] }, plate('ui/common/panel')),
    text('earnNote', '活动期间挂机会获得磁石', {
      at: [0, 140],
      size: [140, 64],
      fontSize: 22,
      overflow: 'resizeHeight',
    }),
    text('ownedNote', '当前磁石', { at: [0, 70], fontSize: 24 }),
    costList('owned', { at: [0, 24] }),
    ...prizePositions.map(({ x, y }, i) =>
      node(`lamp${i + 1}`, { at: [x, y], scale: 1.1, active: false }, picture('ui/common/flare_gold')),
    ),
    ...prizePositions.map(({ x, y }, i) => prizeCell(`prize${i + 1}`, { at: [x, y], size: [110, 110] })),
    node('car', { scale: 0.8 }, picture('ui/common/snake_head_blue')),
  ),
  checkBox('skip', '跳过动画', { at: [0, -346], color: PALE }),
  costButton('onceBtn', '激发一次', { at: [-150, -424], size: [250, 96], fontSize: 28 }),
  costButton('tenBtn', '激发十次', { at: [150, -424], size: [250, 96], fontSize: 28, color: 'purple' }),
);
