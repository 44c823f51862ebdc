import { port } from '../../engine/port';
import type { AnyClass } from '../../engine/registry';
import { ClassUtil } from '../base/ClassUtil';
import { LogObject } from '../base/LogObject';
import { RegisterClass } from '../base/RegisterClass';
import { single } from '../base/single';

/** What jumps need from above; the view manager and the activities fill it. */
export const jumpPort = port({
  /** On the layer of ordinary windows. */
  openView: (_view: AnyClass, _args?: unknown): void => {},
  closeView: (_view: AnyClass | string, _destroy: boolean): void => {},
  closeWindows: (): void => {},
  openAct: (_id: number): void => {},
});

/** A view, its class name, or a function, which gets no arguments. */
type JumpHandler = AnyClass | string | (() => void);

/** Above it stand the activities, by their numbers. In `FunctionOpenTable` they begin at 100000. */
export const actIdBase = 1000000;
/** The main screen's tabs, among them heroes, adventure, bag and guild: windows would cover them. */
const mainTabIds: readonly number[] = [201, 1701, 2701, 1001, 4001];

/** Takes the player to a function of the game. */
@RegisterClass('JumpMgr')
export class JumpMgr {
  static get Ins() {
    return single(JumpMgr);
  }

  private readonly jumps = new Map<string, JumpHandler>();

  /** To a function by its id, or to a view by its class or class name. False when there is no such thing. */
  jumpTo(target: number | string | AnyClass | null | undefined, args?: unknown): boolean {
    if (!target) return false;
    if (typeof target !== 'number') return openView(target, args);
    if (mainTabIds.includes(target)) jumpPort.closeWindows();
    if (target > actIdBase) {
      jumpPort.openAct(target % actIdBase);
      return false;
    }
    const handler = this.getJump(target);
    if (!handler) return false;
    if (!isAction(handler)) return openView(handler, args);
    handler();
    return true;
  }

  /** Until the logout. The first handler of an id stays. */
  registerJump(id: number | string, handler: JumpHandler): void {
    if (!this.getJump(id)) this.jumps.set(String(id), handler);
  }

  /** Only for the same handler. */
  unregisterJump(id: number | string, handler: JumpHandler): void {
    if (this.getJump(id) === handler) this.jumps.delete(String(id));
  }

  /** At the logout, as everything that registers does so at the login. */
  clearJumps(): void {
    this.jumps.clear();
  }

  getJump(id: number | string): JumpHandler | undefined {
    return this.jumps.get(String(id));
  }

  close(view: AnyClass | string, _flag = true, destroy = false): void {
    jumpPort.closeView(view, destroy);
  }
}

function openView(view: AnyClass | string, args: unknown): boolean {
  const cls = typeof view === 'string' ? ClassUtil.getClassByName(view) : view;
  if (cls) jumpPort.openView(cls, args);
  return !!cls;
}

const isAction = (handler: JumpHandler): handler is () => void =>
  typeof handler === 'function' && !(handler.prototype instanceof LogObject);
