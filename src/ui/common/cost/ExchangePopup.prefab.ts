import { costButton } from '../../prefabs/buttons';
import { INK } from '../../prefabs/colors';
import { text } from '../../prefabs/texts';
import { dialogFrame, dialogText } from '../dialog/dialogFrame';
import { itemIcon } from '../item/ItemIcon.prefab';
import { numStepper } from '../stepper/stepperPrefab';

export default dialogFrame(
  'ExchangePopup',
  '购 买',
  600,
  text('tipsTxt', '', { size: [480, 40], fontSize: 30, color: INK }),
  itemIcon('itemIcon', {}, { touchEnabled: true }),
  dialogText('desc'),
  numStepper('stepper'),
  costButton('costBtn', ''),
);
