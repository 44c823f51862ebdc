import { SkillTable } from '../../data/tables/SkillTable';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { Magical } from '../../net/records/Magical';
import type { MagicAttrRow } from './MagicAttrItem';
import { type Trait, traitsOf } from './magicRules';
import type { Attr } from './magicTables';

const SKILL_COLOR = '#c07ec9';
/** Of these the team has the best one only. */
const ONLY_ONE = '（唯一）';

/** `bonus` is a percentage that comes on top. */
export const magicAttrRows = (attrs: readonly Attr[], bonus = 0): MagicAttrRow[] =>
  attrs.map(([kind, value]) => ({
    kind,
    value,
    valuePrefix: '+',
    valueSuffix: EntityConfigUtil.attrSuffix(kind) + (EntityConfigUtil.isTeamAttr(kind) ? ONLY_ONE : ''),
    toFixed: 2,
    extraValue: Math.round((value * bonus) / 100),
    extraPrefix: '+',
  }));

export const traitRow = ({ attr, skill }: Trait, bonus = 0): MagicAttrRow => {
  if (attr) return magicAttrRows([attr], bonus)[0]!;
  const { name = '', desc = '' } = SkillTable.get(skill) ?? {};
  return { nameText: name, nameColor: SKILL_COLOR, iconSrc: 'icon/skill', desc };
};

/** Attributes before skills. */
export const traitRows = (weapon: Magical, bonus = 0): MagicAttrRow[] =>
  traitsOf(weapon).map(trait => traitRow(trait, bonus));
