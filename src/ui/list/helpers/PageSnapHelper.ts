import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import type { Vec2 } from '../../../engine/math';
import { ListHelperComponent } from './ListHelperComponent';

/** Turns a list whose cells are as large as its view into pages: a drag turns to the next one or the one before. */
@RegisterClass('PageSnapHelper')
export class PageSnapHelper extends ListHelperComponent {
  /** Shorter drags come back. */
  @field threshold = 100;
  /** Seconds. */
  @field snapTime = 1;
  /** While the player drags. */
  private dragFrom?: { index: number; offset: Vec2 };

  override onScrollBegan(): void {
    this.dragFrom = { index: this.index, offset: this.list.scrollView!.offset() };
  }

  /** The list was sent elsewhere: only a finger that is still down drags on from there. */
  override setIndex(index: number): void {
    super.setIndex(index);
    this.dragFrom = undefined;
    if (this.list.scrollView?.isScrolling) this.onScrollBegan();
  }

  override onScrolled(): void {
    if (!this.dragFrom) return;
    const { index, offset } = this.dragFrom;
    const { x, y } = this.list.scrollView!.offset().sub(offset);
    // Onwards is to the left, or upwards.
    const way = Math.abs(x) > Math.abs(y) ? -x : y;
    const step = Math.abs(way) >= this.threshold ? Math.sign(way) : 0;
    const isThere = index + step >= 0 && index + step < this.list.items.length;
    this.turnTo(isThere ? index + step : index);
  }

  private turnTo(index: number): void {
    if (index === this.index) return;
    this.index = index;
    this.list.notifySelect(index);
  }

  override onScrollEnded(): void {
    if (!this.dragFrom) return;
    this.dragFrom = undefined;
    const { x, y } = this.list.scrollView!.offset();
    const place = this.list.calc.offsetOf(this.index);
    if (Math.hypot(place.x + x, place.y - y) >= 0.1) this.list.scrollToIndex(this.index, this.snapTime);
  }
}
