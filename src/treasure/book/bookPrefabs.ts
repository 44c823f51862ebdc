import { type NodeProps, type PrefabNode, ref } from '../../engine/prefab';
import { skillIcon } from '../../ui/common/skill/skillPrefabs';
import { GOLD } from '../../ui/prefabs/colors';
import { outlined } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { BookSkillItem } from './BookSkillItem';

/** What the tabs of `CelestialBookView` have room for, on a dark ground. */
export const PANEL = [688, 430] as const;
/** Their button, at the foot. */
export const bottom = { at: [0, -160], size: [260, 92], fontSize: 28 } as const;

/** A `BookSkillItem` with its name. */
export const bookSkill = (name: string, props: NodeProps = {}): PrefabNode =>
  skillIcon(
    name,
    props,
    { named: true, cls: BookSkillItem, fields: { level: ref(`${name}Level`, GameLabel) } },
    outlined(`${name}Level`, '', { at: [50, -40], anchor: [1, 0.5], fontSize: 22, color: GOLD }),
  );
