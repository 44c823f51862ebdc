import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { text } from '../../ui/prefabs/texts';
import { thingGrid } from './toyPickPrefab';

export default popupFrame(
  'ToyMaterialPopup',
  '选择宝物',
  [680, 900],
  text('needLabel', '', { at: [0, 372], size: [620, 36], fontSize: 24, color: GOLD }),
  ...thingGrid(16, 660, '暂无可用于突破的宝物'),
  button('btnSure', '确 定', { at: [0, -384], size: [240, 76], color: 'green' }),
);
