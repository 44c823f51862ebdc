import { Dictionary } from '../../core/collections/Dictionary';
import {
  addHandler,
  callHandlers,
  type EventHandler,
  type EventType,
  type HandlerTable,
  removeAllHandlers,
  removeHandler,
} from '../../core/events/handlers';
import { NodePanel } from './NodePanel';

/** A panel that announces what happens in it, as an `EventDispatcher` does. */
export abstract class DispatcherComponent<Args = undefined> extends NodePanel<Args> {
  private readonly listeners: HandlerTable = new Dictionary();

  on<A extends unknown[]>(type: EventType, handler: EventHandler<this, A>, target: object): void {
    addHandler(this.listeners, type, handler, target);
  }

  off<A extends unknown[]>(type: EventType, handler: EventHandler<this, A>, target: object): void {
    removeHandler(this.listeners, type, handler, target);
  }

  offAll(): void {
    removeAllHandlers(this.listeners);
  }

  emit(type: EventType, ...args: unknown[]): void {
    callHandlers(this.listeners, type, this, args);
  }

  override dispose(): void {
    super.dispose();
    this.offAll();
  }
}
