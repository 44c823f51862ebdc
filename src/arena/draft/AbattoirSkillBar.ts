import { RegisterClass } from '../../core/base/RegisterClass';
import { SkillSlotBar } from '../../player/summoner/SkillSlotBar';
import { draftSkills } from './draftSkills';

@RegisterClass('AbattoirSkillBar')
export class AbattoirSkillBar extends SkillSlotBar {
  protected override readonly equipped = draftSkills;
}
