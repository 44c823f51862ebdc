import { Box } from './Box';
import { Color } from './Color';
import type { Component } from './Component';
import { Change, markChanged, type NodeDisplay } from './changes';
import { EventTable, type Listener } from './EventTable';
import type { NodeTouchEvent } from './input/NodeTouchEvent';
import { attach, destroyLater, detach, refreshActive } from './lifecycle';
import type { Matrix } from './Matrix';
import { type PointLike, type Rect, Vec2 } from './math';
import type { NodeEvent } from './NodeEvent';
import { type AnyClass, type Class, classByName } from './registry';
import { requestSort } from './settle';

let created = 0;

/**
 * A place in the scene, with its components and the nodes below it.
 *
 * It sends "position-changed", "scale-changed", "size-changed", "active-changed", "child-added" and "child-removed",
 * at once and only on a real change.
 */
export class Node extends Box {
  // What a move looks at stands first: the processor then fetches it together with the position.
  /** What the display keeps for the node, and what it has not drawn yet. */
  display?: NodeDisplay;
  changes = 0;
  private _events?: EventTable;

  readonly uuid = `n${++created}`;
  isValid = true;
  /** Decides whether a world point hits this node. By default its own rectangle does. */
  hitTest?: (worldPoint: Vec2) => boolean;
  /** Made by a component of its parent, which makes it again for a copy. */
  isGenerated = false;
  /** The node hears a touch, and the search goes on below it. */
  touchThrough = false;
  /** Decides whether the node takes a touch that hits it. */
  claimTouch?: (event: NodeTouchEvent) => boolean;

  private _parent?: Node;
  private _children: Node[] = [];
  private readonly _components: Component[] = [];
  private _active = true;
  /** Written by the lifecycle only. */
  _activeInHierarchy = false;
  private _opacity = 255;
  private _color: Readonly<Color> = Color.WHITE;
  private _zIndex = 0;
  private _arrival = 0;
  private _arrivals = 0;
  private _hiddenByView = false;
  private _culled = false;

  constructor(public name = '') {
    super();
  }

  // ---------------------------------------------------------------- tree

  get parent(): Node | undefined {
    return this._parent;
  }

  /** The same one again changes nothing; `addChild` would bring the node to the front. */
  set parent(parent: Node | undefined | null) {
    if (parent && parent === this._parent) return;
    if (parent) parent.addChild(this);
    else this.removeFromParent();
  }

  /** In drawing order, the lowest first. */
  get children(): readonly Node[] {
    return this._children;
  }

  addChild(node: Node): void {
    this.insertChild(node, this._children.length);
  }

  insertChild(node: Node, index: number): void {
    if (!node.isValid) throw new Error(`${node.path} was destroyed and can't be added to ${this.path}`);
    for (let above: Node | undefined = this; above; above = above._parent) {
      if (above === node) throw new Error(`${node.path} can't be its own ancestor`);
    }
    if (node._parent === this) {
      node.siblingIndex = index;
      return;
    }
    node.leaveParent();
    node._parent = this;
    if (index >= this._children.length) {
      this._children.push(node);
      node._arrival = ++this._arrivals;
    } else {
      this._children.splice(Math.max(0, index), 0, node);
      this.renumber();
    }
    if (node._zIndex || this._children.some(child => child._zIndex)) requestSort(this);
    this.childrenChanged(Change.Children);
    node.tellComponents('parentResized');
    refreshActive(node);
    this.emit('child-added', node);
  }

  removeFromParent(): void {
    this.leaveParent();
    refreshActive(this);
  }

  removeAllChildren(): void {
    for (const child of [...this._children]) child.removeFromParent();
  }

  private leaveParent(): void {
    const parent = this._parent;
    if (!parent) return;
    this._parent = undefined;
    parent._children.splice(parent._children.indexOf(this), 1);
    parent.childrenChanged(Change.Children);
    try {
      parent.emit('child-removed', this);
    } catch (error) {
      refreshActive(this); // it has left all the same
      throw error;
    }
  }

  get siblingIndex(): number {
    return this._parent ? this._parent._children.indexOf(this) : 0;
  }

  set siblingIndex(index: number) {
    const parent = this._parent;
    if (!parent) return;
    const siblings = parent._children;
    const from = siblings.indexOf(this);
    const to = Math.min(siblings.length - 1, Math.max(0, index));
    if (from === to) return;
    siblings.splice(from, 1);
    siblings.splice(to, 0, this);
    parent.renumber();
    requestSort(parent);
    parent.childrenChanged(Change.Children);
  }

  private renumber(): void {
    this._arrivals = 0;
    for (const child of this._children) child._arrival = ++this._arrivals;
  }

  /** Among siblings the higher one is drawn later; equal ones in the order in which they came. */
  get zIndex(): number {
    return this._zIndex;
  }

  set zIndex(value: number) {
    if (this._zIndex === value) return;
    this._zIndex = value;
    if (this._parent) requestSort(this._parent);
  }

  /** Called when the frame settles. */
  sortChildren(): void {
    const children = this._children;
    const inOrder = (a: Node, b: Node) => a._zIndex - b._zIndex || a._arrival - b._arrival;
    if (children.every((child, i) => i === 0 || inOrder(children[i - 1]!, child) < 0)) return;
    children.sort(inOrder);
    this.childrenChanged(Change.Children);
  }

  private childrenChanged(change: Change): void {
    if (change === Change.Children) markChanged(this, change);
    for (const component of this._components) component.childrenChanged?.(change);
  }

  private tellComponents(what: 'nodeResized' | 'nodeRecolored' | 'parentResized'): void {
    for (const component of this._components) component[what]?.();
  }

  protected override moved(): void {
    this.display?.move(this.x, this.y);
    if (this._events) this.emit('position-changed');
  }

  protected override scaled(): void {
    markChanged(this, Change.Transform);
    this._parent?.childrenChanged(Change.Transform);
    if (this._events) this.emit('scale-changed');
  }

  protected override turned(): void {
    markChanged(this, Change.Transform);
  }

  protected override resized(): void {
    this.reanchored();
    if (this._events) this.emit('size-changed');
  }

  protected override reanchored(): void {
    markChanged(this, Change.Look);
    this.tellComponents('nodeResized');
    for (const child of this._children) child.tellComponents('parentResized');
    this._parent?.childrenChanged(Change.Look);
  }

  /** A direct child. */
  getChild(name: string): Node | undefined {
    return this._children.find(child => child.name === name);
  }

  /** By relative path: "list/view/content". */
  find(path: string): Node | undefined {
    let node: Node | undefined = this;
    for (const name of path.split('/')) node = node?.getChild(name);
    return node;
  }

  /** For messages: the names from the root down. */
  get path(): string {
    return this._parent ? `${this._parent.path}/${this.name}` : this.name;
  }

  // ---------------------------------------------------------------- active, destroy

  get active(): boolean {
    return this._active;
  }

  set active(value: boolean) {
    if (this._active === value) return;
    this._active = value;
    refreshActive(this);
    markChanged(this, Change.Visibility);
    this._parent?.childrenChanged(Change.Children);
    this.emit('active-changed', value);
  }

  get activeInHierarchy(): boolean {
    return this._activeInHierarchy;
  }

  /** Inactive and invalid at once; freed at the end of the frame, with everything that is then below it. */
  destroy(): void {
    if (!this.isValid) return;
    this.isValid = false;
    destroyLater(this);
    this.active = false;
  }

  /** The last step of `destroy`. */
  free(): void {
    try {
      this.leaveParent();
    } finally {
      this._events?.clear();
      markChanged(this, Change.Gone);
    }
  }

  // ---------------------------------------------------------------- look

  /** 0 to 255; multiplies down the tree. At 0 the node still takes touches. */
  get opacity(): number {
    return this._opacity;
  }

  set opacity(value: number) {
    const opacity = Math.min(255, Math.max(0, value));
    if (this._opacity === opacity) return;
    this._opacity = opacity;
    markChanged(this, Change.Visibility);
  }

  /** Tints the node's own picture, not its children's. */
  get color(): Color {
    return this._color.clone();
  }

  set color(value: Readonly<Color>) {
    if (this._color.equals(value)) return;
    this._color = value.clone();
    markChanged(this, Change.Look);
    this.tellComponents('nodeRecolored');
  }

  /** Stops drawing of the subtree while layout, tweens, updates and touches go on. */
  get hiddenByView(): boolean {
    return this._hiddenByView;
  }

  set hiddenByView(value: boolean) {
    if (this._hiddenByView === value) return;
    this._hiddenByView = value;
    markChanged(this, Change.Visibility);
  }

  /** The same for lists, which would otherwise show again what a view has hidden. */
  get culled(): boolean {
    return this._culled;
  }

  set culled(value: boolean) {
    if (this._culled === value) return;
    this._culled = value;
    markChanged(this, Change.Visibility);
  }

  /** Whether the node itself allows its subtree to be drawn. */
  get isDrawn(): boolean {
    return this._active && this._opacity > 0 && !this._hiddenByView && !this._culled;
  }

  // ---------------------------------------------------------------- spaces

  worldMatrix(): Matrix {
    let matrix = this.localMatrix();
    for (let above = this._parent; above; above = above._parent) matrix = above.localMatrix().times(matrix);
    return matrix;
  }

  toWorld(point: PointLike = Vec2Zero): Vec2 {
    return this.worldMatrix().apply(point);
  }

  toLocal(worldPoint: PointLike): Vec2 {
    return this.worldMatrix().applyInverse(worldPoint);
  }

  /** Relative to the lower left corner of the node's rectangle. */
  toLocalCorner(worldPoint: PointLike): Vec2 {
    const point = this.toLocal(worldPoint);
    return point.set(point.x + this.width * this.anchorX, point.y + this.height * this.anchorY);
  }

  /** Of the own size only; children are not united. */
  worldRect(): Rect {
    return this.worldMatrix().boundsOf(this.localRect());
  }

  // ---------------------------------------------------------------- components

  get components(): readonly Component[] {
    return this._components;
  }

  /** A class that declares `requires` brings the missing ones with it. */
  addComponent<T extends Component>(type: Class<T>): T;
  addComponent(type: string): Component;
  addComponent(type: Class<Component> | string): Component {
    const cls = typeof type === 'string' ? classByName(type) : type;
    if (!cls) throw new Error(`${this.path}: no component is called ${type}`);
    const component = new cls() as Component;
    for (const required of component.requires) {
      if (!this.getComponent(required)) this.addComponent(required);
    }
    attach(this, component);
    markChanged(this, Change.Components);
    return component;
  }

  /** Subclasses match as well. */
  getComponent<T extends Component>(type: AnyClass<T>): T | undefined;
  getComponent(type: string): Component | undefined;
  getComponent(type: AnyClass<Component> | string): Component | undefined {
    const cls = typeof type === 'string' ? classByName(type) : type;
    return cls && this._components.find(component => component instanceof cls);
  }

  getComponents<T extends Component>(type: AnyClass<T>): T[];
  getComponents(type: string): Component[];
  getComponents(type: AnyClass<Component> | string): Component[] {
    const cls = typeof type === 'string' ? classByName(type) : type;
    return cls ? this._components.filter(component => component instanceof cls) : [];
  }

  /** The own node's first, then the children's, in their order. */
  getComponentsInChildren<T extends Component>(type: AnyClass<T>): T[];
  getComponentsInChildren(type: string): Component[];
  getComponentsInChildren(type: AnyClass<Component> | string): Component[] {
    const cls = typeof type === 'string' ? classByName(type) : type;
    const found: Component[] = [];
    const visit = (node: Node) => {
      for (const component of node._components) if (cls && component instanceof cls) found.push(component);
      node._children.forEach(visit);
    };
    visit(this);
    return found;
  }

  removeComponent(which: Component | AnyClass<Component>): void {
    const component = typeof which === 'function' ? this.getComponent(which) : which;
    if (component?.node !== this) return;
    detach(component);
    markChanged(this, Change.Components);
  }

  /** For the lifecycle. */
  get componentList(): Component[] {
    return this._components;
  }

  // ---------------------------------------------------------------- events

  on(type: string, fn: Listener, target?: unknown, capture = false): void {
    this._events ??= new EventTable();
    this._events.add(type, fn, target, false, capture);
  }

  once(type: string, fn: Listener, target?: unknown): void {
    this._events ??= new EventTable();
    this._events.add(type, fn, target, true);
  }

  off(type: string, fn?: Listener, target?: unknown): void {
    this._events?.remove(type, fn, target);
  }

  offTarget(target: unknown): void {
    this._events?.removeTarget(target);
  }

  hasListener(type: string): boolean {
    return this._events?.has(type) ?? false;
  }

  get listenerCount(): number {
    return this._events?.size ?? 0;
  }

  /** Calls this node's own listeners only. */
  emit(type: string, ...args: unknown[]): void {
    this._events?.emit(type, args);
  }

  /**
   * Sends an event through the tree: capture listeners from the root down, the node, then upwards.
   * With a `top`, nobody above that node hears it.
   */
  dispatch(event: NodeEvent, top?: Node): void {
    event.target = this;
    const above: Node[] = [];
    for (let node: Node = this; node !== top && node._parent; node = node._parent) above.push(node._parent);
    const hear = (node: Node, ...captures: boolean[]) => {
      if (event.stopped || !node._events) return;
      event.currentTarget = node;
      for (const capture of captures) node._events.emit(event.type, [event], capture);
    };
    for (const node of [...above].reverse()) hear(node, true);
    hear(this, true, false);
    for (const node of above) hear(node, false);
  }
}

const Vec2Zero: Readonly<Vec2> = new Vec2();
