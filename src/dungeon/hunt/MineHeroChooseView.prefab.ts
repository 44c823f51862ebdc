import { teamScreen } from '../../battle/formation/edit/teamScreenPrefab';
import { heroPickCell } from '../../battle/formation/pick/heroPickCellPrefab';
import { button } from '../../ui/prefabs/buttons';
import { PALE } from '../../ui/prefabs/colors';
import { outlined } from '../../ui/prefabs/texts';

export default teamScreen('MineHeroChooseView', '选择灵将', {
  scenery: 'ui/bg/bg_tomb_ground',
  cell: heroPickCell(),
  facts: [outlined('tip', '', { size: [680, 40], fontSize: 26, color: PALE })],
  foot: [button('okBtn', '开 始', { at: [40, 0], size: [240, 76] })],
});
