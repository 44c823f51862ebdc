import { node } from '../../../engine/prefab';
import { button } from '../../prefabs/buttons';
import { row } from '../../prefabs/layouts';
import { itemGrid } from '../item/itemPrefabs';
import { numStepper } from '../stepper/stepperPrefab';
import { dialogFrame, dialogText } from './dialogFrame';

export default dialogFrame(
  'SweepTimesPopup',
  '扫 荡',
  580,
  dialogText('desc'),
  itemGrid('rewards'),
  numStepper('stepper'),
  node(
    'buttons',
    { size: [0, 72] },
    row(32),
    button('cancelBtn', '取消'),
    button('confirmBtn', '确定', { color: 'green' }),
  ),
);
