import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import type { LoopScrollLayout } from './LoopScrollLayout';

/** A cell of a `LoopScrollLayout`. Its node sends "leave" before it goes to the other end of the list. */
@RegisterClass('LoopScrollCell')
export class LoopScrollCell extends BaseComponent {
  /** Of the element that it shows. */
  index = 0;
  private layout?: LoopScrollLayout;

  init(layout: LoopScrollLayout): void {
    this.layout = layout;
    this.node.on('size-changed', this.onChanged, this);
    this.node.on('scale-changed', this.onChanged, this);
  }

  private onChanged(): void {
    this.layout!.cellChanged(this);
  }
}
