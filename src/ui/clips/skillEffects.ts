import { type SkillRow, SkillTable } from '../../data/tables/SkillTable';

/** Whether the id is the skill's effect of that number, counted from 1. Of unknown skills and effects all are. */
export function isEffectNumber(skillId: number, effectId: number, number: number): boolean {
  const skill = SkillTable.get(skillId);
  return !skill || effectId <= 0 || skill.effects[number - 1] === effectId;
}

/** The timeline that shows the skill: some skins have their own. 0 is the hero's own look. */
export function timelineOf({ skinTimelines, timelineId }: SkillRow, skin: number): string {
  const own = skin > 0 ? skinTimelines.toArray().find(pair => pair[0] === skin) : undefined;
  return String(own?.[1] ?? timelineId);
}
