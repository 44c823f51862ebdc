import type { HeroClass } from '../../../src/data/HeroClass';
import { GuildSkillTable } from '../../../src/guild/skills/skillTables';
import type { Attrs } from '../../../src/player/summoner/summonerTables';
import { filled } from '../../tables/filled';

/** What the player has learnt: it stays when they leave the guild. */
export class GuildSkills {
  resetCount = 0;
  /** By class, the level of each kind. */
  private readonly classes = new Map<HeroClass, Record<number, number>>();

  of(classId: HeroClass): Record<number, number> {
    const levels = this.classes.get(classId) ?? {};
    this.classes.set(classId, levels);
    return levels;
  }

  forget(classId: HeroClass): void {
    this.classes.delete(classId);
    this.resetCount++;
  }

  /** What heroes of the class have from it. */
  attrsOf(classId: HeroClass): Attrs {
    const levels = Object.entries(this.classes.get(classId) ?? {});
    return levels.flatMap(([kind, level]) => JSON.parse(rowOf(classId, Number(kind), level)?.skillAttrs || '[]'));
  }

  get info() {
    const skillList = [...this.classes].map(([classId, levels]) => ({ classId, levels: JSON.stringify(levels) }));
    return { skillList, resetCount: this.resetCount };
  }
}

export const rowOf = (classId: HeroClass, kind: number, level: number) =>
  filled(GuildSkillTable)
    .store.getValues()
    .toArray()
    .find(row => row.classId === classId && row.kind === kind && row.level === level);
