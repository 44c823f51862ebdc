import { RegisterClass } from '../../core/base/RegisterClass';
import { SkillTable } from '../../data/tables/SkillTable';
import { SkillSlotPopup } from '../../player/summoner/SkillSlotPopup';
import { type LearntSkill, skillCodeOf } from '../../player/summoner/summonerRules';
import { SummonerSkillTable } from '../../player/summoner/summonerTables';
import { sampleArgs } from '../../ui/view/samples';
import { AbattoirSkillBar } from './AbattoirSkillBar';
import { draftSkills } from './draftSkills';
import { sampleRun } from './sampleRun';

/** Which skills the player's own figure has in this deck. All can be chosen, learnt or not, each at its first level. */
@RegisterClass('AbattoirSkillPopup')
export class AbattoirSkillPopup extends SkillSlotPopup {
  protected override readonly equipped = draftSkills;
  protected override readonly slots = this.c('slots', AbattoirSkillBar);

  protected override offeredSkills(): LearntSkill[] {
    const first = new Map<number, LearntSkill>();
    for (const step of SummonerSkillTable.store.getValues()) {
      const skill = SkillTable.get(skillCodeOf(step.code));
      if (skill?.subType && skill.level < (first.get(skill.subType)?.skill.level ?? Number.POSITIVE_INFINITY))
        first.set(skill.subType, { step, skill });
    }
    return [...first.values()];
  }
}

sampleArgs(AbattoirSkillPopup, () => sampleRun());
