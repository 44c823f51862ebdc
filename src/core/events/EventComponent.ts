import { BaseComponent } from '../base/BaseComponent';
import { Emitter, type EventHandler, type EventType } from './Emitter';

/** An `EventDispatcher` on a node. Its listeners go with the node, and nobody can subscribe afterwards. */
export class EventComponent extends Emitter(BaseComponent) {
  override on<Args extends unknown[]>(type: EventType, handler: EventHandler<this, Args>, target: object): void {
    if (this.isValid) super.on(type, handler, target);
  }

  override onDestroy(): void {
    this.offAll();
    super.onDestroy();
  }
}
