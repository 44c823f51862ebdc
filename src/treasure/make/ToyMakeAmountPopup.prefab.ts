import { node } from '../../engine/prefab';
import { dialogFrame, dialogText } from '../../ui/common/dialog/dialogFrame';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { button } from '../../ui/prefabs/buttons';
import { row } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';

const step = (name: string, caption: string) => button(name, caption, { size: [84, 60], color: 'blue', fontSize: 26 });

export default dialogFrame(
  'ToyMakeAmountPopup',
  '',
  600,
  itemIcon('item', {}, { touchEnabled: true }),
  dialogText('desc'),
  node(
    'steps',
    { size: [0, 60] },
    row(8),
    step('m10', '最少'),
    step('m1', '-1'),
    node('field', { size: [110, 60] }, plate('ui/common/input'), text('amount', '', { fontSize: 32 })),
    step('a1', '+1'),
    step('a10', '最多'),
  ),
  button('confirmBtn', '炼宝', { color: 'green' }),
);
