import type { Node } from '../../engine/Node';
import { ViewTransition } from '../view/transitions/ViewTransition';
import type { ScrollCell } from './ScrollListView';
import { StaggeredOpening } from './StaggeredOpening';

/** How a list opens its first screenful, cell by cell. */
export class ListAppear {
  /** With the cell's index, and whether it was the last. */
  onDone?: (index: number, isLast: boolean) => void;
  onCell?: (index: number) => void;
  onSkip?: (place: number) => void;
  private _isDone = false;
  private start = -1;
  private end = -1;
  private readonly opening = new StaggeredOpening();

  get isDone(): boolean {
    return this._isDone;
  }

  /** Set back, the next cells open again. */
  set isDone(isDone: boolean) {
    this._isDone = isDone;
    this.start = this.end = -1;
  }

  /** The first range with cells in it is the one that opens. */
  begin(start: number, end: number): void {
    if (this._isDone || this.end >= 0 || start === end) return;
    this.start = start;
    this.end = end;
  }

  /** `delay` seconds from now. Those that come later are simply there. */
  open({ node, index }: ScrollCell, delay: number): void {
    if (this._isDone || index < this.start || index >= this.end) {
      for (const transition of node.getComponents(ViewTransition)) transition.enabled = false;
      return;
    }
    this.onCell?.(index);
    this.opening.open(node.getComponents(ViewTransition), delay, () => {
      this._isDone = index === this.end - 1;
      this.onDone?.(index, this._isDone);
    });
  }

  private get isRunning(): boolean {
    return !this._isDone && this.end >= 0;
  }

  /** Leaves no cell half open. */
  finish(node: Node): void {
    if (!this.isRunning) return;
    for (const transition of node.getComponents(ViewTransition)) if (transition.enabled) transition.finishNow();
  }

  /** The player doesn't wait for it. */
  skip(cells: readonly ScrollCell[]): void {
    if (this.isRunning) {
      cells.forEach(({ node }, place) => {
        this.finish(node);
        this.onSkip?.(place);
      });
    }
    this.isDone = true;
  }
}
