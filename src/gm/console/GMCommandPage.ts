import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { LayoutListView } from '../../ui/list/LayoutListView';
import type { GMCommandItem } from './GMCommandItem';

/** Commands that belong together. */
@RegisterClass('GMCommandPage')
export class GMCommandPage extends BaseComponent {
  @field items: GMCommandItem[] = [];
  @field list!: LayoutListView;
  @field pageName = '';
  private isDirty = true;

  change(items: Iterable<GMCommandItem>): void {
    this.items = [...items];
    this.isDirty = true;
  }

  override update(): void {
    if (!this.isDirty) return;
    this.isDirty = false;
    for (const item of this.items) item.pageName = this.pageName;
    this.list.items = [...this.items];
  }
}
