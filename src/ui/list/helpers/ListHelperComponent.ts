import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import type { Node } from '../../../engine/Node';
import type { ScrollCell, ScrollListView } from '../ScrollListView';

/** Stands beside a `ScrollListView` and adds to what it does. The list finds its helpers and calls them. */
@RegisterClass('ListHelperComponent')
export class ListHelperComponent extends BaseComponent {
  list!: ScrollListView;
  /** The element that the list has come to. */
  index = 0;

  init(list: ScrollListView): void {
    this.list = list;
  }

  setIndex(index: number): void {
    this.index = index;
  }

  onNodeCreated(_node: Node): void {}
  /** A cell has got an index. Not told while cells open one by one. */
  onCellCreated(_cell: ScrollCell): void {}
  onScrollBegan(): void {}
  /** After a frame in which the content has moved. */
  onScrolled(): void {}
  onScrollEnded(): void {}
}
