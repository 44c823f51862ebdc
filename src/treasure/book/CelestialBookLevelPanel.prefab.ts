import { node } from '../../engine/prefab';
import { attrRow } from '../../ui/common/attr/attrPrefabs';
import { valueBar } from '../../ui/prefabs/bars';
import { costButton } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { layoutList } from '../../ui/prefabs/lists';
import { outlined } from '../../ui/prefabs/texts';
import { bookSkill, bottom, PANEL } from './bookPrefabs';

export default node(
  'CelestialBookLevelPanel',
  { size: PANEL },
  valueBar('bar', { at: [0, 168], size: [560, 30] }),
  layoutList(
    'attrs',
    { at: [0, 142], size: [648, 0], anchor: [0.5, 1] },
    { type: 'grid', spacingX: 16 },
    attrRow('attr', { size: [316, 42] }),
  ),
  layoutList('skills', { at: [0, -10], size: [0, 110] }, { type: 'horizontal', spacingX: 60 }, bookSkill('skill'), {
    itemComponentName: 'BookSkillItem',
  }),
  costButton('button', '', { ...bottom, color: 'green' }),
  outlined('maxLabel', '已满级', { at: bottom.at, fontSize: 30, color: GOLD }),
);
