import { single } from '../../core/base/single';
import type { PointLike } from '../../engine/math';
import { AStarSearch } from './AStarSearch';
import { createGrid, Graph, type GridNode } from './Graph';
import { HudOffsetConst } from './HudOffsetConst';

const { x: COLUMNS, y: ROWS, size: SIZE } = HudOffsetConst;

export type Place = [x: number, y: number];

/** Ways through the play field, around the walls. */
export class PathFinder {
  static get ins() {
    return single(PathFinder);
  }

  private graph = new Graph(createGrid(COLUMNS, ROWS));

  /** Weights by [column][row]; whether there are ways aslant and upwards, and whether one falls where one can. */
  init(grid: readonly (readonly number[])[], diagonal = true, upward = true, falling = false): void {
    this.graph = new Graph(grid, diagonal, upward, falling);
  }

  /** A wall, unless another weight is given. */
  setNode(cell: Place, weight = 0): void {
    this.graph.setWeight(cell, weight);
  }

  clear(): void {
    this.graph.resetWeights();
  }

  /** The middles of the cells after the first one. Empty without a way, and for a place outside the field. */
  getPath(from: PointLike, to: PointLike): Place[] {
    const [start, goal] = [from, to].map(place => this.graph.getNode(this.toCell(place)));
    return start && goal ? AStarSearch.search(this.graph, start, goal).map(node => this.toPos(node)) : [];
  }

  toCell({ x, y }: PointLike): Place {
    return [Math.floor(COLUMNS / 2 + x / SIZE), Math.floor(ROWS / 2 + y / SIZE)];
  }

  toPos({ x, y }: Pick<GridNode, 'x' | 'y'>): Place {
    return [(x - COLUMNS / 2 + 0.5) * SIZE, (y - ROWS / 2 + 0.5) * SIZE];
  }
}
