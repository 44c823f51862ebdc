import type { Change } from './changes';
import { refreshEnabled } from './lifecycle';
import type { Node } from './Node';
import type { Class } from './registry';
import { schedule, unschedule, unscheduleAll } from './Scheduler';

/** Behaviour on a node. The hooks are empty, so that a subclass may always call its parent's. */
export class Component {
  /** Set once the constructor has run. */
  readonly node!: Node;
  isValid = true;
  private _enabled = true;
  /** Written by the lifecycle only. */
  _state = ComponentState.New;
  _live = false;

  /** Components that must stand on the same node; missing ones are added with this one. */
  get requires(): readonly Class<Component>[] {
    return [];
  }

  get enabled(): boolean {
    return this._enabled;
  }

  set enabled(value: boolean) {
    if (this._enabled === value) return;
    this._enabled = value;
    refreshEnabled(this);
  }

  /** Enabled, on a node that is active with all its ancestors. */
  get isLive(): boolean {
    return this._live;
  }

  /** Once, when the node first becomes active in the hierarchy, even if the component is disabled. */
  onLoad(): void {}
  onEnable(): void {}
  /** Once, before the first `update`. */
  start(): void {}
  update(_dt: number): void {}
  lateUpdate(_dt: number): void {}
  onDisable(): void {}
  /** Once, if `onLoad` ran. */
  onDestroy(): void {}

  /**
   * For texts, layouts and widgets, which so need no listeners and cost nothing while nothing changes:
   * the size or anchor of the node, or of its parent, has changed; its colour; or something about its children.
   */
  nodeResized?(): void;
  nodeRecolored?(): void;
  parentResized?(): void;
  childrenChanged?(change: Change): void;

  scheduleOnce(fn: () => void, delay = 0): void {
    schedule(this, fn, 0, 1, delay);
  }

  /** Calls every `interval` seconds, `times` times. */
  schedule(fn: () => void, interval: number, times = Number.POSITIVE_INFINITY, delay = interval): void {
    schedule(this, fn, interval, times, delay);
  }

  unschedule(fn: () => void): void {
    unschedule(this, fn);
  }

  unscheduleAll(): void {
    unscheduleAll(this);
  }

  getComponent<T extends Component>(type: Class<T>): T | undefined {
    return this.node.getComponent(type);
  }
}

export enum ComponentState {
  New = 0,
  /** While `onLoad` runs. */
  Loading = 1,
  Loaded = 2,
  Started = 3,
}
