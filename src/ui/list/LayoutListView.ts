import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { WidgetUtil } from '../../core/base/WidgetUtil';
import { ListViewEnum } from '../../core/enums/ListViewEnum';
import { PoolNodeComponent } from '../../core/pool/PoolNodeComponent';
import type { Prefab } from '../../engine/assets/Prefab';
import { Layout } from '../../engine/components/Layout';
import { ScrollView } from '../../engine/components/ScrollView';
import { field } from '../../engine/fields';
import { instantiate } from '../../engine/instantiate';
import type { Node } from '../../engine/Node';
import type { AnyClass } from '../../engine/registry';
import { HeldAsset } from '../widgets/HeldAsset';
import { cellOn, type ListCell, showData } from './ListCell';
import { RenderOrderComponent } from './renderBatching';

export enum ListSelectMode {
  Single = 0,
  Multi = 1,
}

interface Selectable {
  selected?: boolean;
}

/**
 * Shows each element of a list in a cell of its own, in the places that a `Layout` gives them. Cells are copied from one
 * template and stay with their place: the third cell shows the third element. Long lists are for `ScrollListView`.
 *
 *     layoutList('heroes', {}, { type: 'horizontal', spacingX: 12 }, heroCell)
 *     list.items = heroes;
 *
 * When a cell is selected, the list's node sends `ListViewEnum.ItemSelected` with the index and whether it is selected.
 */
@RegisterClass('LayoutListView')
export class LayoutListView<Cell extends ListCell = ListCell> extends BaseComponent {
  /** Goes before `item`. */
  @field itemPrefab?: Prefab;
  @field itemPrefabScale = 1;
  /** Shown while there is nothing to list. */
  @field emptyNode?: Node;
  /** Registered class name of the cells' component. */
  @field itemComponentName = '';
  @field selectMode = ListSelectMode.Single;
  /** Cells that are made at once; 0 makes all of them in one frame. */
  @field buildPerBatch = 0;
  /** Frames from one batch to the next. */
  @field batchFrameInterval = 1;

  private _content?: Layout;
  private _item?: Node;
  private _scrollView?: ScrollView;
  private _items: readonly Cell['data'][] = [];
  private itemClass?: AnyClass<Cell>;
  private template?: Node;
  private nodePool?: PoolNodeComponent;
  private readonly heldPrefab = new HeldAsset<Prefab>(this);
  private isDirty = true;
  private isScrollTopDue = true;
  private nextIndex = 0;
  private framesSinceBatch = 0;
  /** By index. */
  private selected: boolean[] = [];
  private selectedIndex = -1;

  /** Its node holds the cells. By default the first layout here or below. */
  @field
  get content(): Layout | undefined {
    return (this._content ??= this.node.getComponentsInChildren(Layout)[0]);
  }

  set content(content: Layout | undefined) {
    this._content = content;
  }

  /** The template. By default the first node in the content. */
  @field
  get item(): Node | undefined {
    return (this._item ??= this.itemPrefab ? undefined : this.childAt(0));
  }

  set item(item: Node | undefined) {
    this._item = item;
  }

  /** Begins at its top again with every new list. By default the one on this node. */
  @field
  get scrollView(): ScrollView | undefined {
    return (this._scrollView ??= this.getComponent(ScrollView));
  }

  set scrollView(scrollView: ScrollView | undefined) {
    this._scrollView = scrollView;
  }

  get items(): readonly Cell['data'][] {
    return this._items;
  }

  set items(items: readonly Cell['data'][]) {
    this.setItemsKeepScroll(items);
    this.isScrollTopDue = true;
  }

  setItemsKeepScroll(items: readonly Cell['data'][]): void {
    this._items = items;
    this.isScrollTopDue = false;
    this.markDirty();
    // It may have been frozen for an effect.
    if (this.content) this.content.enabled = true;
    const chosen = items.findIndex(item => (item as Selectable | undefined)?.selected);
    if (this.selectMode === ListSelectMode.Single && chosen >= 0) this.selectedIndex = chosen;
    this.updateEmptyHint();
  }

  setItemClass(cls: AnyClass<Cell>): void {
    this.itemClass = cls;
  }

  get itemWidth(): number {
    return (this.template ?? this.item)?.width ?? 0;
  }

  get itemHeight(): number {
    return (this.template ?? this.item)?.height ?? 0;
  }

  /** All cells get their data anew with the next frame. */
  markDirty(): void {
    this.isDirty = true;
  }

  childAt(index: number): Node | undefined {
    return this.content?.node.children[index];
  }

  getItemComponent(node: Node): Cell | undefined {
    return cellOn(node, this.itemComponentName, this.itemClass);
  }

  itemComponentAt(index: number): Cell | undefined {
    const node = this.childAt(index);
    return node && this.getItemComponent(node);
  }

  /** Draws one cell anew, with other data if it is given. */
  refreshItem(index: number, data: Cell['data'] = this._items[index]): void {
    const cell = this.itemComponentAt(index);
    if (cell && data) showData(cell, data);
  }

  // ---------------------------------------------------------------- selection

  getSelectedItems(): Cell['data'][] {
    return this._items.filter((_, index) => this.selected[index]);
  }

  /** Tells nobody, and leaves the other cells alone. */
  setSelected(index: number, isSelected: boolean): void {
    if (!this.childAt(index)) return;
    this.selected[index] = isSelected;
    const cell = this.itemComponentAt(index);
    if (cell) cell.selected = isSelected;
  }

  /** As if the player had done it. */
  select(index: number, isSelected: boolean): void {
    this.onItemSelected(index, isSelected);
  }

  protected onItemSelected(index: number, isSelected: boolean): void {
    const before = this.selectedIndex;
    if (this.selectMode === ListSelectMode.Single && isSelected && before !== index) this.setSelected(before, false);
    this.selectedIndex = index;
    this.setSelected(index, isSelected);
    this.node.emit(ListViewEnum.ItemSelected, index, isSelected);
  }

  // ---------------------------------------------------------------- cells

  override onLoad(): void {
    super.onLoad();
    if (!this.content) throw new Error('has no layout for its cells');
    if (this.scrollView) this.scrollView.content ??= this.content.node;
    this.heldPrefab.set(this.itemPrefab);
    this.template = this.takeTemplate();
    if (!this.template) throw new Error('has no template for its cells');
    const pool = this.getComponent(PoolNodeComponent);
    if (pool?.poolType) this.nodePool = pool;
    const order = this.content.getComponent(RenderOrderComponent);
    if (order) WidgetUtil.collectNodeOrder(this.template, (order.orders = []));
  }

  private takeTemplate(): Node | undefined {
    if (!this.itemPrefab) {
      this.item?.removeFromParent();
      return this.item;
    }
    const template = instantiate(this.itemPrefab);
    template.setScale(this.itemPrefabScale);
    return template;
  }

  override update(): void {
    if (!this.template) return;
    if (this.isDirty) this.resetChildren();
    for (let count = this.batchSize(); count > 0; count--) this.buildNext();
    if (!this.isScrollTopDue) return;
    this.isScrollTopDue = false;
    this.scrollView?.scrollToTop();
  }

  /** Surplus cells are only hidden. Those that come batch by batch are hidden until it is their turn. */
  private resetChildren(): void {
    this.isDirty = false;
    this.nextIndex = 0;
    this.framesSinceBatch = 0;
    this.selected = [];
    const kept = this.buildPerBatch > 0 ? 0 : this._items.length;
    for (const node of this.content!.node.children.slice(kept)) {
      node.off(ListViewEnum.ItemSelected, this.onItemSelected, this);
      node.active = false;
    }
  }

  /** How many cells are due in this frame. */
  private batchSize(): number {
    const left = this._items.length - this.nextIndex;
    if (this.buildPerBatch <= 0 || !left) return left;
    if (++this.framesSinceBatch < this.batchFrameInterval) return 0;
    this.framesSinceBatch = 0;
    return Math.min(left, this.buildPerBatch);
  }

  private buildNext(): void {
    const index = this.nextIndex++;
    const item = this._items[index];
    const node = this.childAt(index) ?? this.newNode();
    if (!node.parent) this.content!.node.addChild(node);
    node.active = true;
    node.on(ListViewEnum.ItemSelected, this.onItemSelected, this);
    const cell = this.getItemComponent(node);
    if (cell) {
      showData(cell, item);
      cell.index = index;
    }
    // Without the flag a cell stays as it is: a list that is only refreshed keeps what the player has chosen.
    const { selected } = (item ?? {}) as Selectable;
    if (selected !== undefined) this.setSelected(index, selected);
  }

  newNode(): Node {
    return this.nodePool?.getNode() ?? instantiate(this.template!);
  }

  recycleNode(node: Node): void {
    if (this.nodePool) this.nodePool.returnNode(node);
    else node.destroy();
  }

  /** Cells from a shared pool go back to it. They are there again when the view opens the next time. */
  override onClose(): void {
    if (!this.nodePool) return;
    for (const node of this.content!.node.children) {
      node.off(ListViewEnum.ItemSelected, this.onItemSelected, this);
    }
    this.nodePool.returnAll();
    this.markDirty();
  }

  override onDestroy(): void {
    this.heldPrefab.set(undefined);
    if (this.template) this.recycleNode(this.template);
    super.onDestroy();
  }

  updateEmptyHint(): void {
    if (this.emptyNode) this.emptyNode.active = !this._items.length;
  }
}
