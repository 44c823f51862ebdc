import { RegisterClass } from '../../../core/base/RegisterClass';
import { EventComponent } from '../../../core/events/EventComponent';

export enum SimpleEventType {
  Event1 = 0,
  Event2 = 1,
}

/** Turns what prefabs bind to their parts, such as a toggle's handler, into events for a view. */
@RegisterClass('SimpleEventRelay')
export class SimpleEventRelay extends EventComponent {
  emitEvent1(): void {
    this.emit(SimpleEventType.Event1);
  }

  emitEvent2(): void {
    this.emit(SimpleEventType.Event2);
  }
}
