import { ref } from '../../engine/prefab';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { left, text } from '../../ui/prefabs/texts';
import { SPIRIT_ROW, swapRow } from './spiritRowPrefab';

const [WIDTH] = SPIRIT_ROW;

export default popupFrame(
  'EssenceSwapPopup',
  '更换精魄',
  [640, 920],
  text('caughtKind', '', { at: [-WIDTH / 2, 380], fontSize: 28, color: GOLD, ...left }),
  swapRow('caught', { at: [0, 284] }),
  text('owned', '', { at: [-WIDTH / 2, 180], fontSize: 24, ...left }),
  scrollList('spirits', { at: [0, -142], size: [WIDTH, 592] }, { type: 'vertical', spacingY: 8 }, swapRow('spirit'), {
    itemClassName: 'EssenceSwapItem',
    emptyTip: ref('emptyTip'),
  }),
  text('emptyTip', '还没有这种精怪', { at: [0, -142], fontSize: 26, color: MUTED }),
);
