import { ref } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { text } from '../../ui/prefabs/texts';
import { choiceMarks, magicRow } from '../magic/magicPrefabs';
import { MagicTranSelectItemComp } from './MagicTranSelectItemComp';

const row = magicRow(
  'thing',
  MagicTranSelectItemComp,
  { lockImg: ref('lock'), chosen: ref('chosen') },
  ...choiceMarks(),
);

export default popupFrame(
  'MagicTranSelectView',
  '神兵选择',
  [660, 1080],
  text('needLabel', '', { at: [0, 462], size: [600, 36], fontSize: 24, color: GOLD }),
  scrollList('things', { at: [0, 16], size: [592, 840] }, { type: 'vertical', spacingY: 8 }, row, {
    itemClassName: 'MagicTranSelectItemComp',
    emptyTip: ref('emptyTip'),
  }),
  text('emptyTip', '暂无可用于突破的神兵', { fontSize: 26, color: MUTED }),
  button('btnSure', '确 定', { at: [0, -474], size: [240, 76], color: 'green' }),
);
