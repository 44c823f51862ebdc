import { RegisterClass } from '../../core/base/RegisterClass';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { BaseItem } from '../../ui/list/BaseItem';

interface SkillAttr {
  current: string;
  next: string;
  /** There is no next level. */
  isMax: boolean;
}

/** What a skill gives of an attribute, now and with its next level. */
@RegisterClass('SkillAttrItem')
export class SkillAttrItem extends BaseItem<SkillAttr> {
  @field currentLabel!: Label;
  @field nextLabel!: Label;
  @field arrow!: Node;

  override onRefresh(): void {
    const { current, next, isMax } = this.data;
    this.currentLabel.string = current;
    this.nextLabel.string = next;
    this.nextLabel.node.active = !isMax;
    this.arrow.active = !isMax;
  }
}
