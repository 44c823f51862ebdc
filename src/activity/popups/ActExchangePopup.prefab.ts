import { costList } from '../../ui/common/cost/costPrefabs';
import { dialogFrame } from '../../ui/common/dialog/dialogFrame';
import { itemGrid } from '../../ui/common/item/itemPrefabs';
import { numStepper } from '../../ui/common/stepper/stepperPrefab';
import { costButton } from '../../ui/prefabs/buttons';
import { INK } from '../../ui/prefabs/colors';
import { text } from '../../ui/prefabs/texts';

export default dialogFrame(
  'ActExchangePopup',
  '',
  600,
  costList('topBar'),
  text('lb_name', '', { size: [480, 40], fontSize: 30, color: INK }),
  itemGrid('rewards'),
  numStepper('stepper'),
  costButton('btn_buy', ''),
);
