import { node } from '../../engine/prefab';
import { dialogFrame, FAINT } from '../../ui/common/dialog/dialogFrame';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { numStepper } from '../../ui/common/stepper/stepperPrefab';
import { costButton } from '../../ui/prefabs/buttons';
import { INK } from '../../ui/prefabs/colors';
import { left, text } from '../../ui/prefabs/texts';

export default dialogFrame(
  'ShopBuyPopup',
  '兑 换',
  600,
  node(
    'thing',
    { size: [520, 130] },
    itemIcon('itemIcon', { at: [-200, 0] }, { touchEnabled: true }),
    text('lb_name', '', { at: [-126, 40], size: [380, 40], ...left, fontSize: 30, color: INK }),
    text('lb_desc', '', { at: [-126, -22], size: [380, 76], ...left, fontSize: 22, color: FAINT }),
  ),
  numStepper('stepper'),
  costButton('btn_buy', '兑换', { color: 'green' }),
);
