import { Vec3 } from '../../engine/math';
import { RegisterClass } from '../base/RegisterClass';
import { single } from '../base/single';
import { TrackedDispatcher } from '../events/TrackedDispatcher';

type Pooled = Vec3 & { inPool?: boolean };

/** Positions for sums that are made every frame: take one, use it, give it back. */
@RegisterClass('PosPool')
export class PosPool extends TrackedDispatcher {
  static get Ins() {
    return single(PosPool);
  }

  private _posLst: Pooled[] = [];
  private _count = 0;

  /** A copy of `from`, written into `target` when there is one. */
  impl(from?: Readonly<Vec3> | null, target: Vec3 = this._getOne()): Vec3 {
    return from ? target.set(from.x, from.y, from.z) : target;
  }

  implXYZ(x: number, y: number, z: number, target: Vec3 = this._getOne()): Vec3 {
    return target.set(x, y, z);
  }

  recover(vector: Vec3 | null | undefined): void {
    if (!vector) return;
    vector.set(0, 0, 0);
    if ((vector as Pooled).inPool) return;
    (vector as Pooled).inPool = true;
    this._posLst.push(vector);
  }

  clear(): void {
    this._posLst = [];
  }

  override report() {
    return { size: 0, tip: `坐标池空闲${this._posLst.length}个共创建${this._count}次` };
  }

  private _getOne(): Vec3 {
    const free = this._posLst.pop();
    if (free) {
      free.inPool = false;
      return free;
    }
    this._count++;
    return new Vec3();
  }
}
