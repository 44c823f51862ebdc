import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { SkillTable } from '../../data/tables/SkillTable';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameSprite } from '../../ui/widgets/GameSprite';

export interface SkillSlot {
  /** From 1. */
  pos: number;
  /** 0 in an empty slot. */
  skillCode: number;
  selected: boolean;
}

/** A place for a skill of the player's own figure. The bar that it stands in takes its touches. */
@RegisterClass('SkillSlotItem')
export class SkillSlotItem extends BaseItem<SkillSlot> {
  @field icon!: GameSprite;
  /** Stands in an empty slot. */
  @field addImg!: Node;
  @field posLabel!: Label;
  @field nameLabel!: Label;
  @field selectFrame!: Node;

  override onRefresh(): void {
    const { pos, skillCode, selected } = this.data;
    const skill = SkillTable.get(skillCode);
    this.posLabel.string = String(pos);
    this.icon.node.active = skill !== undefined;
    if (skill) this.icon.source = ResPath.iconPath(skill.icon);
    this.nameLabel.string = skill?.name ?? '';
    this.addImg.active = !skill;
    this.selectFrame.active = selected;
  }
}
