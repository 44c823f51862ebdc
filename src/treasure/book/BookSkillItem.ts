import { RegisterClass } from '../../core/base/RegisterClass';
import type { SkillRow } from '../../data/tables/SkillTable';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import { type SkillIconData, SkillTipIcon } from '../../ui/common/skill/SkillTipIcon';
import { NodeUtil } from '../../ui/widgets/NodeUtil';

/** A skill of a book, with its own level. It is grey until the books have come far enough. */
@RegisterClass('BookSkillItem')
export class BookSkillItem extends SkillTipIcon {
  @field level!: Label;

  override reset(): void {
    super.reset();
    this.level.string = '';
  }

  protected override draw(row: SkillRow, data: SkillIconData): void {
    super.draw(row, data);
    this.level.string = `Lv.${row.level}`;
    NodeUtil.setGrey(this.node, data.unlock === false);
  }
}
