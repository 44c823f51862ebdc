import { node } from '../../engine/prefab';
import { iconButton, sideButton } from '../../ui/prefabs/buttons';
import { row } from '../../ui/prefabs/layouts';
import { sprite } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { duelPanel } from './duelPrefabs';

export default duelPanel('CrossDuelView', {
  title: '',
  price: node(
    'tries',
    { size: [0, 44] },
    row(8),
    text('triesCaption', '挑战次数', { fontSize: 22 }),
    sprite('ticketIcon', { size: [42, 42] }),
    outlined('times', '', { fontSize: 28 }),
    iconButton('buyBtn', 'ui/common/btn_plus', { size: [40, 40] }),
  ),
  buttons: [sideButton('peak', '强者之巅', 'icon/season')],
});
