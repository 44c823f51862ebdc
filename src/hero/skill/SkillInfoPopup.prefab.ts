import { node } from '../../engine/prefab';
import starBar from '../../ui/common/item/StarBar.prefab';
import { skillText, skillTip } from '../../ui/common/skill/skillPrefabs';
import { column } from '../../ui/prefabs/layouts';
import { left, outlined } from '../../ui/prefabs/texts';
import { heroSkillIcon } from './heroSkillPrefab';

const WIDTH = 500;

export default skillTip(
  'SkillInfoPopup',
  heroSkillIcon('head', { at: [-192, 0] }, { noTip: true }),
  outlined('descTitle', '', { size: [WIDTH, 36], fontSize: 26, horizontalAlign: 'left' }),
  skillText('desc'),
  node(
    'awakened',
    { size: [WIDTH, 0] },
    column(12),
    node(
      'awakenedTitle',
      { size: [WIDTH, 44] },
      outlined('awakenedText', '【觉醒技能】', { at: [-WIDTH / 2, 0], fontSize: 26, color: '#e86dc4', ...left }),
      node('stars', starBar),
    ),
    skillText('awakenedDesc', '#e86dc4'),
  ),
);
