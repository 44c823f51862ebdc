import { RegisterClass } from '../../core/base/RegisterClass';
import { Color } from '../../engine/Color';
import { Graphics } from '../../engine/components/Graphics';
import type { PointLike } from '../../engine/math';

const lit = { light: '#ffb45c40', flame: '#ffe2a0' };
const dark = { light: '#9db4e61f', flame: '#7d93c4' };
/** Between two lanterns. */
const GAP = 34;

/** Lanterns on the water that lead from island to island. */
@RegisterClass('LanternWay')
export class LanternWay extends Graphics {
  /** Those on the way to islands that are open burn. */
  show(places: readonly (PointLike & { isOpen: boolean })[]): void {
    this.clear();
    for (const [i, to] of places.entries()) if (i) this.lead(places[i - 1]!, to, to.isOpen ? lit : dark);
  }

  private lead(from: PointLike, to: PointLike, { light, flame }: typeof lit): void {
    const count = Math.round(Math.hypot(to.x - from.x, to.y - from.y) / GAP);
    for (let i = 1; i < count; i++) {
      const way = i / count;
      const x = from.x + (to.x - from.x) * way * way * (3 - 2 * way);
      const y = from.y + (to.y - from.y) * way;
      this.dot(x, y, 13, light);
      this.dot(x, y, 5, flame);
    }
  }

  private dot(x: number, y: number, radius: number, color: string): void {
    this.fillColor = Color.fromHex(color);
    this.circle(x, y, radius);
    this.fill();
  }
}
