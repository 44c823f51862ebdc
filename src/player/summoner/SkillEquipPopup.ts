import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import type { LearntSkillRow, SkillEquipItem } from './SkillEquipItem';
import { SummonerModule } from './SummonerModule';
import { SummonerModuleEventType } from './SummonerModuleEventType';
import { type AskedBy, SummonerProxy } from './SummonerProxy';
import { SummonerSkillItem } from './SummonerSkillItem';
import { SummonerSkillKey } from './SummonerSkillKey';
import { sampleSummoner } from './sampleSummoner';
import { bestSkills, type LearntSkill } from './summonerRules';

const done: Partial<Record<string, string>> = {
  [SummonerSkillKey.Equip]: '技能已成功装备',
  [SummonerSkillKey.Unequip]: '技能已卸下',
};

/** What the player's own figure has learnt, and its slots. */
@RegisterClass('SkillEquipPopup')
export class SkillEquipPopup extends PopupView {
  private readonly slots = this.c('slots', SummonerSkillItem);
  private readonly list = this.c('list', ScrollListView<SkillEquipItem>);
  private readonly emptyHint = this.g('emptyHint');
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  /** In the order of the opening: a row that is tapped stays where it is. */
  private skills: readonly LearntSkill[] = [];

  override onOpen(): void {
    this.slots.clearSelection();
  }

  override refresh(): void {
    this.skills = sortedSkills();
    this.slots.refresh();
    this.showSkills();
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(SummonerModule.Ins, SummonerModuleEventType.SkillsChanged, this.showSkills);
    this.listen(SummonerModule.Ins, SummonerModuleEventType.SlotsChanged, this.onSlotsChanged);
  }

  private showSkills(): void {
    this.emptyHint.active = !this.skills.length;
    this.list.updateItems(
      this.skills.map(({ step, skill }) => ({
        id: step.code,
        skillCode: skill.id,
        onPos: SummonerModule.Ins.slotOfSkill(skill.id),
        onClick: this.onSkill,
      })),
    );
  }

  /** Into the selected slot, else into the first empty one; or out of its slot. */
  private readonly onSkill = ({ id, onPos }: LearntSkillRow): void => {
    const slotSkills = SummonerModule.Ins.slotSkills.clone();
    if (onPos) {
      slotSkills.remove(onPos);
      SummonerProxy.Ins.setSlots({ slotSkills }, [{ source: SummonerSkillKey.Unequip }]);
      return;
    }
    const { slotCount, slotSkillCodes } = SummonerModule.Ins;
    const all = Array.from({ length: slotCount }, (_, i) => i + 1);
    const slot = this.slots.selectedPos || all.find(pos => !slotSkillCodes.getByKey(pos));
    if (slot)
      SummonerProxy.Ins.setSlots({ slotSkills: slotSkills.put(slot, id) }, [{ source: SummonerSkillKey.Equip }]);
    else toast.show('没有空余位置');
  };

  private onSlotsChanged(_: SummonerModule, [, by]: [answer: object, by: AskedBy]): void {
    const text = done[by.source];
    if (text) toast.show(text);
  }
}

/** Equipped ones by their slots, then the best ones. */
function sortedSkills(): LearntSkill[] {
  const slotOf = ({ skill }: LearntSkill) => SummonerModule.Ins.slotOfSkill(skill.id) || Number.POSITIVE_INFINITY;
  const skills = [...bestSkills(SummonerModule.Ins.info?.skillStep ?? 0).values()];
  return skills.sort((a, b) => {
    const [one, other] = [slotOf(a), slotOf(b)];
    return one === other ? b.skill.level - a.skill.level || a.step.code - b.step.code : one - other;
  });
}

sampleArgs(SkillEquipPopup, () => sampleSummoner({ skillStep: 16, slotSkills: { 1: 8, 2: 12, 3: 16 } }));
