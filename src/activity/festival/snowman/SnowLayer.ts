import type { Component } from '../../../engine/Component';
import { instantiate } from '../../../engine/instantiate';
import type { AnyClass } from '../../../engine/registry';
import type { BoardCellHolder } from '../../../ui/widgets/BoardCellHolder';
import type { BoardGrid } from '../../../ui/widgets/BoardGrid';
import type { Snowfield } from './snowmen';

/** The same piece on each plot of a field. */
export class SnowLayer<C extends Component> {
  private readonly cells: BoardCellHolder[];

  constructor(
    private readonly grid: BoardGrid,
    private readonly type: AnyClass<C>,
  ) {
    this.cells = [...grid.cells];
  }

  /** One field is larger than the other. */
  fit([rows, columns]: Snowfield[4]): void {
    const { grid, cells } = this;
    const count = rows * columns;
    Object.assign(grid, { rows, columns });
    while (cells.length < count) cells.push(grid.put(instantiate(cells[0]!.entity!), 1));
    cells.forEach((cell, i) => {
      grid.put(cell.entity!, i + 1, cell);
      cell.root!.active = i < count;
    });
  }

  /** Plots count from 1. */
  at(plot: number): C {
    return this.cells[plot - 1]!.entity!.getComponent(this.type)!;
  }

  get all(): C[] {
    return this.cells.map((_, i) => this.at(i + 1));
  }
}
