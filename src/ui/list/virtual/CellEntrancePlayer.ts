import { EventDispatcher } from '../../../core/events/EventDispatcher';
import { ViewTransition } from '../../view/transitions/ViewTransition';
import { StaggeredOpening } from '../StaggeredOpening';
import type { VirtualCell } from './VirtualCell';

/** Both come with the cell's turn. */
export enum CellEntranceEventType {
  PlayStart = 0,
  PlayEnd = 1,
}

/** Lets the cells of a `VirtualList` appear one after the other, by the transitions on their nodes. */
export class CellEntrancePlayer extends EventDispatcher {
  /** Seconds from one group of cells to the next. */
  entranceStep = 0.1;
  entranceGroup = 1;
  /** So many cells appear, then all others are simply there. */
  expectedCount = 0;
  private finishedCount = 0;
  private isDone = false;
  private readonly opening = new StaggeredOpening();

  get entranceDone(): boolean {
    return this.isDone;
  }

  set entranceDone(isDone: boolean) {
    this.isDone = isDone;
    this.finishedCount = 0;
  }

  play(cell: VirtualCell, order: number): void {
    const transitions = transitionsOf(cell);
    if (this.isDone) {
      for (const transition of transitions) transition.enabled = false;
    } else if (transitions.length) {
      const delay = Math.floor(order / this.entranceGroup) * this.entranceStep;
      this.opening.open(transitions, delay, () => this.end(order));
      this.emit(CellEntranceEventType.PlayStart, order);
    }
  }

  /** At once. It isn't counted: those that have ended already would be counted twice, and the last ones left out. */
  finishAll(cell: VirtualCell, order: number): void {
    const transitions = transitionsOf(cell);
    if (this.isDone || !transitions.length) return;
    for (const transition of transitions) transition.finishNow();
    this.emit(CellEntranceEventType.PlayEnd, order);
  }

  private end(order: number): void {
    if (++this.finishedCount >= this.expectedCount) this.isDone = true;
    this.emit(CellEntranceEventType.PlayEnd, order);
  }
}

const transitionsOf = (cell: VirtualCell) => cell.root?.getComponentsInChildren(ViewTransition) ?? [];
