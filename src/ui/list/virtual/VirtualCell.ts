import type { Node } from '../../../engine/Node';
import { NodeOwner } from '../../view/NodeOwner';

/**
 * A cell of a `VirtualList`. It declares its nodes as views do; they come some frames after the cell itself.
 *
 *     class MailListCell extends VirtualCell<MailInfo> {
 *       private readonly title = this.c('title', GameLabel);
 *
 *       override redraw() {
 *         this.title.string = this.data.title;
 *       }
 *     }
 */
export class VirtualCell<Data = unknown> extends NodeOwner {
  /** -1 while nobody needs the cell. */
  index = -1;
  /** There whenever `redraw` is called. */
  data!: Data;
  private _x = 0;
  private _y = 0;
  private _parent?: Node;

  override init(root: Node): void {
    super.init(root);
    root.setPosition(this._x, this._y);
    this.parent = this._parent;
  }

  get x(): number {
    return this._x;
  }

  set x(x: number) {
    this._x = x;
    if (this.root) this.root.x = x;
  }

  get y(): number {
    return this._y;
  }

  set y(y: number) {
    this._y = y;
    if (this.root) this.root.y = y;
  }

  set parent(parent: Node | undefined) {
    this._parent = parent;
    if (this.root && this.root.parent !== parent) this.root.parent = parent;
  }

  redraw(): void {}
}
