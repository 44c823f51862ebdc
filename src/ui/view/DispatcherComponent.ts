import { Emitter } from '../../core/events/Emitter';
import { NodePanel } from './NodePanel';

/** A panel that announces what happens in it, as an `EventDispatcher` does. */
export abstract class DispatcherComponent<Args = undefined> extends Emitter(NodePanel)<Args> {
  override dispose(): void {
    super.dispose();
    this.offAll();
  }
}
