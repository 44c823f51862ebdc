type Cell = readonly [x: number, y: number];

/** Every cell free. */
export const createGrid = (columns: number, rows: number): number[][] =>
  Array.from({ length: columns }, () => Array(rows).fill(1));

/** One cell, and what the last search knows of it. */
export class GridNode {
  /** From the start, to the goal as the crow flies, and both together. */
  g = 0;
  h = 0;
  f = 0;
  visited = false;
  closed = false;
  parent: GridNode | null = null;

  constructor(
    readonly x: number,
    readonly y: number,
    /** How hard it is to enter; 0 for a wall. */
    public weight: number,
  ) {}

  getCost(from: GridNode): number {
    return from.x !== this.x && from.y !== this.y ? this.weight * Math.SQRT2 : this.weight;
  }

  isWall(): boolean {
    return this.weight === 0;
  }

  clean(): void {
    this.g = this.h = this.f = 0;
    this.visited = this.closed = false;
    this.parent = null;
  }

  toString(): string {
    return `[${this.x} ${this.y}]`;
  }
}

/** Cells by [x][y], of which y − 1 lies below. */
export class Graph {
  readonly grid: readonly (readonly GridNode[])[];
  readonly nodes: readonly GridNode[];
  private dirtyNodes: GridNode[] = [];

  constructor(
    weights: readonly (readonly number[])[],
    private readonly diagonal = true,
    private readonly allowUp = true,
    /** Whoever can fall does nothing else. */
    private readonly gravity = false,
  ) {
    this.grid = weights.map((column, x) => column.map((weight, y) => new GridNode(x, y, weight)));
    this.nodes = this.grid.flat();
  }

  getNode([x, y]: Cell): GridNode | undefined {
    return this.grid[x]?.[y];
  }

  setWeight(cell: Cell, weight: number): void {
    const node = this.getNode(cell);
    if (node) node.weight = weight;
  }

  resetWeights(): void {
    for (const node of this.nodes) node.weight = 1;
    this.cleanDirty();
  }

  /** Only where the last search has been. */
  cleanDirty(): void {
    for (const node of this.dirtyNodes) node.clean();
    this.dirtyNodes = [];
  }

  markDirty(node: GridNode): void {
    this.dirtyNodes.push(node);
  }

  /** Walls included. */
  neighbors({ x, y }: GridNode): GridNode[] {
    const below = this.getNode([x, y - 1]);
    if (this.gravity && below && !below.isWall()) return [below];
    const cells: Cell[] = [
      [x - 1, y],
      [x + 1, y],
      [x, y - 1],
    ];
    if (this.allowUp) cells.push([x, y + 1]);
    if (this.diagonal) cells.push([x - 1, y - 1], [x + 1, y - 1], [x - 1, y + 1], [x + 1, y + 1]);
    return cells.flatMap(cell => this.getNode(cell) ?? []);
  }

  /** A line for each column. */
  toString(): string {
    return this.grid.map(column => column.map(({ weight }) => weight).join(' ')).join('\n');
  }
}
