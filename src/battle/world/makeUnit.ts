import { readJson } from '../../core/base/readJson';
import { AttrId } from '../../data/AttrId';
import { SkillKind } from '../../data/BattleEnum';
import type { TriggerType } from '../../data/TriggerType';
import { campOf, slotOf } from '../unitId';
import { AttrValue } from './AttrValue';
import { BattleSkill } from './BattleSkill';
import { BattleUnit } from './BattleUnit';
import type { BattleWorld } from './BattleWorld';
import type { Fighter } from './Fighter';

/** Lets somebody join the battle, with their skills and those that come with them. */
export function makeUnit(fighter: Fighter, world: BattleWorld): BattleUnit {
  const { entityId, entityKind, code, roleId } = fighter;
  const unit = new BattleUnit(entityId, campOf(entityId), slotOf(entityId), entityKind, code, roleId);
  setAttrs(unit, fighter);
  for (const id of fighter.skills) {
    const skill = learn(unit, id, world);
    for (const linked of skill?.rules.subSkills ?? []) learn(unit, linked, world);
  }
  unit.skills.sort((a, b) => a.skillKind - b.skillKind);
  world.units.push(unit);
  world.entites.set(unit.id, unit);
  return unit;
}

function learn(unit: BattleUnit, id: number, world: BattleWorld): BattleSkill | undefined {
  const skill = BattleSkill.of(id);
  if (!skill?.isValid) return skill;
  if (skill.skillKind !== SkillKind.Passive) unit.skills.push(skill);
  else if (!unit.passives.has(id)) {
    unit.passives.set(id, skill);
    const [event] = skill.rules.trigger ?? [];
    if (event) world.triggers.subscribeSkill(event as TriggerType, unit, skill);
  }
  return skill;
}

/** Life and anger always exist, whatever the attributes say. */
function setAttrs(unit: BattleUnit, { attrs, life, lifeMax, anger, angerMax }: Fighter): void {
  const values = readJson<Record<number, number>>(attrs, `attributes of unit ${unit.id}`) ?? {};
  for (const key in values) if (AttrId[key]) unit.attrs[Number(key)] = new AttrValue(Number(key), Number(values[key]));
  const gauge = (id: AttrId, now: number, most: number) => {
    const value = new AttrValue(id, Number(most));
    value.add(Number(now) - Number(most));
    unit.attrs[id] = value;
  };
  gauge(AttrId.Life, life, lifeMax);
  gauge(AttrId.Anger, anger, angerMax);
}
