import { node } from '../../engine/prefab';
import starBar from '../../ui/common/item/StarBar.prefab';
import { skillIcon, skillText } from '../../ui/common/skill/skillPrefabs';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { glanceFrame } from '../../ui/prefabs/frames';
import { picture } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';

const WIDTH = 500;

export default glanceFrame(
  'AwakeSkillPreviewView',
  '技能觉醒',
  { width: WIDTH + 80, spacing: 20 },
  node(
    'skill',
    { size: [WIDTH, 110] },
    skillIcon('head', { at: [-192, 0] }, { fields: { noTip: true } }),
    outlined('skillName', '', { at: [-116, 22], size: [320, 44], fontSize: 32, color: GOLD, ...left }),
    text('skillType', '', { at: [-116, -22], fontSize: 24, color: MUTED, ...left }),
  ),
  skillText('desc'),
  node('becomes', { size: [40, 40], angle: -90 }, picture('ui/common/arrow_right')),
  node('stars', { size: [WIDTH, 44] }, starBar),
  skillText('awakenedDesc', '#e86dc4'),
);
