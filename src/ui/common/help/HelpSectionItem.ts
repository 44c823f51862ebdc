import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import type { Label } from '../../../engine/components/Label';
import type { RichText } from '../../../engine/components/RichText';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import type { HelpSection } from './helpSections';

@RegisterClass('HelpSectionItem')
export class HelpSectionItem extends BaseComponent {
  /** Its number and title. */
  @field titleGroup!: Node;
  @field numLabel!: Label;
  @field titleLabel!: Label;
  @field rt_item!: RichText;

  set data({ index, title, content }: HelpSection) {
    this.numLabel.string = index;
    this.titleGroup.active = title !== '';
    this.titleLabel.string = title;
    this.rt_item.string = content;
    this.rt_item.node.active = content !== '';
  }
}
