import type { Vec2 } from '../math';
import type { Node } from '../Node';
import { registerClass } from '../registry';
import { requestSettle, SettlePhase, type Settling } from '../settle';
import { ScrollView } from './ScrollView';

/** A throw turns the page when it would carry the content far enough within this time. */
const THROW_SECONDS = 0.2;

/** A scroll view that rests on one of its content's children. Sends "page-turned" whenever that is another one. */
export class PageView extends ScrollView implements Settling {
  private page = 0;

  get pages(): Node[] {
    return this.content?.children.filter(page => page.active) ?? [];
  }

  /** Stays within the pages that there are. */
  get currentPage(): number {
    return this.nearestTo(this.page);
  }

  set currentPage(index: number) {
    this.scrollToPage(index);
  }

  scrollToPage(index: number, seconds = 0): void {
    const { x, y } = this.placeOf(this.nearestTo(index));
    this.scrollTo(x, y, seconds);
    this.turnTo(index);
  }

  private turnTo(index: number): void {
    const before = this.currentPage;
    this.page = this.nearestTo(index);
    if (this.page !== before) this.node.emit('page-turned', this);
  }

  /** A drag turns one page at most. */
  protected override thrown(speed: Vec2): void {
    const aim = this.clamp(this.scrolled().add(speed.mul(THROW_SECONDS)));
    const distance = (index: number) => this.placeOf(index).distance(aim);
    const { currentPage } = this;
    const near = [currentPage, currentPage - 1, currentPage + 1].filter(index => index in this.pages);
    this.turnTo(near.sort((a, b) => distance(a) - distance(b))[0] ?? 0);
    this.rest();
  }

  protected override restingPlace(): Vec2 {
    return this.placeOf(this.currentPage);
  }

  protected override resized(): void {
    super.resized();
    requestSettle(SettlePhase.Layout, this);
  }

  /** After the content's layout has placed the pages. */
  settle(): void {
    if (!this.isScrolling && !this.isAutoScrolling) this.scrollToPage(this.page);
  }

  private nearestTo(index: number): number {
    return Math.max(0, Math.min(this.pages.length - 1, index));
  }

  private placeOf(index: number): Vec2 {
    const page = this.pages[index]?.rect();
    const content = this.content?.localRect();
    return this.clamp(page && content ? { x: page.x - content.x, y: content.top - page.top } : { x: 0, y: 0 });
  }
}

registerClass('PageView', PageView);
