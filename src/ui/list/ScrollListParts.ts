/*
 * Gathers what a scrolling list needs before it can show a cell, and keeps it where `calc` and the
 * subclass read it. On load it finds content and layout, turns the layout off, takes the template
 * out and empties the content. The template is a node at hand, a given prefab or one loaded by
 * path, so `itemTemplate` may come some time after `onLoad`. All three ways end in `useTemplate`,
 * which also sets the cell's size and anchor.
 */
import { WidgetUtil } from '../../core/base/WidgetUtil';
import { EventComponent } from '../../core/events/EventComponent';
import { ResMgr } from '../../core/res/ResMgr';
import { Prefab } from '../../engine/assets/Prefab';
import { Layout } from '../../engine/components/Layout';
import { ScrollView } from '../../engine/components/ScrollView';
import { Widget } from '../../engine/components/Widget';
import { field } from '../../engine/fields';
import { instantiate } from '../../engine/instantiate';
import type { Node } from '../../engine/Node';
import { HeldAsset } from '../widgets/HeldAsset';
import { cellShape, ListLayoutCalc, type ListShape, putTopLeft } from './ListLayoutCalc';
import { RenderOrderComponent } from './renderBatching';

/** What a scrolling list is put together from: its view, its content and the template of its cells. */
export abstract class ScrollListParts extends EventComponent implements ListShape {
  @field itemPrefab?: Prefab;
  /** The template's prefab, when it is to be loaded first. */
  @field itemPath = '';
  @field itemScale = 1;
  @field alignCenter = false;
  @field virtual = true;

  private _content?: Node;
  private _scrollView?: ScrollView;
  private _item?: Node;
  layout?: Layout;
  itemTemplate?: Node;
  cellWidth = 0;
  cellHeight = 0;
  cellAnchorX = 0.5;
  cellAnchorY = 0.5;
  /**
   * Only stores the reference when made, so it may come before the fields are filled; sizes and
   * layout are read anew in each calculation.
   */
  readonly calc = new ListLayoutCalc(this);
  private loadId = 0;
  private readonly heldPrefab = new HeldAsset<Prefab>(this);

  /** Carries a `Layout` that describes the places. By default the scroll view's, or the first layout here or below. */
  @field
  get content(): Node | undefined {
    return (this._content ??= this.scrollView?.content ?? this.node.getComponentsInChildren(Layout)[0]?.node);
  }

  set content(content: Node | undefined) {
    this._content = content;
  }

  /** By default the one on this node. */
  @field
  get scrollView(): ScrollView | undefined {
    return (this._scrollView ??= this.getComponent(ScrollView));
  }

  set scrollView(scrollView: ScrollView | undefined) {
    this._scrollView = scrollView;
  }

  /** The template. By default the first node in the content. */
  @field
  get item(): Node | undefined {
    // A node set by hand wins even over a path or a prefab. With either of those, the content's
    // first child is no template and is removed with the rest.
    return (this._item ??= this.itemPath || this.itemPrefab ? undefined : this.content?.children[0]);
  }

  set item(item: Node | undefined) {
    this._item = item;
  }

  override onLoad(): void {
    super.onLoad();
    const { content, scrollView } = this;
    this.layout = content?.getComponent(Layout);
    if (!content || !this.layout) return;
    this.layout.enabled = false;
    switchOff(content.getComponent(Widget));
    if (scrollView) {
      scrollView.content ??= content;
      putTopLeft(content);
    }
    // Has to come before the children are removed: the default template is the first of them, and
    // `findTemplate` takes it out so that it stays out of the clearing.
    this.findTemplate();
    content.removeAllChildren();
  }

  private findTemplate(): void {
    const template = this.item;
    if (template) {
      template.removeFromParent();
      template.active = true;
      // A node's own scale is multiplied by `itemScale`; a prefab's root gets `itemScale` alone.
      this.useTemplate(template, template.scaleX * this.itemScale, template.scaleY * this.itemScale);
    } else if (this.itemPath) {
      this.loadId = ResMgr.resInstance.load(this.itemPath, Prefab, (_error, prefab) => {
        if (!prefab) throw new Error(`请写入正确路径: ${this.itemPath}`);
        this.usePrefab(prefab);
      });
    } else if (this.itemPrefab) this.usePrefab(this.itemPrefab);
    else throw new Error('has no template for its cells');
  }

  private usePrefab(prefab: Prefab): void {
    this.heldPrefab.set(prefab);
    this.useTemplate(instantiate(prefab), this.itemScale, this.itemScale);
  }

  private useTemplate(template: Node, scaleX: number, scaleY: number): void {
    switchOff(template.getComponent(Widget));
    // Comes before `cellShape`, which multiplies size by scale: 100 high at 0.5 gives a
    // `cellHeight` of 50.
    template.setScale(scaleX, scaleY);
    this.itemTemplate = template;
    Object.assign(this, cellShape(template));
    const order = this.content!.getComponent(RenderOrderComponent);
    if (order) WidgetUtil.collectNodeOrder(template, (order.orders = []));
  }

  override onDestroy(): void {
    ResMgr.resInstance.cancelLoad(this.loadId);
    // Without a parent the template goes down with no tree, so it is destroyed here.
    if (!this.itemTemplate?.parent) this.itemTemplate?.destroy();
    this.heldPrefab.set(undefined);
    super.onDestroy();
  }
}

function switchOff(widget: Widget | undefined): void {
  if (widget) widget.enabled = false;
}
