import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import type { Prefab } from '../../../engine/assets/Prefab';
import { type Axis, HORIZONTAL, originIn, VERTICAL } from '../../../engine/components/axis';
import { field } from '../../../engine/fields';
import type { BoundHandler } from '../../../engine/input/BoundHandler';
import { instantiate } from '../../../engine/instantiate';
import { Vec2 } from '../../../engine/math';
import type { Node } from '../../../engine/Node';
import { LoopScrollCell } from './LoopScrollCell';
import { LoopScrollView } from './LoopScrollView';

export enum LoopDirection {
  Horizontal = 0,
  Vertical = 1,
}

export enum LoopOrder {
  /** The first cell is at the top or on the left. */
  Forward = 0,
  Backward = 1,
}

/** New cells in one frame. */
const CELLS_A_FRAME = 5;
/** A cell changes ends when the others reach so many of its lengths beyond the view. */
const SPARE_LENGTHS = 1.5;

/**
 * Stands on the content of a `LoopScrollView`. A few cells, each as wide as the view, follow one another; one that has
 * left the view comes back at the other end with the next index. With a looping end the list never ends there.
 */
@RegisterClass('LoopScrollLayout')
export class LoopScrollLayout extends BaseComponent {
  @field direction = LoopDirection.Vertical;
  @field order = LoopOrder.Forward;
  @field paddingTop = 0;
  @field paddingBottom = 0;
  @field paddingLeft = 0;
  @field paddingRight = 0;
  @field spacing = new Vec2();
  /** Cells are made until they are so many times as long as the view. */
  @field fillRatio = 2;
  @field prefab?: Prefab;
  @field headLoop = false;
  @field tailLoop = false;
  @field scaleAffectsSize = true;
  /** Draw a cell: they get its node and its index. */
  @field renderHandlers: BoundHandler[] = [];

  /** From the head to the tail. */
  readonly cells: LoopScrollCell[] = [];
  totalCount = 0;
  /** A timed scroll to an end is on its way: no cell passes an end meanwhile. */
  programmaticScroll = false;
  private lastPlace = 0;
  private onFilled?: () => void;

  /**
   * Says how many elements there are, and draws them anew. The list keeps its place as far as it can.
   * New cells come in the next frames: the answer waits for them, or for another count.
   */
  total(count: number): Promise<void> {
    this.onFilled?.();
    this.scrollView.stop();
    this.totalCount = count;
    for (const cell of this.cells.splice(count)) cell.node.destroy();
    if (this.header) this.reindex(this.header.index - Math.max(0, this.footer!.index + 1 - count));
    this.scrollView.stop();
    return new Promise(resolve => {
      this.onFilled = resolve;
    });
  }

  scrollToHead(seconds = 0, eased = true): void {
    this.reindex(0);
    this.scrollToEnd(this.isUpwards ? 0 : 1, seconds, eased);
  }

  scrollToTail(seconds = 0, eased = true): void {
    this.reindex(this.totalCount - this.cells.length);
    this.scrollToEnd(this.isUpwards ? 1 : 0, seconds, eased);
  }

  /** The lower end of the direction is 0, the upper one 1. */
  private scrollToEnd(end: number, seconds: number, eased: boolean): void {
    this.programmaticScroll = seconds > 0;
    this.scrollView.scrollToPercent(end, end, seconds, eased);
  }

  get header(): LoopScrollCell | undefined {
    return this.cells[0];
  }

  get footer(): LoopScrollCell | undefined {
    return this.cells.at(-1);
  }

  /** Lower and upper end of what can be scrolled, in the view's space. */
  get bounds(): { start: number; end: number } | undefined {
    const { header, node, axis } = this;
    if (!header) return undefined;
    const [before, after] = this.paddings(axis);
    const length = this.scrollLength;
    const start = node[axis.place] + this.headOf(header.node) - (this.isUpwards ? before : length - after);
    return { start, end: start + length };
  }

  /** The cells with their paddings, and at least as much as is seen. */
  private get scrollLength(): number {
    const [before, after] = this.paddings(this.axis);
    return Math.max(this.view[this.axis.size], before + this.length + after);
  }

  get isVertical(): boolean {
    return this.direction === LoopDirection.Vertical;
  }

  private get view(): Node {
    return this.node.parent!;
  }

  private get scrollView(): LoopScrollView {
    return this.view.parent!.getComponent(LoopScrollView)!;
  }

  // ---------------------------------------------------------------- start and end

  override onLoad(): void {
    super.onLoad();
    this.scrollView.layout = this;
    this.node.setAnchor(0.5);
    this.node.setPosition(0, 0);
    this.fitView();
    this.node.on('position-changed', this.onMoved, this);
    this.view.on('size-changed', this.fitView, this);
    this.scrollView.node.on('scroll-ended', this.onScrollEnded, this);
  }

  override onDestroy(): void {
    this.view.offTarget(this);
    this.view.parent?.offTarget(this);
    super.onDestroy();
  }

  private fitView(): void {
    this.node.setSize(this.view.width, this.view.height);
    for (const { node } of this.cells) this.stretch(node);
  }

  private onScrollEnded(): void {
    this.programmaticScroll = false;
  }

  // ---------------------------------------------------------------- cells

  override update(): void {
    const isGrowing = !this.isFilled;
    for (let made = 0; made < CELLS_A_FRAME && !this.isFilled; made++) this.addCell();
    if (!this.isFilled) return;
    if (isGrowing) this.scrollView.reset();
    this.onFilled?.();
  }

  private get isFilled(): boolean {
    return this.cells.length >= this.totalCount || this.length >= this.fillRatio * this.view[this.axis.size];
  }

  private addCell(): void {
    const node = instantiate(this.prefab!);
    const cell = node.getComponent(LoopScrollCell) ?? node.addComponent(LoopScrollCell);
    const { header, footer } = this;
    const index = footer ? footer.index + 1 : 0;
    this.node.addChild(node);
    this.stretch(node);
    if (header && index >= this.totalCount && !this.tailLoop) {
      // The list stands at its end, and there is more before it.
      this.cells.unshift(cell);
      this.render(cell, header.index - 1);
      this.putBefore(header.node, node);
    } else {
      this.cells.push(cell);
      this.render(cell, index % this.totalCount);
      if (header) this.arrange(this.cells.length - 1);
      else this.putAtStart(node);
    }
    cell.init(this);
  }

  private render(cell: LoopScrollCell, index: number): void {
    cell.index = index;
    for (const handler of this.renderHandlers) handler.emit(cell.node, index);
  }

  /** The cells keep their places. */
  private reindex(first: number): void {
    this.cells.forEach((cell, i) => {
      this.render(cell, (Math.max(0, first) + i) % this.totalCount);
    });
  }

  /** Called by a cell whose size or scale has changed. Across the list it is not its own to choose. */
  cellChanged(cell: LoopScrollCell): void {
    const { scale } = this.across;
    const isScaled = cell.node[scale] !== cell.scaleAcross;
    cell.node[scale] = cell.scaleAcross;
    if (this.stretch(cell.node) || isScaled) this.warn(`${cell.node.path}: the list decides how wide its cells are`);
    const isWholeList = this.scrollLength === this.view[this.axis.size];
    if (isWholeList && cell === this.header && cell.index === 0) this.putAtStart(cell.node);
    this.arrange(this.cells.indexOf(cell));
    this.scrollView.reset();
  }

  // ---------------------------------------------------------------- from end to end

  private onMoved(): void {
    const place = this.node[this.axis.place];
    const way = place - this.lastPlace;
    this.lastPlace = place;
    const isBack = way > 0 === this.isUpwards;
    for (let left = this.cells.length; left > 0 && (isBack ? this.footerToHead() : this.headerToTail()); left--);
  }

  private headerToTail(): boolean {
    const { header, footer } = this;
    const next = footer!.index + 1;
    if (next >= this.totalCount && (!this.tailLoop || this.programmaticScroll)) return false;
    if (this.overhang('head') < SPARE_LENGTHS * this.lengthOf(header!.node)) return false;
    header!.node.emit('leave');
    this.cells.push(this.cells.shift()!);
    this.render(header!, next % this.totalCount);
    this.arrange(this.cells.length - 1);
    return true;
  }

  private footerToHead(): boolean {
    const { header, footer } = this;
    const previous = header!.index - 1;
    if (previous < 0 && (!this.headLoop || this.programmaticScroll)) return false;
    if (this.overhang('tail') < SPARE_LENGTHS * this.lengthOf(footer!.node)) return false;
    footer!.node.emit('leave');
    this.cells.unshift(this.cells.pop()!);
    this.render(footer!, (previous + this.totalCount) % this.totalCount);
    this.putBefore(header!.node, footer!.node);
    return true;
  }

  /** How far the cells reach beyond that end of the view. */
  private overhang(end: 'head' | 'tail'): number {
    const { bounds, view, axis } = this;
    const from = -view[axis.size] * view[axis.anchor];
    return this.isUpwards === (end === 'head') ? from - bounds!.start : bounds!.end - from - view[axis.size];
  }

  // ---------------------------------------------------------------- places

  private get axis(): Axis {
    return this.isVertical ? VERTICAL : HORIZONTAL;
  }

  get across(): Axis {
    return this.isVertical ? HORIZONTAL : VERTICAL;
  }

  /** Whether the tail lies to the right of the head, or above it. */
  private get isUpwards(): boolean {
    return this.isVertical === (this.order === LoopOrder.Backward);
  }

  private onwards(distance: number): number {
    return this.isUpwards ? distance : -distance;
  }

  private get gap(): number {
    return this.isVertical ? this.spacing.y : this.spacing.x;
  }

  /** At the lower and the upper end. */
  private paddings(axis: Axis): [number, number] {
    return axis === VERTICAL ? [this.paddingBottom, this.paddingTop] : [this.paddingLeft, this.paddingRight];
  }

  private lengthOf(node: Node, axis = this.axis): number {
    return node[axis.size] * (this.scaleAffectsSize ? Math.abs(node[axis.scale]) : 1);
  }

  /** Of all cells together. */
  private get length(): number {
    const { header, footer } = this;
    return header && footer ? Math.abs(this.headOf(header.node) - this.tailOf(footer.node)) : 0;
  }

  private headOf(node: Node): number {
    const length = this.lengthOf(node);
    const start = node[this.axis.place] - originIn(length, node, this.axis, this.scaleAffectsSize);
    return this.isUpwards ? start : start + length;
  }

  private tailOf(node: Node): number {
    return this.headOf(node) + this.onwards(this.lengthOf(node));
  }

  private putAt(node: Node, head: number): void {
    const length = this.lengthOf(node);
    const start = this.isUpwards ? head : head - length;
    node[this.axis.place] = start + originIn(length, node, this.axis, this.scaleAffectsSize);
  }

  private putBefore(header: Node, node: Node): void {
    this.putAt(node, this.headOf(header) - this.onwards(this.gap + this.lengthOf(node)));
  }

  /** The first cell of all lies at its end of the view. */
  private putAtStart(node: Node): void {
    const { axis, view } = this;
    const [before, after] = this.paddings(axis);
    this.putAt(node, this.onwards((this.isUpwards ? before : after) - view[axis.size] / 2) - this.node[axis.place]);
  }

  /** From that cell on, each one follows the one before. */
  private arrange(from: number): void {
    for (let i = Math.max(1, from); i < this.cells.length; i++) {
      this.putAt(this.cells[i]!.node, this.tailOf(this.cells[i - 1]!.node) + this.onwards(this.gap));
    }
  }

  /** Makes the cell fill the view across the list. Answers whether it didn't. */
  private stretch(node: Node): boolean {
    const axis = this.across;
    const [before, after] = this.paddings(axis);
    const space = this.view[axis.size];
    const length = space - before - after;
    const size = length / (this.scaleAffectsSize ? Math.abs(node[axis.scale]) || 1 : 1);
    const isOff = node[axis.size] !== size;
    node[axis.size] = size;
    node[axis.place] = before - space / 2 + originIn(length, node, axis, this.scaleAffectsSize);
    return isOff;
  }
}
