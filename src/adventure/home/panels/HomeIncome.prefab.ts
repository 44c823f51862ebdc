import { ResPath } from '../../../core/res/ResPath';
import { comp, node } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { fill } from '../../../ui/prefabs/layouts';
import { plate } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';

export default node(
  'HomeIncome',
  { at: [294, 0], size: [130, 140] },
  fill({ bottom: 118 }),
  node(
    'incomeBtn',
    { size: [130, 140] },
    comp(ColorBtn),
    node(
      'chest',
      { at: [0, -30], scale: 0.5 },
      comp(SpinePlayer, { source: ResPath.spinePath('chest_gold'), defaultAction: 'daiji' }),
    ),
    node('timePlate', { at: [0, -54], size: [118, 34] }, plate('ui/common/shade')),
    outlined('lb_income', '', { at: [0, -54], size: [110, 30], fontSize: 22 }),
    outlined('fullMark', '已满', { at: [40, 50], active: false, fontSize: 24, color: '#ff6a55' }),
  ),
);
