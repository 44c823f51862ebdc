import { ResPath } from '../../../core/res/ResPath';
import { comp, node, ref } from '../../../engine/prefab';
import { GOLD } from '../../../ui/prefabs/colors';
import { row } from '../../../ui/prefabs/layouts';
import { layoutList } from '../../../ui/prefabs/lists';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { left, outlined, right, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { successWindow } from '../../obtain/successPrefab';
import { NameValueRow } from './NameValueRow';

const ROW = [540, 46] as const;

const gain = node(
  'gain',
  { size: ROW },
  plate('ui/common/shade'),
  comp(NameValueRow, { nameLabel: ref('gainName', GameLabel), valueLabel: ref('gainValue', GameLabel) }),
  text('gainName', '', { at: [-250, 0], fontSize: 26, ...left }),
  text('gainValue', '', { at: [250, 0], fontSize: 26, color: GOLD, ...right }),
);

/** What the element was, and what it is. */
const levels = node(
  'levels',
  { size: [0, 48] },
  row(16),
  outlined('oldLabel', '', { fontSize: 30 }),
  node('levelArrow', { scale: 0.6 }, picture('ui/common/arrow_right')),
  outlined('newLabel', '', { fontSize: 30, color: GOLD }),
);

export default successWindow('SoulCastResultPopup', ResPath.spinePath('soulcast_success'), {
  above: [levels],
  hint: '点击任意位置关闭',
  below: [layoutList('gains', { size: [ROW[0], 0] }, { type: 'vertical', spacingY: 4 }, gain)],
});
