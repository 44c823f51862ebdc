import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { drivers, type TimerId } from '../../engine/drivers';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { Class } from '../../engine/registry';
import { type OpenArgs, UIMgr } from './UIMgr';
import { ViewEventType } from './ViewEventType';
import { type AnyView, createView, nameOf, type ViewId } from './ViewRegistry';

/** Shows one view at a time inside another one, for instance a tab's. Each is built once and kept. */
@RegisterClass('SubViewHost')
export class SubViewHost extends BaseComponent {
  /** By default the host's own node. */
  @field container?: Node;
  private readonly views = new Map<string, AnyView>();
  private current?: AnyView;
  private timer?: TimerId;

  getCurrent(): AnyView | undefined {
    return this.current;
  }

  isOpen(view: ViewId): boolean {
    return this.current?.name === nameOf(view);
  }

  /** The view gets its arguments on the next turn at the earliest. */
  open<V extends AnyView>(view: Class<V>, ...rest: OpenArgs<V>): V | undefined;
  open(name: string, args?: unknown): AnyView | undefined;
  open(id: ViewId, args?: unknown): AnyView | undefined {
    const name = nameOf(id);
    const view = this.views.get(name) ?? createView(name);
    if (!view) return undefined;
    if (view !== this.current) this.hideCurrent();
    this.current = view;
    this.views.set(name, view);
    view.parent = this.container ?? this.node;
    if (view.isLoaded) this.show(view, args);
    else view.loadAndShow(args, this.onOpened, false);
    UIMgr.Ins.emit(ViewEventType.Open, name);
    return view;
  }

  closeView(name: string): void {
    if (this.isOpen(name)) this.hideCurrent();
  }

  /** Drops all of its views. */
  dispose(): void {
    this.hideCurrent();
    for (const view of this.views.values()) view.destroy();
    this.views.clear();
  }

  override onDisable(): void {
    super.onDisable();
    this.hideCurrent();
  }

  override onDestroy(): void {
    this.dispose();
    super.onDestroy();
  }

  /** One that comes back is shown first and then handed its arguments. */
  private show(view: AnyView, args: unknown): void {
    drivers.clock.clear(this.timer);
    this.timer = drivers.clock.setTimeout(() => {
      view.args = args;
      view.showRoot();
      if (view === this.current) view.reopen(args);
    }, 0);
  }

  private hideCurrent(): void {
    drivers.clock.clear(this.timer);
    this.current?.hide();
    this.current = undefined;
  }

  private readonly onOpened = (name: string, hasFailed = false): void => {
    if (!hasFailed) UIMgr.Ins.emit(ViewEventType.Loaded, name);
    else if (this.isOpen(name)) this.current = undefined;
  };
}
