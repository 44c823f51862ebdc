import { EventDispatcher } from '../../core/events/EventDispatcher';
import type { NetHandlerRecord } from './NetHandlerRecord';

/** The commands that our proxies send and understand. */
export class CommandRegistry extends EventDispatcher {
  private readonly moduleNames = new Map<number, string>();
  private readonly handlers = new Map<string, NetHandlerRecord>();

  registerModuleName(module: number, name: string): void {
    this.moduleNames.set(module, name);
  }

  /** The first record of a command stays. */
  register(module: number, cmd: number, record: NetHandlerRecord): void {
    if (!this.getHandler(module, cmd)) this.handlers.set(keyOf(module, cmd), record);
  }

  getHandler(module: number, cmd: number): NetHandlerRecord | undefined {
    return this.handlers.get(keyOf(module, cmd));
  }

  moduleLabel(module: number): string {
    return label(module, this.moduleNames.get(module));
  }

  commandLabel(module: number, cmd: number): string {
    return label(cmd, this.getHandler(module, cmd)?.name);
  }

  /** For log lines. */
  protected labelOf(module: number, cmd: number): string {
    return `${this.moduleLabel(module)} ${this.commandLabel(module, cmd)}`;
  }
}

export const keyOf = (module: number, cmd: number) => `${module}/${cmd}`;
const label = (id: number, name?: string) => (name ? `${name}(${id})` : `${id}`);
