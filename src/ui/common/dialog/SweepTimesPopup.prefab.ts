import { itemGrid } from '../item/itemPrefabs';
import { numStepper } from '../stepper/stepperPrefab';
import { dialogButtons, dialogFrame, dialogText } from './dialogFrame';

export default dialogFrame(
  'SweepTimesPopup',
  '扫 荡',
  580,
  dialogText('desc'),
  itemGrid('rewards'),
  numStepper('stepper'),
  dialogButtons(),
);
