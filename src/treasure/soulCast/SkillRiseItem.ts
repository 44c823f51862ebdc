import { RegisterClass } from '../../core/base/RegisterClass';
import { SkillTable } from '../../data/tables/SkillTable';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { SkillTipIcon } from '../../ui/common/skill/SkillTipIcon';
import { BaseItem } from '../../ui/list/BaseItem';
import type { SkillRise } from './castRises';

/** A skill that gets better. A tap on it tells what it does. */
@RegisterClass('SkillRiseItem')
export class SkillRiseItem extends BaseItem<SkillRise> {
  /** What it is now, with its level; the arrow belongs to it. */
  @field before!: Node;
  @field oldIcon!: SkillTipIcon;
  @field oldLevel!: Label;
  @field icon!: SkillTipIcon;
  @field level!: Label;
  @field nameLabel!: Label;

  override onRefresh(): void {
    const { old = 0, skill } = this.data;
    const levelOf = (code: number) => `Lv.${SkillTable.get(code)?.level ?? 1}`;
    this.before.active = old > 0;
    this.oldIcon.data = { code: old, showSkillType: false };
    this.oldLevel.string = levelOf(old);
    this.icon.data = { code: skill, showSkillType: false };
    this.level.string = levelOf(skill);
    this.nameLabel.string = SkillTable.get(skill)?.name ?? '';
  }
}
