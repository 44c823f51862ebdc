import { SkillTable } from '../../data/tables/SkillTable';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { Magical } from '../../net/records/Magical';
import { traitsOf } from '../../treasure/magic/magicRules';

type Attr = readonly [id: number, value: number];

const { attrName, attrText } = EntityConfigUtil;

/** What a thing gives, a line each, with markup for light paper. `bonus` is a percentage that comes on top. */
export const attrLines = (attrs: readonly Attr[], bonus = 0): string[] =>
  attrs.map(([id, value]) => {
    const more = bonus > 0 ? `(+${attrText(id, Math.floor((value * bonus) / 100))})` : '';
    return noteLine(attrName(id), `+${attrText(id, value)}${more}`);
  });

/** Such a line about anything else. */
export const noteLine = (name: string, value: string): string =>
  `<color=#513b2a>${name}</color> <color=#1d8558>${value}</color>`;

/** What a divine weapon has of its own, the skills last. Other weapons of its kind may have something else there. */
export const traitLines = (weapon: Magical, bonus = 0): string[] =>
  traitsOf(weapon).flatMap(({ attr, skill }) =>
    attr ? attrLines([attr], bonus) : `<color=#b43d14>技能：${SkillTable.get(skill)?.name ?? ''}</color>`,
  );
