import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';

/** Small lights that come on one after the other. When all are on, the next count begins anew. */
@RegisterClass('PipRow')
export class PipRow extends BaseComponent {
  @field pips: Node[] = [];
  private _count = 0;

  get count(): number {
    return this._count;
  }

  set count(count: number) {
    this._count = count % (this.pips.length + 1);
    this.draw();
  }

  override onLoad(): void {
    super.onLoad();
    this.draw();
  }

  private draw(): void {
    this.pips.forEach((pip, i) => {
      pip.active = i < this._count;
    });
  }
}
