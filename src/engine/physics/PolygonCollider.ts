import { Polygon, type Shape } from 'planck';
import { field } from '../fields';
import type { Vec2 } from '../math';
import { registerClass } from '../registry';
import { Collider } from './Collider';
import { inMetres } from './physics';

/** The runtime takes points for one that are so near to each other, and makes a box of what is then no polygon. */
const SMALLEST_AREA = 1;

/** Without dents, of at most 12 corners. */
export class PolygonCollider extends Collider {
  /** From the node's origin. */
  @field points: Vec2[] = [];

  protected override makeShape(): Shape | undefined {
    return areaOf(this.points) > SMALLEST_AREA ? new Polygon(this.points.map(inMetres)) : undefined;
  }
}

function areaOf(points: readonly Vec2[]): number {
  const twice = points.reduce((sum, { x, y }, i) => {
    const next = points[(i + 1) % points.length]!;
    return sum + x * next.y - next.x * y;
  }, 0);
  return Math.abs(twice) / 2;
}

registerClass('PolygonCollider', PolygonCollider);
