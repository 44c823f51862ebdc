import { teamScreen } from '../../battle/formation/edit/teamScreenPrefab';
import { heroPickCell } from '../../battle/formation/pick/heroPickCellPrefab';
import { node } from '../../engine/prefab';
import { iconButton } from '../../ui/prefabs/buttons';
import { picture, plate } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';

export default teamScreen('LineupView', '出战阵容', {
  top: [iconButton('helpBtn', 'ui/common/btn_help', { at: [300, 0] })],
  facts: [
    node(
      'lockedNote',
      { size: [400, 48] },
      plate('ui/common/shade'),
      node('lockedSign', { at: [-150, 0], scale: 0.5 }, picture('ui/common/lock')),
      outlined('lockedText', '阵容已锁定，本轮以此出战', { at: [20, 0], fontSize: 24 }),
    ),
  ],
  cell: heroPickCell(),
});
