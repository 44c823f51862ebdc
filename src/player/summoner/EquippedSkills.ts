import type { Dictionary } from '../../core/collections/Dictionary';
import type { EventDispatcher } from '../../core/events/EventDispatcher';

/** By slot, from 1. */
type BySlot = Dictionary<number, number>;

/** Numbered slots with skills of the player's own figure. In the draft arena it has others than everywhere else. */
export interface EquippedSkills {
  /** Announces `changed`, and with the answer and an `AskedBy` also `saved`. */
  readonly model: EventDispatcher;
  readonly changed: number;
  readonly saved: number;
  readonly count: number;
  /** Steps of `SummonerSkillTable`. */
  readonly steps: BySlot;
  /** The skills that these steps bring. */
  readonly skills: BySlot;
  /** All slots as they shall be. */
  save(steps: BySlot, source: string): void;
}

/** 0 for a skill that isn't equipped. */
export function slotOfSkill(skills: BySlot, skillCode: number): number {
  const slots = skills.getKeys().toArray();
  return slots.find(slot => skills.getByKey(slot) === skillCode) ?? 0;
}
