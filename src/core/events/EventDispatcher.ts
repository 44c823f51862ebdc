import { LogObject } from '../base/LogObject';
import { Dictionary } from '../collections/Dictionary';
import {
  addHandler,
  callHandlers,
  type EventHandler,
  type EventType,
  type HandlerTable,
  hasHandler,
  removeAllHandlers,
  removeHandler,
} from './handlers';

/**
 * Base of everything that announces changes:
 *
 *     BagModule.Ins.on(BagModuleEventType.Update, this.onBagUpdate, this);
 *     onBagUpdate(_bag: BagModule, [codes]: [number[]]) { … }
 */
export class EventDispatcher extends LogObject {
  protected readonly listeners: HandlerTable = new Dictionary();

  on<Args extends unknown[]>(type: EventType, handler: EventHandler<this, Args>, target: object): void {
    addHandler(this.listeners, type, handler, target);
  }

  off<Args extends unknown[]>(type: EventType, handler: EventHandler<this, Args>, target: object): void {
    removeHandler(this.listeners, type, handler, target);
  }

  offAll(): void {
    removeAllHandlers(this.listeners);
  }

  emit(type: EventType, ...args: unknown[]): void {
    callHandlers(this.listeners, type, this, args);
  }

  /** Without a handler and a target: whether anybody listens. */
  hasListener<Args extends unknown[]>(type: EventType, handler?: EventHandler<this, Args>, target?: object): boolean {
    return hasHandler(this.listeners, type, handler, target);
  }
}
