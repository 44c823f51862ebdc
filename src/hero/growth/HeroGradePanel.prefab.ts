import { node } from '../../engine/prefab';
import { button, costButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { row } from '../../ui/prefabs/layouts';
import { layoutList } from '../../ui/prefabs/lists';
import { sprite } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { heroSkillIcon } from '../skill/heroSkillPrefab';
import { PANEL, rollingAttr } from './growthPrefabs';

const attr = { size: [316, 46], fontSize: 26 } as const;

export default node(
  'HeroGradePanel',
  { size: PANEL },
  node(
    'who',
    { at: [-328, 198], size: [0, 48], anchor: [0, 0.5] },
    row(10),
    sprite('classIcon', { size: [48, 48] }),
    text('className', '', { fontSize: 26 }),
    outlined('level', '', { fontSize: 30, color: GOLD }),
    text('voidHint', '未绑定灵将', { fontSize: 24, color: MUTED }),
  ),
  button('attrBtn', '详细属性', { at: [254, 198], size: [144, 52], color: 'blue', fontSize: 24 }),
  layoutList(
    'attrs',
    { at: [0, 162], size: [648, 0], anchor: [0.5, 1] },
    { type: 'grid', spacingX: 16, spacingY: 6 },
    rollingAttr('attr', attr),
  ),
  layoutList(
    'skills',
    { at: [0, -4], size: [0, 110] },
    { type: 'horizontal', spacingX: 50 },
    heroSkillIcon('skill', {}, { named: true }),
    { itemComponentName: 'SkillIcon' },
  ),
  button('skinBtn', '皮肤', { at: [-240, -180], size: [140, 60], color: 'blue', fontSize: 24 }),
  costButton('levelBtn', '', { at: [0, -178], size: [260, 96], fontSize: 28 }),
  outlined('maxLabel', '已达最高等级', { at: [0, -178], fontSize: 30, color: GOLD }),
  button('voidBtn', '虚空绑定', { at: [240, -180], size: [150, 60], color: 'purple', fontSize: 24 }),
);
