import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import { type ScrollCell, ScrollListView } from '../ScrollListView';
import { ListHelperComponent } from './ListHelperComponent';

interface SelectableCell {
  onSelect?(): void;
  onUnselect?(): void;
}

/** Lets the player choose several elements of a list. Their cells learn it by `onSelect` and `onUnselect`. */
@RegisterClass('ScrollListMultiSelect')
export class ScrollListMultiSelect extends ListHelperComponent {
  /** With 1, a new choice replaces the one before. 0 sets no limit. */
  @field maxSelect = 0;
  private readonly selectedIndices: number[] = [];

  override get requires() {
    return [ScrollListView];
  }

  /** In the order in which they were chosen. */
  getSelectedIndices(): number[] {
    return this.selectedIndices;
  }

  override init(list: ScrollListView): void {
    super.init(list);
    list.addClickHandler(this.onCellClick, this);
  }

  /** The node may have shown another element before. */
  override onCellCreated({ index }: ScrollCell): void {
    this.tell(index);
  }

  onCellClick(_args: unknown, index: number): void {
    const { selectedIndices, maxSelect } = this;
    if (selectedIndices.includes(index)) {
      this.deselectIndex(index);
      return;
    }
    if (maxSelect === 1 && selectedIndices.length) this.deselectIndex(selectedIndices[0]!);
    if (maxSelect > 0 && selectedIndices.length >= maxSelect) return;
    selectedIndices.push(index);
    this.tell(index);
  }

  private deselectIndex(index: number): void {
    this.selectedIndices.splice(this.selectedIndices.indexOf(index), 1);
    this.tell(index);
  }

  private tell(index: number): void {
    const cell = this.list.getCellComponent(index) as SelectableCell | undefined;
    if (this.selectedIndices.includes(index)) cell?.onSelect?.();
    else cell?.onUnselect?.();
  }
}
