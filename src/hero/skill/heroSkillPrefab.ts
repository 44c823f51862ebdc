import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { SkillTipIcon } from '../../ui/common/skill/SkillTipIcon';
import { skillIcon } from '../../ui/common/skill/skillPrefabs';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { picture, plate } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { SkillIcon } from './SkillIcon';
import { SkillRowCell } from './SkillRowCell';

/** The icon of a hero's skill: `heroSkillIcon('skill1', { at: [0, 40] }, { named: true })`. */
export const heroSkillIcon = (name: string, props: NodeProps = {}, { named = false, noTip = false } = {}): PrefabNode =>
  skillIcon(
    name,
    props,
    { named, cls: SkillIcon, fields: { noTip, awakeNode: ref(`${name}Awake`) } },
    node(`${name}Awake`, { at: [30, 46], active: false }, picture('ui/skill/skill_mark_awakened')),
  );

/** The cell of a list of skills. */
export const skillRow = (name: string, width = 600): PrefabNode =>
  node(
    name,
    { size: [width, 140] },
    plate('ui/common/panel'),
    comp(SkillRowCell, {
      icon: ref(`${name}Icon`, SkillTipIcon),
      nameLabel: ref(`${name}Name`, GameLabel),
      descLabel: ref(`${name}Desc`, GameLabel),
      extraLabel: ref(`${name}Extra`, GameLabel),
    }),
    skillIcon(`${name}Icon`, { at: [72 - width / 2, 0] }),
    outlined(`${name}Name`, '', { at: [144 - width / 2, 44], fontSize: 26, color: GOLD, ...left }),
    text(`${name}Extra`, '', { at: [width / 2 - 16, 44], anchor: [1, 0.5], fontSize: 22, color: MUTED }),
    text(`${name}Desc`, '', {
      at: [144 - width / 2, 22],
      size: [width - 160, 84],
      anchor: [0, 1],
      horizontalAlign: 'left',
      verticalAlign: 'top',
      fontSize: 22,
      wrap: true,
    }),
  );
