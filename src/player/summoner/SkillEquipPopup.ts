import { RegisterClass } from '../../core/base/RegisterClass';
import { sampleArgs } from '../../ui/view/samples';
import { SkillSlotPopup } from './SkillSlotPopup';
import { SummonerModule } from './SummonerModule';
import { SummonerSkillItem } from './SummonerSkillItem';
import { sampleSummoner } from './sampleSummoner';
import { bestSkills, type LearntSkill } from './summonerRules';
import { summonerSkills } from './summonerSkills';

/** What the player's own figure has learnt, and its slots. */
@RegisterClass('SkillEquipPopup')
export class SkillEquipPopup extends SkillSlotPopup {
  protected override readonly equipped = summonerSkills;
  protected override readonly slots = this.c('slots', SummonerSkillItem);

  protected override offeredSkills(): LearntSkill[] {
    return [...bestSkills(SummonerModule.Ins.info?.skillStep ?? 0).values()];
  }
}

sampleArgs(SkillEquipPopup, () => sampleSummoner({ skillStep: 16, slotSkills: { 1: 8, 2: 12, 3: 16 } }));
