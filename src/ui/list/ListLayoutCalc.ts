import { MathUtil } from '../../core/math/MathUtil';
import type { Layout } from '../../engine/components/Layout';
import type { ScrollView } from '../../engine/components/ScrollView';
import { type PointLike, Vec2 } from '../../engine/math';
import type { Node } from '../../engine/Node';

/** What decides where a list's cells lie. */
export interface ListShape {
  readonly scrollView?: ScrollView;
  /** Holds the cells. Its own layout is off and only tells type, start axis, paddings and spacings. */
  readonly content?: Node;
  readonly layout?: Layout;
  readonly cellWidth: number;
  readonly cellHeight: number;
  readonly cellAnchorX: number;
  readonly cellAnchorY: number;
  /** Cells that don't fill the view lie in its middle. */
  readonly alignCenter: boolean;
  /** Only what the view shows has cells. */
  readonly virtual: boolean;
}

/** Cells are copies of the template, with its scale. */
export const cellShape = ({ width, height, scaleX, scaleY, anchorX, anchorY }: Node) => ({
  cellWidth: width * Math.abs(scaleX),
  cellHeight: height * Math.abs(scaleY),
  cellAnchorX: anchorX,
  cellAnchorY: anchorY,
});

/** Of its parent. Cells of a scrolling list are counted from the content's upper left corner. */
export function putTopLeft(content: Node): void {
  const view = content.parent;
  content.setAnchor(0, 1);
  if (view) content.setPosition(-view.width * view.anchorX, view.height * (1 - view.anchorY));
}

/** One direction, counted from the content's upper left corner. */
interface Axis {
  before: number;
  after: number;
  cell: number;
  /** From one cell to the next. */
  step: number;
  content: number;
  /** What is seen of the content. */
  view: number;
}

/** The first line and the last. */
type Range = [number, number];

/** Where the cells of a list lie, and which of them the view shows. Every grid is filled row by row. */
export class ListLayoutCalc {
  rows = 0;
  cols = 1;
  contentWidth = 0;
  contentHeight = 0;
  /** The visible range, without its end; -1 before there is one. */
  start = -1;
  end = -1;
  private firstCol = 0;
  private lastCol = 0;
  private count = 0;

  constructor(private readonly list: ListShape) {}

  /** Makes the content as long as `count` cells need. */
  measure(count: number): void {
    const { across, down, isGrid, growsAcross } = this;
    const { content } = this.list;
    this.count = count;
    if (growsAcross) {
      this.rows = isGrid ? fitting(down) : 1;
      this.cols = Math.ceil(count / this.rows);
    } else {
      this.cols = isGrid ? fitting(across) : 1;
      this.rows = Math.ceil(count / this.cols);
    }
    this.contentWidth = lengthOf(across, this.cols);
    this.contentHeight = lengthOf(down, this.rows);
    if (growsAcross) content!.width = this.contentWidth;
    else content!.height = this.contentHeight;
  }

  /** Of the cell's anchor in the content. */
  cellPos(index: number): Vec2 {
    const { across, down, isGrid, growsAcross } = this;
    const { cellAnchorX, cellAnchorY, content, alignCenter } = this.list;
    const { x, y } = this.offsetOf(index);
    // A grid's only row or column is centred, a list as a whole.
    const isCentred = alignCenter && (!isGrid || this.count < (growsAcross ? this.rows : this.cols));
    const indent = (axis: Axis) => (isCentred ? Math.max(0, axis.view - lengthOf(axis, this.count)) / 2 : 0);
    const isIndentedAcross = growsAcross !== isGrid;
    const left = across.before + x + across.cell * cellAnchorX + (isIndentedAcross ? indent(across) : 0);
    const top = down.before + y + down.cell * (1 - cellAnchorY) + (isIndentedAcross ? 0 : indent(down));
    return new Vec2(left - content!.anchorX * across.content, (1 - content!.anchorY) * down.content - top);
  }

  /** How far to scroll until the cell comes first. */
  offsetOf(index: number): PointLike {
    const row = Math.floor(index / Math.max(1, this.cols));
    return { x: (index - row * this.cols) * this.across.step, y: row * this.down.step };
  }

  /** Answers whether other cells are visible than before. */
  findVisible(): boolean {
    const { start, end, firstCol, lastCol } = this;
    const { scrollView, virtual } = this.list;
    let rows: Range = [0, this.rows - 1];
    let cols: Range = [0, this.cols - 1];
    if (scrollView && virtual) {
      const { x, y } = scrollView.offset();
      rows = visibleLines(this.down, y, this.rows);
      cols = visibleLines(this.across, -x, this.cols);
    }
    [this.firstCol, this.lastCol] = cols;
    this.start = this.firstCol + rows[0] * this.cols;
    this.end = Math.min(this.count, this.lastCol + rows[1] * this.cols + 1);
    return start !== this.start || end !== this.end || firstCol !== this.firstCol || lastCol !== this.lastCol;
  }

  forgetRange(): void {
    this.start = this.end = -1;
  }

  /** In a grid wider than the view, the range has gaps. */
  isVisible(index: number): boolean {
    const col = index % Math.max(1, this.cols);
    return index >= this.start && index < this.end && col >= this.firstCol && col <= this.lastCol;
  }

  private get isGrid(): boolean {
    return this.list.layout!.type === 'grid';
  }

  private get growsAcross(): boolean {
    const { type, startAxis } = this.list.layout!;
    return type === 'horizontal' || (type === 'grid' && startAxis === 'vertical');
  }

  private get across(): Axis {
    const { content, layout, cellWidth: cell } = this.list;
    const { paddingLeft: before, paddingRight: after, spacingX } = layout!;
    return { before, after, cell, step: cell + spacingX, content: content!.width, view: this.view.width };
  }

  private get down(): Axis {
    const { content, layout, cellHeight: cell } = this.list;
    const { paddingTop: before, paddingBottom: after, spacingY } = layout!;
    return { before, after, cell, step: cell + spacingY, content: content!.height, view: this.view.height };
  }

  private get view(): Node {
    const { scrollView, content } = this.list;
    return (scrollView && content!.parent) ?? content!;
  }
}

const lengthOf = ({ before, after, cell, step }: Axis, lines: number) =>
  Math.max(0, before + after + lines * step + cell - step);

/** How many cells lie side by side in the content. */
const fitting = ({ before, after, cell, step, content }: Axis) =>
  Math.max(1, Math.floor((content - before - after + step - cell) / (step || 1)));

/** The second line is always there before it comes into sight. */
function visibleLines({ before, cell, step, view }: Axis, scrolled: number, lines: number): Range {
  const from = Math.max(0, scrolled) - before;
  const first = Math.floor((from + step - cell) / (step || 1));
  const last = Math.floor((from + view) / (step || 1));
  return [MathUtil.clamp(first, 0, lines - 1), MathUtil.clamp(last, Math.min(1, lines - 1), lines - 1)];
}
