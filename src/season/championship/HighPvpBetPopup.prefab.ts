import { node } from '../../engine/prefab';
import { dialogFrame, FAINT } from '../../ui/common/dialog/dialogFrame';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { numStepper } from '../../ui/common/stepper/stepperPrefab';
import { costButton } from '../../ui/prefabs/buttons';
import { INK } from '../../ui/prefabs/colors';
import { text } from '../../ui/prefabs/texts';

export default dialogFrame(
  'HighPvpBetPopup',
  '下 注',
  600,
  text('question', '', { size: [520, 40], fontSize: 28, color: INK }),
  node('chips', { size: [520, 116] }, itemIcon('chipIcon')),
  numStepper('stepper'),
  text('most', '', { fontSize: 22, color: FAINT }),
  costButton('btn_buy', '下注', { color: 'green' }),
);
