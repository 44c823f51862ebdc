/*
 * Lays out the popup that asks whether to end a binding: the two hero icons, a hint and the
 * buttons. VoidUnbindPopup finds its parts by the node names given here, so both have to change
 * together.
 */
import { node } from '../../engine/prefab';
import { button, costButton } from '../../ui/prefabs/buttons';
import { columnPopup } from '../../ui/prefabs/frames';
import { row } from '../../ui/prefabs/layouts';
import { text } from '../../ui/prefabs/texts';
import { heroChange } from './changePrefabs';

export default columnPopup(
  'VoidUnbindPopup',
  '解除绑定',
  { width: 620, spacing: 24 },
  heroChange({ showLevel: false }),
  text('hint', '解除后，灵将不再拥有绑定灵将的星级和等级', { size: [540, 32], fontSize: 24 }),
  node(
    'buttons',
    { size: [0, 92] },
    row(32),
    button('cancelBtn', '取消'),
    costButton('unbindBtn', '解除绑定', { color: 'red' }),
  ),
);
