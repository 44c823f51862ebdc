import { RegisterClass } from '../../../core/base/RegisterClass';
import { ScrollView } from '../../../engine/components/ScrollView';
import type { Vec2 } from '../../../engine/math';
import type { LoopScrollLayout } from './LoopScrollLayout';

/** Scrolls the cells of a `LoopScrollLayout`: they, not the content's size, say where it ends. */
@RegisterClass('LoopScrollView')
export class LoopScrollView extends ScrollView {
  /** Comes by itself when it is loaded. */
  layout?: LoopScrollLayout;

  /** The first element can be seen or scrolled to. */
  get atHead(): boolean {
    return !this.layout?.header?.index;
  }

  get atTail(): boolean {
    const { footer, totalCount } = this.layout ?? {};
    return !footer || footer.index === totalCount! - 1;
  }

  /** The cells have changed: it goes back to where it may rest. */
  reset(): void {
    if (!this.isScrolling && !this.isAutoScrolling) this.rest();
  }

  override offset(): Vec2 {
    const place = super.offset();
    const view = this.content?.parent;
    const bounds = this.layout?.bounds;
    if (!view || !bounds) return place;
    if (this.layout!.isVertical) place.y = bounds.end - view.height * (1 - view.anchorY);
    else place.x = bounds.start + view.width * view.anchorX;
    return place;
  }

  override maxOffset(): Vec2 {
    const end = super.maxOffset();
    const view = this.content?.parent;
    const bounds = this.layout?.bounds;
    if (!view || !bounds) return end;
    const length = bounds.end - bounds.start;
    return this.layout!.isVertical ? end.set(0, length - view.height) : end.set(length - view.width, 0);
  }

  protected override resized(): void {
    this.stop();
  }
}
