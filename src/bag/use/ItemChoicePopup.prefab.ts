import { node } from '../../engine/prefab';
import { dialogFrame } from '../../ui/common/dialog/dialogFrame';
import { stepButton } from '../../ui/common/stepper/stepperPrefab';
import { button } from '../../ui/prefabs/buttons';
import { INK } from '../../ui/prefabs/colors';
import { row } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { contentsList, WIDTH } from '../detail/infoPrefabs';

export default dialogFrame(
  'ItemChoicePopup',
  '',
  600,
  contentsList(),
  text('lb_desc', '', { size: [WIDTH, 30], overflow: 'resizeHeight', fontSize: 26, color: INK }),
  node(
    'amountRow',
    { size: [0, 56] },
    row(8),
    stepButton('m10', '-10'),
    stepButton('m1', '-1'),
    node('amountBox', { size: [110, 56] }, plate('ui/common/input'), text('amount', '', { fontSize: 28 })),
    stepButton('a1', '+1'),
    stepButton('a10', '+10'),
    button('maxBtn', '最大', { size: [84, 56], color: 'blue', fontSize: 24 }),
  ),
  button('okBtn', '使 用', { color: 'green' }),
);
