import { type AnyClass, type Class, classByName, nameOfClass } from '../../engine/registry';
import { single } from '../base/single';

/** Pooled classes are made without arguments and reset themselves in `recover`. */
export interface PoolObject {
  /** Each time it is handed out. */
  impl(): void;
  /** Each time it is given back. */
  recover(): void;
}

/**
 * Idle objects by class name; the one that has waited longest leaves first.
 * Events keep their own records here, so it stands below them. Everybody else goes through `PoolMgr`.
 */
export class ObjectPool {
  static get Ins() {
    return single(ObjectPool);
  }

  private readonly idle = new Map<string, Set<PoolObject>>();

  impl<T extends PoolObject>(classOrName: Class<T> | string): T | undefined {
    const cls = typeof classOrName === 'string' ? (classByName(classOrName) as Class<T> | undefined) : classOrName;
    const name = cls && nameOfClass(cls);
    if (!name) return undefined;
    const idle = this.idleOf(name);
    const [waiting] = idle;
    if (waiting) idle.delete(waiting);
    const object = (waiting as T | undefined) ?? new cls();
    object.impl();
    return object;
  }

  recover(object: PoolObject | null | undefined): void {
    const name = object && nameOfClass(object);
    if (!name) return;
    const idle = this.idleOf(name);
    if (idle.has(object)) return;
    object.recover();
    idle.add(object);
  }

  clearClass(cls: AnyClass): void {
    this.idle.delete(nameOfClass(cls) ?? '');
  }

  /** How many classes it knows, and how many objects wait. */
  get counts(): { classes: number; objects: number } {
    let objects = 0;
    for (const idle of this.idle.values()) objects += idle.size;
    return { classes: this.idle.size, objects };
  }

  private idleOf(name: string): Set<PoolObject> {
    let idle = this.idle.get(name);
    if (!idle) this.idle.set(name, (idle = new Set()));
    return idle;
  }
}
