import { field } from '../fields';
import type { Node } from '../Node';
import { registerClass } from '../registry';

/** A method that a prefab binds to an event: the handler on a component of some node, with a text of its own. */
export class BoundHandler {
  @field target?: Node;
  /** Registered name of the component's class. */
  @field component = '';
  @field handler = '';
  @field text = '';

  /** The method gets the arguments and then the text. */
  emit(...args: unknown[]): void {
    if (!this.target?.isValid) return;
    const component = this.target.getComponent(this.component);
    const method: unknown = component && Reflect.get(component, this.handler);
    if (typeof method !== 'function') {
      throw new Error(`${this.target.path} has no handler ${this.component}.${this.handler}`);
    }
    method.call(component, ...args, this.text);
  }
}

registerClass('BoundHandler', BoundHandler);
