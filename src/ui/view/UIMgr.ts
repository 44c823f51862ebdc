import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { jumpPort } from '../../core/open/JumpMgr';
import type { Node } from '../../engine/Node';
import type { Class } from '../../engine/registry';
import type { BaseView } from './BaseView';
import { FullScreenLayer } from './FullScreenLayer';
import type { ViewGroupType } from './ViewGroupType';
import { ViewQueue } from './ViewQueue';
import { type AnyView, nameOf, type ViewId, ViewRegistry } from './ViewRegistry';
import '../../core/globals';

export type ArgsOf<V> = V extends BaseView<infer Args> ? Args : never;
/** Must be given, unless the view can do without. */
export type OpenArgs<V> = undefined extends ArgsOf<V> ? [args?: ArgsOf<V>] : [args: ArgsOf<V>];

/** What the player brought to the screen, and what goes when they leave the game. */
const playerLayers: readonly ViewLayerType[] = [
  ViewLayerType.Window,
  ViewLayerType.Screen,
  ViewLayerType.Menu,
  ViewLayerType.Guide,
  ViewLayerType.Story,
  ViewLayerType.ExtGame,
  ViewLayerType.Tooltip,
  ViewLayerType.Post,
  ViewLayerType.Loading,
  ViewLayerType.GM,
];

/** Opens and closes everything on the screen. It announces every step by `ViewEventType`. */
@RegisterClass('UIMgr')
export class UIMgr extends ViewRegistry {
  static get Ins() {
    return single(UIMgr);
  }

  private readonly queue = new ViewQueue(name => this.isOpen(name));

  constructor() {
    super();
    $['UIMgr'] = this;
  }

  override init(root: Node, pathPrefix: string, width?: number, height?: number, cacheSeconds?: number): void {
    super.init(root, pathPrefix, width, height, cacheSeconds);
    const screen = this.getLayerNode(ViewLayerType.Screen)!;
    if (!screen.getComponent(FullScreenLayer)) screen.addComponent(FullScreenLayer);
    globalThis.$hideMian = () => this.setMenuLayer(false);
    globalThis.$showMian = () => this.setMenuLayer(true);
  }

  /**
   * Gives the view, whose nodes may still be on their way; or nothing when it has to wait for another one of its group.
   * A view that is open already comes to the top with the new arguments.
   */
  open<V extends AnyView>(
    view: Class<V>,
    layer: ViewLayerType,
    ...rest: [...OpenArgs<V>, playTransition?: boolean]
  ): V | undefined;
  open(name: string, layer: ViewLayerType, args?: unknown, playTransition?: boolean): AnyView | undefined;
  open(view: ViewId, layer: ViewLayerType, args?: unknown, playTransition = true): AnyView | undefined {
    if (this.closingAll) return undefined;
    const name = nameOf(view);
    if (!this.queue.canOpen(name)) {
      this.queue.add({ name, layer, args, playTransition });
      return undefined;
    }
    this.queue.remove(name);
    return this.openView(name, layer, args, playTransition);
  }

  /** Also takes back an opening that waits. */
  override removeView(name: string, destroy?: boolean, playTransition?: boolean): void {
    this.queue.remove(name);
    super.removeView(name, destroy, playTransition);
  }

  /** The highest priority opens first. */
  registerGroup(group: ViewGroupType, views: readonly ViewId[], priority = 0): void {
    this.queue.register(group, views.map(nameOf), priority);
  }

  unregisterGroup(group: ViewGroupType, views: readonly ViewId[]): void {
    this.queue.unregister(group, views.map(nameOf));
  }

  protected override onFreed(): void {
    if (this.closingAll) return;
    for (let next = this.queue.takeNext(); next; next = this.queue.takeNext()) {
      this.open(next.name, next.layer, next.args, next.playTransition);
    }
  }

  showMenuLayer(): void {
    this.setMenuLayer(true);
  }

  private setMenuLayer(active: boolean): void {
    const menu = this.getLayerNode(ViewLayerType.Menu);
    if (menu) menu.active = active;
  }

  /** Back to the login: nothing of the player's stays open, waits or is kept. Pinned views stay. */
  restart(): void {
    this.queue.clear();
    this.closeWhere(view => playerLayers.includes(view.viewLayer), true, false);
    this.clearViewCache();
    const screen = this.getLayerNode(ViewLayerType.Screen);
    if (screen) screen.x = 0;
    $lastFlNm = '';
  }
}

jumpPort.openView = (view, args) => void UIMgr.Ins.open(nameOf(view as Class<AnyView>), ViewLayerType.Window, args);
jumpPort.closeView = (view, destroy) => UIMgr.Ins.close(view as ViewId, destroy);
jumpPort.closeWindows = () => UIMgr.Ins.closeWindows();
