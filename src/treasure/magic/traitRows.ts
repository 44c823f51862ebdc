import { SkillTable } from '../../data/tables/SkillTable';
import type { Magical } from '../../net/records/Magical';
import type { GearAttrRow } from '../GearAttrItem';
import { gearAttrRows } from '../gearAttrRows';
import { type Trait, traitsOf } from './magicRules';

const SKILL_COLOR = '#c07ec9';

export const traitRow = ({ attr, skill }: Trait, bonus = 0): GearAttrRow => {
  if (attr) return gearAttrRows([attr], bonus)[0]!;
  const { name = '', desc = '' } = SkillTable.get(skill) ?? {};
  return { nameText: name, nameColor: SKILL_COLOR, iconSrc: 'icon/skill', desc };
};

/** Attributes before skills. */
export const traitRows = (weapon: Magical, bonus = 0): GearAttrRow[] =>
  traitsOf(weapon).map(trait => traitRow(trait, bonus));
