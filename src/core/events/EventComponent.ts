import { BaseComponent } from '../base/BaseComponent';
import { Dictionary } from '../collections/Dictionary';
import {
  addHandler,
  callHandlers,
  type EventHandler,
  type EventType,
  type HandlerTable,
  removeAllHandlers,
  removeHandler,
} from './handlers';

/** An `EventDispatcher` on a node. Its listeners go with the node; afterwards nothing here does anything. */
export class EventComponent extends BaseComponent {
  protected listeners: HandlerTable | undefined = new Dictionary();

  on<Args extends unknown[]>(type: EventType, handler: EventHandler<this, Args>, target: object): void {
    if (this.listeners) addHandler(this.listeners, type, handler, target);
  }

  off<Args extends unknown[]>(type: EventType, handler: EventHandler<this, Args>, target: object): void {
    if (this.listeners) removeHandler(this.listeners, type, handler, target);
  }

  offAll(): void {
    if (this.listeners) removeAllHandlers(this.listeners);
  }

  emit(type: EventType, ...args: unknown[]): void {
    if (this.listeners) callHandlers(this.listeners, type, this, args);
  }

  override onDestroy(): void {
    this.offAll();
    this.listeners = undefined;
    super.onDestroy();
  }
}
