import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { riseRow } from '../../ui/common/attr/attrPrefabs';
import { SkillTipIcon } from '../../ui/common/skill/SkillTipIcon';
import { skillIcon } from '../../ui/common/skill/skillPrefabs';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { layoutList } from '../../ui/prefabs/lists';
import { picture, plate } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { SkillRiseItem } from './SkillRiseItem';

const skillRow = (width: number): PrefabNode =>
  node(
    'skillRise',
    { size: [width, 84] },
    plate('ui/common/shade'),
    comp(SkillRiseItem, {
      before: ref('before'),
      oldIcon: ref('oldSkill', SkillTipIcon),
      oldLevel: ref('oldLevel', GameLabel),
      icon: ref('newSkill', SkillTipIcon),
      level: ref('newLevel', GameLabel),
      nameLabel: ref('skillName', GameLabel),
    }),
    text('skillText', '技能提升', { at: [16 - width / 2, 0], fontSize: 24, color: MUTED, ...left }),
    text('skillName', '', { at: [128 - width / 2, 0], size: [170, 34], fontSize: 26, color: GOLD, ...left }),
    node(
      'before',
      { at: [width / 2 - 190, 0] },
      skillIcon('oldSkill', { scale: 0.66 }),
      outlined('oldLevel', '', { at: [0, -26], fontSize: 20 }),
      node('skillArrow', { at: [66, 0], scale: 0.6 }, picture('ui/common/arrow_right')),
    ),
    skillIcon('newSkill', { at: [width / 2 - 56, 0], scale: 0.66 }),
    outlined('newLevel', '', { at: [width / 2 - 56, -26], fontSize: 20 }),
  );

/** What a step makes of a thing: "rises" of numbers, and below them of "skills". */
export const castRiseLists = (width: number): [rises: PrefabNode, skills: PrefabNode] => [
  layoutList('rises', { size: [width, 0] }, { type: 'vertical', spacingY: 2 }, riseRow('rise', { size: [width, 46] })),
  layoutList('skills', { size: [width, 0] }, { type: 'vertical', spacingY: 4 }, skillRow(width)),
];
