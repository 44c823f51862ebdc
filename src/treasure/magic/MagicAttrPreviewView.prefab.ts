import { node } from '../../engine/prefab';
import { skillIcon } from '../../ui/common/skill/skillPrefabs';
import { MUTED } from '../../ui/prefabs/colors';
import { columnPopup } from '../../ui/prefabs/frames';
import { column } from '../../ui/prefabs/layouts';
import { layoutList } from '../../ui/prefabs/lists';
import { text } from '../../ui/prefabs/texts';
import { gearAttr } from '../gearPrefabs';

export default columnPopup(
  'MagicAttrPreviewView',
  '随机属性预览',
  { width: 600, spacing: 20 },
  layoutList('attrs', { size: [540, 0] }, { type: 'vertical' }, gearAttr('attr', 540, 350)),
  node(
    'skillBox',
    column(16, 0, 36),
    text('skillsTitle', '【可能获得的技能】', { fontSize: 24, color: MUTED }),
    layoutList(
      'skills',
      { size: [0, 150], anchor: [0.5, 0.5] },
      { type: 'horizontal', spacingX: 60 },
      skillIcon('skill', {}, { named: true }),
      { itemComponentName: 'SkillTipIcon' },
    ),
  ),
);
