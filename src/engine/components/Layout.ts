/*
 * Places a node's active children in a row, a column or a grid, and can resize the node or the
 * children to match. Setters and notices of changes only request a settle in the layout phase,
 * which then runs `arrange`; `layoutNow` does the work at once, inner texts and layouts first. One
 * set of methods serves both directions, as the axis passed in names the size, anchor, scale and
 * place to use. Children are handled in groups that share a place: a single child along a row, a
 * whole row across a grid.
 */
import { Component } from '../Component';
import { Change } from '../changes';
import { field } from '../fields';
import { Size } from '../math';
import type { Node } from '../Node';
import { registerClass } from '../registry';
import { requestSettle, SettlePhase, type Settling } from '../settle';
import { type Axis, HORIZONTAL, originIn, VERTICAL } from './axis';
import { Label } from './Label';
import { RichText } from './RichText';

/**
 * With "none" the children and the node are left as they are, whatever the other fields say.
 */
export type LayoutType = 'none' | 'horizontal' | 'vertical' | 'grid';
/** What gives way: nothing, the layout's own node, or its children. */
export type ResizeMode = 'none' | 'container' | 'children';

/**
 * Places the active children one after the other, in their order. A horizontal layout changes only their x,
 * a vertical one only their y. Disabled, it leaves everything as it is.
 */
export class Layout extends Component implements Settling {
  private _type: LayoutType = 'none';
  private _startAxis: 'horizontal' | 'vertical' = 'horizontal';
  private _resizeMode: ResizeMode = 'none';
  private _paddingLeft = 0;
  private _paddingRight = 0;
  private _paddingTop = 0;
  private _paddingBottom = 0;
  private _spacingX = 0;
  private _spacingY = 0;
  private _directionX: 'right' | 'left' = 'right';
  private _directionY: 'down' | 'up' = 'down';
  private _affectedByScale = false;
  private _cellSize: Readonly<Size> = new Size(40, 40);

  @field
  get type(): LayoutType {
    return this._type;
  }

  set type(value: LayoutType) {
    this._type = value;
    this.layoutLater();
  }

  /** Whether a grid fills rows or columns. */
  @field
  get startAxis(): 'horizontal' | 'vertical' {
    return this._startAxis;
  }

  set startAxis(value: 'horizontal' | 'vertical') {
    this._startAxis = value;
    this.layoutLater();
  }

  @field
  get resizeMode(): ResizeMode {
    return this._resizeMode;
  }

  set resizeMode(value: ResizeMode) {
    this._resizeMode = value;
    this.layoutLater();
  }

  @field
  get paddingLeft(): number {
    return this._paddingLeft;
  }

  set paddingLeft(value: number) {
    this._paddingLeft = value;
    this.layoutLater();
  }

  @field
  get paddingRight(): number {
    return this._paddingRight;
  }

  set paddingRight(value: number) {
    this._paddingRight = value;
    this.layoutLater();
  }

  @field
  get paddingTop(): number {
    return this._paddingTop;
  }

  set paddingTop(value: number) {
    this._paddingTop = value;
    this.layoutLater();
  }

  @field
  get paddingBottom(): number {
    return this._paddingBottom;
  }

  set paddingBottom(value: number) {
    this._paddingBottom = value;
    this.layoutLater();
  }

  /** May be negative: the children then overlap. */
  @field
  get spacingX(): number {
    return this._spacingX;
  }

  set spacingX(value: number) {
    this._spacingX = value;
    this.layoutLater();
  }

  @field
  get spacingY(): number {
    return this._spacingY;
  }

  set spacingY(value: number) {
    this._spacingY = value;
    this.layoutLater();
  }

  @field
  get directionX(): 'right' | 'left' {
    return this._directionX;
  }

  set directionX(value: 'right' | 'left') {
    this._directionX = value;
    this.layoutLater();
  }

  @field
  get directionY(): 'down' | 'up' {
    return this._directionY;
  }

  set directionY(value: 'down' | 'up') {
    this._directionY = value;
    this.layoutLater();
  }

  /** Whether a child takes its size times its scale. */
  @field
  get affectedByScale(): boolean {
    return this._affectedByScale;
  }

  set affectedByScale(value: boolean) {
    this._affectedByScale = value;
    this.layoutLater();
  }

  /** Of a grid that resizes its children. */
  @field
  get cellSize(): Size {
    // A copy, because changing the kept size directly would not request a new arrangement.
    return this._cellSize.clone();
  }

  set cellSize(value: Readonly<Size>) {
    this._cellSize = value.clone();
    this.layoutLater();
  }

  override onEnable(): void {
    // Makes up for changes that came while the layout was not live, for which `layoutLater`
    // requested nothing.
    this.layoutLater();
  }

  override nodeResized(): void {
    // Places are counted from the node's edges and anchor, and a grid's breaks depend on its size,
    // so another size can move the children.
    this.layoutLater();
  }

  override childrenChanged(change: Change): void {
    // Without `affectedByScale` the lengths used here do not depend on a child's transform.
    if (change !== Change.Transform || this._affectedByScale) this.layoutLater();
  }

  settle(): void {
    this.arrange();
  }

  /** Places are final when it returns, and so are the children's own texts and layouts. */
  layoutNow(): void {
    // Goes down before arranging, since a child's size may come from its own text or layout.
    // Deeper nodes are reached through children that have an enabled layout themselves; inactive
    // children are passed over.
    for (const child of this.activeChildren()) {
      for (const component of child.components) {
        if (component instanceof Label || component instanceof RichText) component.measureNow();
        else if (component instanceof Layout && component.enabled) component.layoutNow();
      }
    }
    this.arrange();
  }

  protected layoutLater(): void {
    if (this.isLive) requestSettle(SettlePhase.Layout, this);
  }

  private activeChildren(): Node[] {
    return this.node.children.filter(child => child.active);
  }

  /**
   * The order matters: children get their sizes before rows are broken by them, and the node gets
   * its size before places are counted from its edges.
   */
  private arrange(): void {
    if (this._type === 'none') return;
    const isGrid = this._type === 'grid';
    const main = (isGrid ? this._startAxis : this._type) === 'horizontal' ? HORIZONTAL : VERTICAL;
    const cross = main === HORIZONTAL ? VERTICAL : HORIZONTAL;
    const children = this.activeChildren();
    if (this._resizeMode === 'children') this.resizeChildren(children, main, isGrid);
    const rows = isGrid ? this.rows(children, main) : [children];
    if (this._resizeMode === 'container') {
      // A grid's node gives way across the rows alone, because its size along them decides where
      // they break.
      if (isGrid) this.fitNode(cross, rows);
      else this.fitNode(main, children.map(only));
    }
    // Each row starts anew at the padding. The second pass, for grids, sets the other coordinate
    // with each row as one group.
    for (const row of rows) this.place(main, row.map(only));
    if (isGrid) this.place(cross, rows);
  }

  private resizeChildren(children: readonly Node[], main: Axis, isGrid: boolean): void {
    const { before, after, spacing } = this.edges(main);
    // Three children in a width of 100 with a spacing of 5 share 100 - 10 = 90 and get 30 each.
    const space = this.node[main.size] - before - after - spacing * (children.length - 1);
    for (const child of children) {
      // Grid cells get their size regardless of scale. Otherwise the share is divided by the
      // scale, so that the scaled length fills it: 30 at a scale of 0.5 gives a size of 60. A
      // scale of 0 counts as 1 to avoid dividing by zero, and paddings that leave no space give 0.
      if (isGrid) child.setSize(this._cellSize.width, this._cellSize.height);
      else child[main.size] = Math.max(0, space / children.length / (this.scaleOf(child, main) || 1));
    }
  }

  /** As many children in a row as fit, at least one. */
  private rows(children: readonly Node[], axis: Axis): Node[][] {
    const { before, after, spacing } = this.edges(axis);
    const space = this.node[axis.size] - before - after;
    const rows: Node[][] = [];
    // Infinity makes the first child open a row, even one that is too long. Without children there
    // are no rows, and so no empty group reaches `longest`.
    let used = Number.POSITIVE_INFINITY;
    for (const child of children) {
      const length = this.lengthOf(child, axis);
      // `used` already includes the spacing after the last child. With a space of 60 and a spacing
      // of 2, lengths 20 and 30 end at 52; the next of 10 would end at 54 + 10 = 64 and opens a
      // new row.
      if (used + length > space + ROUNDING) {
        rows.push([]);
        used = 0;
      }
      rows.at(-1)!.push(child);
      used += length + spacing;
    }
    return rows;
  }

  private fitNode(axis: Axis, groups: readonly (readonly Node[])[]): void {
    const { before, after, spacing } = this.edges(axis);
    const lengths = groups.map(group => this.longest(group, axis));
    // Without children there are no gaps, and the node shrinks to its paddings.
    const gaps = spacing * Math.max(0, groups.length - 1);
    this.node[axis.size] = Math.max(0, before + after + gaps + lengths.reduce((sum, length) => sum + length, 0));
  }

  /** Puts groups one after the other along an axis; a group's members share their place. */
  private place(axis: Axis, groups: readonly (readonly Node[])[]): void {
    const { node } = this;
    const { before, after, spacing, isBackwards } = this.edges(axis);
    // Distance from the end where the layout starts, which is the upper end of the axis when it
    // runs backwards.
    let at = isBackwards ? after : before;
    for (const group of groups) {
      for (const child of group) {
        const length = this.lengthOf(child, axis);
        // The child's lower edge, measured from the node's lower end. In a width of 100 running
        // left, after a child of 20 and a spacing of 2, one of 30 starts at 100 - 22 - 30 = 48.
        const start = isBackwards ? node[axis.size] - at - length : at;
        const origin = originIn(length, child, axis, this._affectedByScale);
        // Subtracting size times anchor turns the distance from the node's edge into a coordinate
        // from its origin; `originIn` accounts for where the child's own origin lies within its
        // length.
        child[axis.place] = start - node[axis.size] * node[axis.anchor] + origin;
      }
      // The longest member decides, so that nothing in the next group overlaps a larger cell
      // unless the spacing is negative.
      at += this.longest(group, axis) + spacing;
    }
  }

  /** `before` is the padding at the lower end of the axis: left or bottom. */
  private edges(axis: Axis): { before: number; after: number; spacing: number; isBackwards: boolean } {
    // The y axis points up, so the usual direction "down" is the backwards one and begins with the
    // top padding.
    return axis === HORIZONTAL
      ? {
          before: this._paddingLeft,
          after: this._paddingRight,
          spacing: this._spacingX,
          isBackwards: this._directionX === 'left',
        }
      : {
          before: this._paddingBottom,
          after: this._paddingTop,
          spacing: this._spacingY,
          isBackwards: this._directionY === 'down',
        };
  }

  private longest(nodes: readonly Node[], axis: Axis): number {
    // Needs at least one node, as the maximum of nothing is minus infinity.
    return Math.max(...nodes.map(node => this.lengthOf(node, axis)));
  }

  private lengthOf(child: Node, axis: Axis): number {
    return child[axis.size] * this.scaleOf(child, axis);
  }

  private scaleOf(child: Node, axis: Axis): number {
    // The absolute value keeps a mirrored child, with a negative scale, from taking negative room.
    return this._affectedByScale ? Math.abs(child[axis.scale]) : 1;
  }
}

/** Scaled lengths are not exact: a row that is longer by less than this still fits. */
const ROUNDING = 1e-6;

/**
 * Makes a group of one, so that `place` and `fitNode` treat single children and whole grid rows
 * alike.
 */
const only = (node: Node) => [node];

registerClass('Layout', Layout);
