import { node } from '../../../engine/prefab';
import { button } from '../../../ui/prefabs/buttons';
import { MUTED } from '../../../ui/prefabs/colors';
import { titleBar } from '../../../ui/prefabs/frames';
import { outlined } from '../../../ui/prefabs/texts';
import { talentCard } from './talentCardPrefab';

export default node(
  'CanyonSelectBuffPopup',
  { size: [720, 900] },
  titleBar('选择天赋', { at: [0, 400] }),
  outlined('countdown', '', { at: [0, -176], fontSize: 26 }),
  button('confirmBtn', '确定', { at: [0, -240], color: 'green', active: false }),
  node(
    'quickGet',
    { at: [0, -360] },
    button('takeAllBtn', '一键获取', { color: 'blue' }),
    outlined('takeAllTip', '一次获得所有待选天赋', { at: [0, -58], fontSize: 22, color: MUTED }),
  ),
  ...[1, 2, 3].map(i => talentCard(`item0${i}`, {}, { touchable: true })),
);
