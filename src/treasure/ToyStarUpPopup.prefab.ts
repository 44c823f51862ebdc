import { node } from '../engine/prefab';
import { itemIcon } from '../ui/common/item/ItemIcon.prefab';
import { costNeed } from '../ui/common/item/itemPrefabs';
import { skillIcon } from '../ui/common/skill/skillPrefabs';
import { button } from '../ui/prefabs/buttons';
import { GOLD } from '../ui/prefabs/colors';
import { columnPopup } from '../ui/prefabs/frames';
import { row } from '../ui/prefabs/layouts';
import { layoutList } from '../ui/prefabs/lists';
import { picture } from '../ui/prefabs/pictures';
import { outlined } from '../ui/prefabs/texts';
import { skillRise, starRows } from './toyStarPrefabs';

export default columnPopup(
  'ToyStarUpPopup',
  '宝物升星',
  { width: 620, spacing: 20 },
  node(
    'icons',
    { size: [0, 150] },
    row(48),
    itemIcon('curIcon', { scale: 1.3 }, { showNum: false }),
    node('arrow', picture('ui/common/arrow_right')),
    itemIcon('nextIcon', { scale: 1.3 }, { showNum: false }),
  ),
  starRows('rows'),
  skillRise(),
  layoutList(
    'ownSkills',
    { size: [0, 150] },
    { type: 'horizontal', spacingX: 32 },
    skillIcon('ownSkill', {}, { named: true }),
    { itemComponentName: 'SkillTipIcon' },
  ),
  layoutList('costs', { size: [0, 146] }, { type: 'horizontal', spacingX: 32 }, costNeed('need'), {
    itemComponentName: 'CostNeedItem',
  }),
  button('starBtn', '升 星', { size: [240, 76], color: 'green' }),
  outlined('fullLabel', '已满星', { fontSize: 36, color: GOLD }),
);
