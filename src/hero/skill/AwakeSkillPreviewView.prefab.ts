import { node } from '../../engine/prefab';
import starBar from '../../ui/common/item/StarBar.prefab';
import { skillIcon, skillText, skillTitle } from '../../ui/common/skill/skillPrefabs';
import { glanceFrame } from '../../ui/prefabs/frames';
import { picture } from '../../ui/prefabs/pictures';

const WIDTH = 500;

export default glanceFrame(
  'AwakeSkillPreviewView',
  '技能觉醒',
  { width: WIDTH + 80, spacing: 20 },
  skillTitle('skill', skillIcon('head', { at: [-192, 0] }, { fields: { noTip: true } })),
  skillText('desc'),
  node('becomes', { size: [40, 40], angle: -90 }, picture('ui/common/arrow_right')),
  node('stars', { size: [WIDTH, 44] }, starBar),
  skillText('awakenedDesc', '#e86dc4'),
);
