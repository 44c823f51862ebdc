import { Vec2, Vec3 } from '../../engine/math';
import { single } from '../base/single';

const LIMIT = 240;

/** Vectors for reuse. One that is taken still holds its old values; assigning it gives it back. */
export class VecPool {
  static get ins() {
    return single(VecPool);
  }

  private readonly flat: Vec2[] = [];
  private readonly spatial: Vec3[] = [];

  get Vec2(): Vec2 {
    return this.flat.shift() ?? new Vec2();
  }

  set Vec2(vector: Vec2 | null | undefined) {
    if (!vector) return;
    if (this.flat.length < LIMIT) this.flat.push(vector);
    else vector.set(0, 0);
  }

  getVec2(x: number, y: number): Vec2 {
    return this.Vec2.set(x, y);
  }

  get Vec3(): Vec3 {
    return this.spatial.shift() ?? new Vec3();
  }

  set Vec3(vector: Vec3 | null | undefined) {
    if (!vector) return;
    if (this.spatial.length < LIMIT) this.spatial.push(vector);
    else vector.set(0, 0, 0);
  }
}
