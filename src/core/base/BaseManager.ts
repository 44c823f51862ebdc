import { EventDispatcher } from '../events/EventDispatcher';
import { ClassUtil } from './ClassUtil';

/** Base of the features' state. `@RegisterManager` has the hooks called for everyone at once. */
export class BaseManager extends EventDispatcher {
  /** Higher ones go first. */
  priority = 0;

  get className(): string {
    return ClassUtil.getClassName(this);
  }

  /** Reads what the player's device keeps. */
  loadCache(): void {}
  /** Writes it back after a change. */
  saveCache(): void {}

  /** Once, when all managers exist. */
  onLoad(): void {}
  /** The player's data is there. */
  onLogin(): void {}
  /** Back to the login screen: nothing of the player may stay. */
  onLogout(): void {}
  /** `full` at the server's daily reset, else at a reconnection. */
  onReset(_full: boolean): void {}

  /** Drops every listener. */
  release(): void {
    this.offAll();
  }
}
