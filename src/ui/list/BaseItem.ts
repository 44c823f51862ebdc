import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ListViewEnum } from '../../core/enums/ListViewEnum';
import { field } from '../../engine/fields';
import type { BoundHandler } from '../../engine/input/BoundHandler';
import type { NodeTouchEvent } from '../../engine/input/NodeTouchEvent';
import type { Node } from '../../engine/Node';
import { Gloamix } from '../widgets/Gloamix';
import { NodeUtil } from '../widgets/NodeUtil';
import { type ListItemRenderComponentHandler, RenderHandlerKind } from './ListItemRenderComponentHandler';

type Shown = Record<string, unknown>;

/** These belong to the node; everything else that a binding answers goes to its component. */
const NODE_KEYS = ['active', 'color', 'scaleX', 'scaleY'];

/**
 * A cell of a list. It draws its data in `onRefresh`:
 *
 *     @RegisterClass('MailCell')
 *     export class MailCell extends BaseItem<MailInfo> {
 *       @field title!: Label;
 *
 *       override onRefresh() {
 *         this.title.string = this.data.content;
 *       }
 *     }
 */
@RegisterClass('BaseItem')
export class BaseItem<Data extends object = object> extends BaseComponent {
  @field bindings: ListItemRenderComponentHandler[] = [];
  /** A tap selects the cell in its list. */
  @field touchable = false;
  index = 0;
  private _selected = false;
  private _data?: Data;

  /** Absent until the list gives it; nothing is drawn before. */
  get data(): Data {
    return this._data as Data;
  }

  set data(data: Data | undefined) {
    this._data = data;
    this.applyBindings();
  }

  /** Cells that show it put their own accessors in its place. */
  get selected(): boolean {
    return this._selected;
  }

  set selected(selected: boolean) {
    this._selected = selected;
  }

  applyBindings(): void {
    if (!this._data) return;
    for (const binding of this.bindings) this.applyBinding(binding);
    this.onRefresh([]);
  }

  /** Only the bindings with these keys. */
  refreshKeys(keys: readonly string[]): void {
    if (!this._data) return;
    for (const key of keys) {
      for (const binding of this.bindings) if (binding.key && binding.key === key) this.applyBinding(binding);
    }
    this.onRefresh(keys);
  }

  /** The data is there. With keys, only a part of it has changed. */
  onRefresh(_keys: readonly string[]): void {}

  /** For bindings: "string,name" writes the data's `name` to the component's `string`. */
  mapField(spec: string): Shown {
    const [key = '', name = ''] = spec.split(',');
    return { [key]: (this._data as Shown)[name] };
  }

  /** For bindings to a component that takes the same data. */
  toRecord(): Shown {
    return { data: this._data };
  }

  onTouch(): void {
    this.node.emit(ListViewEnum.ItemSelected, this.index, true);
  }

  override onEnable(): void {
    super.onEnable();
    if (this.touchable) this.listen(this.node, 'touch-end', this.onTouchEnd);
  }

  private onTouchEnd(touch: NodeTouchEvent): void {
    if (!Gloamix.Ins.refuses(touch)) this.onTouch();
  }

  private applyBinding({ target, value, applyKind }: ListItemRenderComponentHandler): void {
    if (!target.target) return;
    const shown = this.answerOf(value);
    if (shown && applyKind === RenderHandlerKind.None) write(shown, target.target, target.component);
  }

  private answerOf({ target, component, handler, text }: BoundHandler): Shown | undefined {
    const owner = handler in this ? this : target?.getComponent(component);
    const method = (owner as Shown | undefined)?.[handler];
    return typeof method === 'function' ? method.call(owner, text) : undefined;
  }
}

function write(shown: Shown, node: Node, componentName: string): void {
  for (const [key, value] of Object.entries(shown)) {
    if (key === 'setGrey') NodeUtil.setGrey(node, Boolean(value));
    else if (key === 'setMaterialSwitch') NodeUtil.setMaterialSwitch(node, Boolean(value));
    else {
      const owner = NODE_KEYS.includes(key) ? node : node.getComponent(componentName);
      if (!owner) return;
      Object.assign(owner, { [key]: value });
    }
  }
}
