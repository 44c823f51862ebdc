import { BaseComponent } from '../../../../core/base/BaseComponent';
import { RegisterClass } from '../../../../core/base/RegisterClass';
import type { Label } from '../../../../engine/components/Label';
import { field } from '../../../../engine/fields';

/** A list cell that is a text. */
@RegisterClass('LabelCellComponent')
export class LabelCellComponent extends BaseComponent {
  @field label?: Label;

  set data(text: string | number) {
    if (this.label) this.label.string = text;
  }
}
