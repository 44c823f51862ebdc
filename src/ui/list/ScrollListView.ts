import { RegisterClass } from '../../core/base/RegisterClass';
import { ListViewEnum } from '../../core/enums/ListViewEnum';
import { TouchEventType } from '../../core/events/TouchEventType';
import { PoolNodeComponent } from '../../core/pool/PoolNodeComponent';
import { field } from '../../engine/fields';
import { instantiate } from '../../engine/instantiate';
import type { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/Node';
import type { AnyClass } from '../../engine/registry';
import { ScaleButton } from '../widgets/ScaleButton';
import { ListHelperComponent } from './helpers/ListHelperComponent';
import { ListAppear } from './ListAppear';
import { cellOn, type ListCell, showData } from './ListCell';
import { putTopLeft } from './ListLayoutCalc';
import { ScrollListParts } from './ScrollListParts';

type Key = number | string;

export interface ScrollCell {
  /** -1 while nobody needs the cell. */
  index: number;
  /** What it showed last: the element's `itemKey`, else its index. */
  key: Key;
  readonly node: Node;
}

interface ClickHandler {
  fn: (args: never, index: number, item: never) => void;
  target: unknown;
  args: unknown;
}

/**
 * A list of any length: only what the view shows has cells, and cells that leave it come back at the other end.
 *
 *     scrollList('mails', { size: [600, 800] }, { type: 'vertical', spacingY: 8 }, mailCell)
 *     list.items = mails;
 *
 * It emits the first three `ListViewEnum`.
 */
@RegisterClass('ScrollListView')
export class ScrollListView<Cell extends ListCell = ListCell> extends ScrollListParts {
  /** Registered class name of the cells' component. */
  @field itemClassName = '';
  /** Shown while there is nothing to list. */
  @field emptyTip?: Node;
  /** New cells in one frame. */
  @field createPerFrame = 5;
  /** The first screenful opens cell by cell, by the transitions on the cells. */
  @field playAppear = false;
  /** Seconds from one group of cells to the next. */
  @field appearInterval = 0.1;
  @field appearGroup = 1;

  cells: ScrollCell[] = [];
  /** Ascending by key. */
  spareCells: ScrollCell[] = [];
  /** Frames to wait before anything is shown. */
  delayFrames = 1;

  private _items: readonly Cell['data'][] = [];
  private itemClass?: AnyClass<Cell>;
  private _helpers?: ListHelperComponent[];
  private nodePool?: PoolNodeComponent;
  private clickHandlers: readonly ClickHandler[] = [];
  private readonly appear = new ListAppear();
  private isDataDirty = false;
  private isLayoutDirty = false;
  private isScrollDirty = false;
  private areCellsDirty = false;
  private pendingScroll?: { index: number; seconds: number };

  // ---------------------------------------------------------------- data

  get items(): readonly Cell['data'][] {
    return this._items;
  }

  /** Begins at the start again. Cells stay when the new list has their `itemKey` too. */
  set items(items: readonly Cell['data'][]) {
    for (const { node } of this.cells) this.appear.finish(node);
    this.toStart();
    this.calc.forgetRange();
    const keys = new Set(items.map(itemKeyOf));
    for (const cell of [...this.cells]) if (!keys.has(cell.key)) this.recycle(cell);
    this.setData(items);
    this.setHelperIndex(0);
  }

  /** Keeps the place. The list that is already shown changes nothing. */
  updateItems(items: readonly Cell['data'][]): void {
    if (items === this._items) return;
    this.scrollView?.stop();
    this.setData(items);
  }

  private setData(items: readonly Cell['data'][]): void {
    this._items = items;
    this.isDataDirty = true;
    this.isScrollDirty = true;
    if (this.emptyTip) this.emptyTip.active = !items.length;
  }

  setItem(index: number, item: Cell['data']): void {
    const items = [...this._items];
    items[index] = item;
    this._items = items;
    const cell = this.getCellComponent(index);
    if (cell) showData(cell, item);
  }

  setItemClass(cls: AnyClass<Cell>): void {
    this.itemClass = cls;
  }

  /** The visible range, without its end; -1 before there is one. */
  get startIndex(): number {
    return this.calc.start;
  }

  get endIndex(): number {
    return this.calc.end;
  }

  /** Only of what is visible. */
  getCellNode(index: number): Node | undefined {
    return this.calc.isVisible(index) ? this.cells.find(cell => cell.index === index)?.node : undefined;
  }

  getCellComponent(index: number): Cell | undefined {
    const node = this.getCellNode(index);
    return node && this.componentOn(node);
  }

  private componentOn(node: Node): Cell | undefined {
    return cellOn(node, this.itemClassName, this.itemClass);
  }

  cellPos(index: number): Vec2 {
    return this.calc.cellPos(index);
  }

  /** After paddings, spacings or sizes have changed. */
  relayout(): void {
    this.isLayoutDirty = true;
    this.calc.forgetRange();
  }

  /** With the next frame. */
  scrollToIndex(index: number, seconds = 0): void {
    if (!this.scrollView) return;
    this.scrollView.enabled = true;
    this.pendingScroll = { index, seconds };
    this.isScrollDirty = true;
  }

  // ---------------------------------------------------------------- clicks and helpers

  /** A click on a cell calls `fn(args, index, element)`. */
  addClickHandler<Args>(
    fn: (args: Args, index: number, item: Cell['data']) => void,
    target?: unknown,
    args?: Args,
  ): void {
    this.removeClickHandler(fn, target);
    this.clickHandlers = [...this.clickHandlers, { fn, target, args }];
  }

  removeClickHandler(fn: ClickHandler['fn'], target?: unknown): void {
    this.clickHandlers = this.clickHandlers.filter(handler => handler.fn !== fn || handler.target !== target);
  }

  /** As if the cell had been clicked. */
  notifySelect(index: number): void {
    const item = this._items[index];
    for (const { fn, target, args } of this.clickHandlers) fn.call(target, args as never, index, item as never);
  }

  private onCellClick(button: ScaleButton): void {
    this.notifySelect(this.cells.find(cell => cell.node === button.node)?.index ?? -1);
  }

  setHelperIndex(index: number): void {
    for (const helper of this.helpers) helper.setIndex(index);
  }

  get helpers(): readonly ListHelperComponent[] {
    if (!this._helpers) {
      this._helpers = this.node.getComponents(ListHelperComponent);
      for (const helper of this._helpers) helper.init(this);
    }
    return this._helpers;
  }

  // ---------------------------------------------------------------- the opening, cell by cell

  /** Set to false, the next cells open one after the other again. */
  get appearDone(): boolean {
    return this.appear.isDone;
  }

  set appearDone(isDone: boolean) {
    this.appear.isDone = isDone;
  }

  /** Until the list is hidden. */
  setOnAppearDone(fn: ListAppear['onDone']): void {
    this.appear.onDone = fn;
  }

  setOnCellAppear(fn: ListAppear['onCell']): void {
    this.appear.onCell = fn;
  }

  setOnCellSkip(fn: ListAppear['onSkip']): void {
    this.appear.onSkip = fn;
  }

  // ---------------------------------------------------------------- start and end

  override onLoad(): void {
    super.onLoad();
    const pool = this.getComponent(PoolNodeComponent);
    if (pool?.poolType) this.nodePool = pool;
  }

  override onEnable(): void {
    super.onEnable();
    this.appearDone = false;
    this.isScrollDirty = true; // nobody told it of scrolls while it was hidden
    for (const { node } of this.cells) {
      if (!node.parent) this.content!.addChild(node);
      const button = node.getComponent(ScaleButton);
      if (button) button.locked = false;
    }
    const scroller = this.scrollView?.node;
    this.listen(scroller, 'scroll-began', this.onScrollBegan);
    this.listen(scroller, 'scrolling', this.onScrolling);
    this.listen(scroller, 'scroll-ended', this.onScrollEnded);
    this.listen(this.content?.parent, 'size-changed', this.onViewResized);
  }

  override onDisable(): void {
    super.onDisable();
    for (const { node } of this.cells) this.appear.finish(node);
    this.setOnAppearDone(undefined);
  }

  override onClose(): void {
    super.onClose();
    for (const cell of [...this.cells]) this.recycle(cell);
    this._items = [];
    this.calc.forgetRange();
  }

  override onDestroy(): void {
    this.clearCells();
    this.clickHandlers = [];
    super.onDestroy();
  }

  // ---------------------------------------------------------------- scrolling

  private toStart(): void {
    this.scrollView?.stop();
    this.scrollView?.scrollTo(0, 0);
  }

  /** For whoever opens its window again. */
  beginAnew(): void {
    this.pendingScroll = undefined;
    this.toStart();
    this.setHelperIndex(0);
  }

  private onScrollBegan(): void {
    for (const helper of this.helpers) helper.onScrollBegan();
    this.emit(ListViewEnum.ScrollBegan);
    this.appear.skip(this.cells);
  }

  private onScrolling(): void {
    this.isScrollDirty = true;
  }

  private onScrollEnded(): void {
    for (const helper of this.helpers) helper.onScrollEnded();
    this.emit(ListViewEnum.ScrollEnded);
  }

  private onViewResized(): void {
    putTopLeft(this.content!);
    this.relayout();
    this.toStart();
  }

  private scrollToPending(): void {
    const { pendingScroll, scrollView } = this;
    if (!pendingScroll || !scrollView) return;
    this.pendingScroll = undefined;
    const { x, y } = this.calc.offsetOf(pendingScroll.index);
    scrollView.stop();
    scrollView.scrollTo(x, y, pendingScroll.seconds);
    this.setHelperIndex(pendingScroll.index);
  }

  // ---------------------------------------------------------------- cells

  override update(): void {
    if (!this.itemTemplate) return;
    if (this.delayFrames > 0) {
      this.delayFrames--;
      return;
    }
    const { isDataDirty, isLayoutDirty, isScrollDirty } = this;
    this.isDataDirty = this.isLayoutDirty = this.isScrollDirty = false;
    if (isDataDirty || isLayoutDirty) this.calc.measure(this._items.length);
    if (isDataDirty || isLayoutDirty || isScrollDirty) {
      this.scrollToPending();
      if (this.calc.findVisible()) this.areCellsDirty = true;
    }
    if (this.areCellsDirty) this.recycleHidden();
    if (isDataDirty || isLayoutDirty) for (const cell of this.cells) this.show(cell);
    if (this.areCellsDirty) this.buildCells();
    if (isScrollDirty) for (const helper of this.helpers) helper.onScrolled();
  }

  private recycleHidden(): void {
    for (const cell of [...this.cells]) if (!this.calc.isVisible(cell.index)) this.recycle(cell);
  }

  /** Spare cells come back at once; new ones are made a few a frame. */
  private buildCells(): void {
    const { calc, startIndex, endIndex } = this;
    const shown = new Set(this.cells.map(cell => cell.index));
    if (this.playAppear) this.appear.begin(startIndex, endIndex);
    let made = 0;
    let taken = 0;
    let place = -1;
    for (let index = startIndex; index < endIndex; index++) {
      if (!calc.isVisible(index)) continue;
      place++;
      if (shown.has(index)) continue;
      const key = this.keyAt(index);
      let cell = this.takeSpare(key);
      if (!cell) {
        if (made >= Math.max(1, this.createPerFrame)) break;
        made++;
        cell = { index, key, node: this.newNode() };
      }
      taken++;
      this.use(cell, index, place);
    }
    if (taken) return;
    this.areCellsDirty = false;
    this.emit(ListViewEnum.CellsBuilt, startIndex, endIndex);
  }

  private keyAt(index: number): Key {
    return itemKeyOf(this._items[index]) || index;
  }

  /** `place` counts what is seen: in a grid that is wider than the view, the indices have gaps. */
  private use(cell: ScrollCell, index: number, place: number): void {
    cell.index = index;
    this.cells.push(cell);
    if (!cell.node.parent) this.content!.addChild(cell.node);
    cell.node.active = true;
    this.show(cell);
    if (this.playAppear) this.appear.open(cell, Math.floor(place / this.appearGroup) * this.appearInterval);
    else for (const helper of this.helpers) helper.onCellCreated(cell);
  }

  private show(shown: ScrollCell): void {
    const { node, index } = shown;
    shown.key = this.keyAt(index);
    node.position = this.cellPos(index);
    const cell = this.componentOn(node);
    if (!cell) return;
    showData(cell, this._items[index]);
    cell.index = index;
  }

  private newNode(): Node {
    const template = this.itemTemplate!;
    const node = this.nodePool?.getNode() ?? instantiate(template);
    node.setScale(template.scaleX, template.scaleY);
    for (const helper of this.helpers) helper.onNodeCreated(node);
    let button = node.getComponent(ScaleButton);
    if (!button) {
      button = node.addComponent(ScaleButton);
      button.Scale = 1;
    }
    button.on(TouchEventType.Click, this.onCellClick, this);
    return node;
  }

  /** One that showed the same element, else the one farthest down: a list that begins anew needs the others. */
  private takeSpare(key: Key): ScrollCell | undefined {
    const index = this.spareCells.findIndex(cell => cell.key === key);
    return this.spareCells.splice(index, 1)[0];
  }

  private recycle(cell: ScrollCell): void {
    this.appear.finish(cell.node);
    this.cells.splice(this.cells.indexOf(cell), 1);
    cell.index = -1;
    cell.node.active = false;
    this.spareCells.push(cell);
    this.spareCells.sort((a, b) => (a.key < b.key ? -1 : 1));
  }

  clearCells(): void {
    for (const cell of [...this.cells]) this.recycle(cell);
    for (const { node } of this.spareCells.splice(0)) {
      node.getComponent(ScaleButton)?.off(TouchEventType.Click, this.onCellClick, this);
      if (this.nodePool) this.nodePool.returnNode(node);
      else node.destroy();
    }
  }
}

function itemKeyOf(item: unknown): Key | undefined {
  return (item as { itemKey?: Key } | undefined)?.itemKey;
}
