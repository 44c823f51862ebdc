import { node } from '../../engine/prefab';
import { costList } from '../../ui/common/cost/costPrefabs';
import { dialogFrame, FAINT } from '../../ui/common/dialog/dialogFrame';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { numStepper } from '../../ui/common/stepper/stepperPrefab';
import { button } from '../../ui/prefabs/buttons';
import { INK, MUTED } from '../../ui/prefabs/colors';
import { panel } from '../../ui/prefabs/frames';
import { left, outlined, text } from '../../ui/prefabs/texts';

const WIDTH = 520;

export default dialogFrame(
  'ItemExchangePopup',
  '兑 换',
  600,
  panel(
    'thing',
    { size: [WIDTH, 150] },
    itemIcon('itemIcon', { at: [-184, 0] }, { showNum: false }),
    outlined('lb_name', '', { at: [-112, 38], size: [340, 40], ...left, fontSize: 30 }),
    text('lb_kind', '', { at: [-112, -2], ...left, fontSize: 24, color: MUTED }),
    text('lb_num', '', { at: [-112, -40], ...left, fontSize: 24 }),
  ),
  text('lb_desc', '', { size: [WIDTH, 30], overflow: 'resizeHeight', fontSize: 24, color: INK }),
  text('lb_remain', '', { size: [WIDTH, 32], fontSize: 24, color: INK }),
  numStepper('stepper'),
  costList('costs'),
  text('lb_tips', '', { size: [WIDTH, 30], fontSize: 22, color: FAINT }),
  node('buttons', { size: [WIDTH, 76] }, button('btn_ope', '', { color: 'green' })),
);
