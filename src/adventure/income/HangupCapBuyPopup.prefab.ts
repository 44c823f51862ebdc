import { node } from '../../engine/prefab';
import { dialogFrame, FAINT } from '../../ui/common/dialog/dialogFrame';
import { button } from '../../ui/prefabs/buttons';
import { INK } from '../../ui/prefabs/colors';
import { row } from '../../ui/prefabs/layouts';
import { picture } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';

export default dialogFrame(
  'HangupCapBuyPopup',
  '延长挂机',
  520,
  text('lb_left', '', { fontSize: 26, color: FAINT }),
  node(
    'gp_hours',
    { size: [0, 60] },
    row(24),
    text('lb_now', '', { fontSize: 36, color: INK }),
    node(
      'gp_next',
      { size: [0, 60] },
      row(24),
      node('arrow', picture('ui/common/arrow_right')),
      text('lb_next', '', { fontSize: 40, color: '#2f7d32' }),
    ),
  ),
  button('buyBtn', '', { size: [240, 72] }),
);
