import type { Edge, GridPoint } from './LineGameTable';

const isSame = ([a, b]: GridPoint, [x, y]: GridPoint) => a === x && b === y;

/** A figure while it is drawn in one stroke. Dots are named by their index. */
export class LineFigure {
  /** In the order in which the edges name them. */
  readonly dots: readonly GridPoint[];
  /** Of each dot, those to which no line has been drawn yet. */
  private readonly open: readonly Set<number>[];
  /** Where the stroke has got to; nothing before its first dot. */
  current?: number;

  constructor(edges: readonly Edge[]) {
    const points = edges.flat();
    this.dots = points.filter((point, i) => points.findIndex(other => isSame(point, other)) === i);
    this.open = this.dots.map(() => new Set());
    for (const [from, to] of edges) {
      const [a, b] = [this.indexOf(from), this.indexOf(to)];
      this.open[a]!.add(b);
      this.open[b]!.add(a);
    }
  }

  indexOf(point: GridPoint): number {
    return this.dots.findIndex(dot => isSame(dot, point));
  }

  get isDone(): boolean {
    return this.open.every(({ size }) => size === 0);
  }

  /** Lines are left, but none of them begins here. */
  get isStuck(): boolean {
    return this.current !== undefined && !this.isDone && this.open[this.current]!.size === 0;
  }

  /** The stroke may begin at any dot. */
  canGoTo(dot: number): boolean {
    return this.current === undefined || this.open[this.current]!.has(dot);
  }

  goTo(dot: number): void {
    if (this.current !== undefined) {
      this.open[this.current]!.delete(dot);
      this.open[dot]!.delete(this.current);
    }
    this.current = dot;
  }
}
