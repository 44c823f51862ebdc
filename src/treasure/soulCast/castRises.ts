import { listOf } from '../../core/base/readJson';
import { EntityType } from '../../data/EntityType';
import { attrRises, striped } from '../../hero/growth/riseRows';
import type { RiseRow } from '../../ui/common/attr/UpArrowLabel';
import * as weapons from '../magic/magicRules';
import type { Attr } from '../toyTables';
import { type CastThing, stageOf } from './castThing';

/** A skill that gets better; without an old one it is only named. */
export interface SkillRise {
  old?: number;
  skill: number;
}

/** What the next step makes of a thing. A breakthrough allows more levels, named as `cap`. */
export function castRises(thing: CastThing, cap = '等级上限'): RiseRow[] {
  const { step, level, levels, breaks, realm } = stageOf(thing);
  const [now, next, then] = breaks;
  if (step === 'level') {
    const [row, nextRow] = levels;
    const rise = { name: '等级：', leftAttr: level, rightAttr: level + 1 };
    return row && nextRow ? striped([rise, ...realRises(row, nextRow)]) : [];
  }
  if (step === 'realm') {
    const [leftAttr, rightAttr] = [realm, realm + 1].map(each => percentOf(thing, each));
    return striped([{ name: '神兵全属性提升：', leftAttr, leftSuffix: '%', rightAttr, rightSuffix: '%' }]);
  }
  if (!now || !next) return [];
  const allowed = then ? [{ name: `${cap}：`, leftAttr: next.level, rightAttr: then.level }] : [];
  return striped([...allowed, ...realRises(now, next)]);
}

interface HasAttrs {
  attrs?: readonly Attr[];
}
/** Rows name every attribute that any of them gives. */
const realRises = (now: HasAttrs, next: HasAttrs): RiseRow[] =>
  attrRises(listOf(now.attrs), listOf(next.attrs)).filter(({ leftAttr, rightAttr }) => leftAttr !== rightAttr);

const percentOf = ({ record }: CastThing, realm: number): number =>
  Math.floor(weapons.soulRealmRow(record.code, realm)?.attrs ?? 0);

/** A breakthrough may raise skills; a realm makes a better one of the first that it knows. */
export function castSkills(thing: CastThing): SkillRise[] {
  const { step, breaks, realm } = stageOf(thing);
  if (step === 'section') return (breaks[1]?.skills ?? []).map(skill => ({ skill }));
  if (step !== 'realm' || thing.kind !== EntityType.Magic) return [];
  for (const [, { id, level }] of weapons.entriesOf(thing.record)) {
    const skill = weapons.realmSkill(id, realm + 1);
    if (skill) return [{ old: weapons.realmSkill(id, realm) || weapons.traitRow(id, level)?.skill, skill }];
  }
  return [];
}
