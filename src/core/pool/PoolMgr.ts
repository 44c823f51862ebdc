import type { AnyClass, Class } from '../../engine/registry';
import { RegisterClass } from '../base/RegisterClass';
import { single } from '../base/single';
import { TrackedDispatcher } from '../events/TrackedDispatcher';
import { ObjectPool, type PoolObject } from './ObjectPool';

/** Plain objects kept for reuse. Their classes must be registered. */
@RegisterClass('PoolMgr')
export class PoolMgr extends TrackedDispatcher {
  static get Ins() {
    return single(PoolMgr);
  }

  impl<T extends PoolObject>(cls: Class<T>): T;
  /** Nothing for a name that nobody registered. */
  impl(name: string): PoolObject | undefined;
  impl(classOrName: Class<PoolObject> | string): PoolObject | undefined {
    return ObjectPool.Ins.impl(classOrName);
  }

  /** The giver must not use the object afterwards. */
  recover(object: PoolObject | null | undefined): void {
    ObjectPool.Ins.recover(object);
  }

  /** Drops what waits. */
  clearClass(cls: AnyClass): void {
    ObjectPool.Ins.clearClass(cls);
  }

  override report() {
    const { classes, objects } = ObjectPool.Ins.counts;
    return { size: 0, tip: `对象池${classes}种共${objects}个Class` };
  }
}
