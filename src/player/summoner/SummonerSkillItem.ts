import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { field } from '../../engine/fields';
import { UIMgr } from '../../ui/view/UIMgr';
import { SkillSlotBar } from './SkillSlotBar';
import { SummonerRankRules } from './SummonerRankRules';
import { summonerSkills } from './summonerSkills';

/** The equipped skills. A tap tells about a skill, or leads to those for an empty slot. */
@RegisterClass('SummonerSkillItem')
export class SummonerSkillItem extends SkillSlotBar {
  /** A tap selects the slot, and does nothing else. */
  @field selectMode = false;
  protected override readonly equipped = summonerSkills;

  /** Without a skill there is nothing to do here. */
  protected override get canTouch(): boolean {
    return SummonerRankRules.hasUnlockedSkill();
  }

  protected override onTap(slot: number): void {
    if (this.selectMode) super.onTap(slot);
    else if (this.skillAt(slot)) {
      const id = summonerSkills.steps.getByKey(slot);
      UIMgr.Ins.open('SummonerSkillPopup', ViewLayerType.Window, { id });
    } else UIMgr.Ins.open('SkillEquipPopup', ViewLayerType.Window);
  }
}
