import { EventDispatcher } from '../events/EventDispatcher';
import { RegisterClass } from './RegisterClass';

/** Base of movers and other short-lived workers. */
@RegisterClass('IdObject')
export class IdObject extends EventDispatcher {
  protected _id = 0;
  protected _finished = false;

  get id(): number {
    return this._id;
  }

  get finished(): boolean {
    return this._finished;
  }

  init(id: number, ..._rest: unknown[]): void {
    this._id = id;
    this._finished = false;
  }

  reset(): void {
    this.offAll();
  }
}
