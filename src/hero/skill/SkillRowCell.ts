import { RegisterClass } from '../../core/base/RegisterClass';
import { SkillTable } from '../../data/tables/SkillTable';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { SkillTipIcon } from '../../ui/common/skill/SkillTipIcon';
import { BaseItem } from '../../ui/list/BaseItem';
import { NodeUtil } from '../../ui/widgets/NodeUtil';

/** A skill with its name and description beside it; grey while it is locked. */
@RegisterClass('SkillRowCell')
export class SkillRowCell extends BaseItem<{ code: number; unlock?: boolean; extraText?: string }> {
  @field icon!: SkillTipIcon;
  @field nameLabel!: Label;
  @field descLabel!: Label;
  @field extraLabel!: Label;

  override onRefresh(): void {
    const { code, unlock = true, extraText = '' } = this.data;
    const skill = SkillTable.get(code);
    this.icon.data = this.data;
    NodeUtil.setGrey(this.icon.node, !unlock);
    this.nameLabel.string = skill?.name ?? '';
    this.descLabel.string = skill?.desc ?? '';
    this.extraLabel.string = skill ? extraText : '';
  }
}
