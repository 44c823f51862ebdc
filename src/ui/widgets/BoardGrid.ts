import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import type { Component } from '../../engine/Component';
import { field } from '../../engine/fields';
import { instantiate } from '../../engine/instantiate';
import { type PointLike, Vec2 } from '../../engine/math';
import type { Node } from '../../engine/Node';
import type { AnyClass } from '../../engine/registry';
import { BoardCellHolder } from './BoardCellHolder';

/**
 * A field of equal places, counted from 1, row by row from the top left. Each has a copy of the same cell, and pieces can
 * stand on them.
 *
 *     const cells = this.c('board', BoardGrid).cellsAs(MineClearanceCell);
 */
@RegisterClass('BoardGrid')
export class BoardGrid extends BaseComponent {
  @field columns = 1;
  @field rows = 1;
  /** From one place to the next. */
  @field step = new Vec2();
  /** Hidden, and copied onto each place. */
  @field cell!: Node;
  private _cells?: readonly BoardCellHolder[];

  /** In the order of the places. */
  get cells(): readonly BoardCellHolder[] {
    this._cells ??= Array.from({ length: this.columns * this.rows }, (_, i) => this.put(this.copyCell(), i + 1));
    return this._cells;
  }

  private copyCell(): Node {
    const copy = instantiate(this.cell);
    copy.active = true;
    return copy;
  }

  cellsAs<C extends Component>(type: AnyClass<C>): C[] {
    return this.cells.map(({ entity }) => entity!.getComponent(type)!);
  }

  /** The middle of a place. */
  pointOf(pos: number): PointLike {
    const [row, column] = [Math.floor((pos - 1) / this.columns), (pos - 1) % this.columns];
    return {
      x: (column - (this.columns - 1) / 2) * this.step.x,
      y: ((this.rows - 1) / 2 - row) * this.step.y,
    };
  }

  /** Whatever stands in a row is in front of the rows above it. */
  put<Holder extends BoardCellHolder>(piece: Node, pos: number, holder = new BoardCellHolder() as Holder): Holder {
    const zIndex = Math.ceil(pos / this.columns);
    holder.init({ ...this.pointOf(pos), zIndex }, piece, this.node);
    return holder;
  }
}
