import { JsonUtil } from '../core/base/JsonUtil';
import { Vec3 } from '../engine/math';

export class Vec3Value {
  constructor(
    public x = 0,
    public y = 0,
    public z = 0,
  ) {}

  /** From "[120,-40,5]"; anything but three numbers is the origin. */
  static fromText(text: string | null | undefined): Vec3Value {
    const values = JsonUtil.parse<[number, number, number]>(text);
    const isPlace = Array.isArray(values) && values.length === 3 && values.every(Number.isFinite);
    return isPlace ? new Vec3Value(...values) : new Vec3Value();
  }

  set(x: number, y: number, z: number): void {
    Object.assign(this, { x, y, z });
  }

  clone(): Vec3Value {
    return new Vec3Value(this.x, this.y, this.z);
  }

  toVec3(): Vec3 {
    return new Vec3(this.x, this.y, this.z);
  }
}
