import { RegisterClass } from '../core/base/RegisterClass';
import type { Label } from '../engine/components/Label';
import { field } from '../engine/fields';
import { BaseItem } from '../ui/list/BaseItem';

@RegisterClass('GalleryRow')
export class GalleryRow extends BaseItem<{ name: string }> {
  @field label!: Label;

  override onRefresh(): void {
    this.label.string = this.data.name;
  }
}
