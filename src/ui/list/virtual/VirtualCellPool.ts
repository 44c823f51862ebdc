import { EventDispatcher } from '../../../core/events/EventDispatcher';
import { TimerMgr } from '../../../core/time/TimerMgr';
import { instantiate } from '../../../engine/instantiate';
import type { Node } from '../../../engine/Node';
import type { Class } from '../../../engine/registry';
import type { VirtualCell } from './VirtualCell';

export type CellId = number | string;

export enum CellPoolEventType {
  /** With the cell, which has its nodes now. */
  RootCreated = 0,
}

/** The cells of a `VirtualList`, by the ids of what they show. Their nodes are made in the next tick, batch by batch. */
export class VirtualCellPool<Cell extends VirtualCell> extends EventDispatcher {
  template?: Node;
  cellClass?: Class<Cell>;
  batchSize = 5;
  readonly activeCells = new Map<CellId, Cell>();
  private readonly kept = new Set<CellId>();
  private readonly free: Cell[] = [];
  private fillTimer = 0;

  resetMarks(): void {
    this.kept.clear();
  }

  /** The cell that already shows it; it will be kept. */
  getById(id: CellId): Cell | undefined {
    const cell = this.activeCells.get(id);
    if (cell) this.kept.add(id);
    return cell;
  }

  /** Free cells wait where nobody sees them. */
  recycleUnmarked(): void {
    for (const [id, cell] of this.activeCells) {
      if (this.kept.has(id)) continue;
      this.activeCells.delete(id);
      this.free.push(cell);
      cell.x = Number.MAX_VALUE;
      cell.index = -1;
    }
  }

  getOrCreate(id: CellId): Cell {
    let cell = this.activeCells.get(id);
    if (!cell) this.activeCells.set(id, (cell = this.free.pop() ?? new this.cellClass!()));
    return cell;
  }

  startFill(): void {
    this.fillTimer ||= TimerMgr.Ins.callFew(this.fillRoots);
  }

  stopFill(): void {
    TimerMgr.Ins.remove(this.fillTimer);
    this.fillTimer = 0;
  }

  private readonly fillRoots = (): void => {
    this.fillTimer = 0;
    const bare = [...this.activeCells.values()].filter(cell => !cell.root);
    for (const cell of bare.slice(0, this.batchSize)) {
      cell.init(instantiate(this.template!));
      this.emit(CellPoolEventType.RootCreated, cell);
    }
    if (bare.length > this.batchSize) this.startFill();
  };

  /** Destroys all nodes. */
  clear(): void {
    this.stopFill();
    for (const cell of [...this.activeCells.values(), ...this.free]) cell.root?.destroy();
    this.activeCells.clear();
    this.free.length = 0;
  }
}
