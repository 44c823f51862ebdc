import { RegisterClass } from '../../core/base/RegisterClass';
import { Color } from '../../engine/Color';
import { Graphics } from '../../engine/components/Graphics';
import { field } from '../../engine/fields';

type Point = readonly [x: number, y: number];

/** Of the walls' width. */
const WALL = 0.3;
const ROOF = 0.24;
const OVERHANG = 0.16;
/** Each floor is that much smaller than the one below it. */
const NARROWER = 0.74;
const BAYS = 5;
const BEND_POINTS = 12;

const colors = {
  shadow: '#00000055',
  terrace: '#c9bda6',
  terraceSide: '#8f8371',
  wall: '#efdcb4',
  pillar: '#8a2f22',
  wood: '#4c2418',
  light: '#ffd98a',
  gold: '#f0c35e',
  outline: '#2b1a10',
  dim: '#00000040',
};

/** A house of the guild's courtyard, with lit windows under curved eaves. It stands on its node's place. */
@RegisterClass('GuildHouse')
export class GuildHouse extends Graphics {
  /** Of the walls on the ground. */
  @field wide = 200;
  @field floors = 1;
  @field roof = '#3f6f8f';

  override onLoad(): void {
    super.onLoad();
    this.clear();
    this.drawTerrace();
    let y = 0.1 * this.wide;
    let { wide } = this;
    for (let floor = 0; floor < this.floors; floor++) {
      this.drawWalls(y, wide, floor === 0);
      y += wide * WALL;
      this.drawRoof(y, wide);
      y += wide * ROOF * 0.7;
      wide *= NARROWER;
    }
    this.drawTop(y + 0.04 * this.wide);
  }

  private drawTerrace(): void {
    const { wide } = this;
    const high = 0.1 * wide;
    this.fillColor = Color.fromHex(colors.shadow);
    this.ellipse(0, 0, 0.74 * wide, 0.09 * wide);
    this.fill();
    this.box(-0.62 * wide, 0, 1.24 * wide, high, colors.terraceSide);
    this.box(-0.62 * wide, 0.6 * high, 1.24 * wide, 0.4 * high, colors.terrace);
    for (const step of [0, 1, 2]) {
      this.box(-(0.16 - 0.02 * step) * wide, (step * high) / 3, (0.32 - 0.04 * step) * wide, high / 4, colors.terrace);
    }
  }

  private drawWalls(y: number, wide: number, hasDoor: boolean): void {
    const high = wide * WALL;
    const bay = wide / BAYS;
    this.box(-wide / 2, y, wide, high, colors.wall);
    for (let i = 0; i < BAYS; i++) {
      const x = -wide / 2 + i * bay;
      const isDoor = hasDoor && i === (BAYS - 1) / 2;
      const foot = isDoor ? 0 : 0.28 * high;
      this.box(x + 0.14 * bay, y + foot, 0.72 * bay, 0.8 * high - foot, isDoor ? colors.wood : colors.light);
      this.box(x + 0.47 * bay, y + foot, 0.06 * bay, 0.8 * high - foot, isDoor ? colors.gold : colors.wood);
      if (!isDoor) this.box(x + 0.14 * bay, y + 0.52 * high, 0.72 * bay, 0.04 * high, colors.wood);
    }
    for (let i = 0; i <= BAYS; i++) this.box(-wide / 2 + i * bay - 0.07 * bay, y, 0.14 * bay, high, colors.pillar);
    this.box(-wide / 2, y + 0.84 * high, wide, 0.16 * high, colors.pillar);
    this.box(-wide / 2, y + 0.7 * high, wide, 0.3 * high, colors.dim);
  }

  /** The eaves hang over the walls and turn up at their ends. */
  private drawRoof(y: number, wide: number): void {
    const high = wide * ROOF;
    const end = wide * (0.5 + OVERHANG);
    const ridge = 0.3 * wide;
    const eaves = bend([-end, y + 0.3 * high], [0, y - 0.42 * high], [end, y + 0.3 * high]);
    const right = bend([end, y + 0.3 * high], [0.42 * wide, y + 0.3 * high], [ridge, y + high]);
    const left = right.map(([x, height]): Point => [-x, height]).reverse();
    this.shape([...eaves, ...right, ...left], this.roof);
    this.strokeColor = Color.fromHex(colors.dim);
    this.lineWidth = 0.012 * wide;
    for (let i = -5; i <= 5; i++) {
      this.moveTo((i / 5.5) * ridge, y + high);
      this.lineTo((i / 5.5) * 0.86 * end, y + 0.02 * high + 0.2 * high * (i / 5) ** 2);
      this.stroke();
    }
    this.line(eaves, colors.gold, 0.022 * wide);
    this.box(-ridge - 0.03 * wide, y + high - 0.02 * wide, 2 * ridge + 0.06 * wide, 0.045 * wide, colors.gold);
  }

  private drawTop(y: number): void {
    const size = 0.035 * this.wide;
    this.fillColor = Color.fromHex(colors.gold);
    this.circle(0, y + size, size);
    this.fill();
    this.shape(
      [
        [-0.5 * size, y + 1.6 * size],
        [0, y + 4 * size],
        [0.5 * size, y + 1.6 * size],
      ],
      colors.gold,
    );
  }

  private box(x: number, y: number, width: number, height: number, color: string): void {
    this.fillColor = Color.fromHex(color);
    this.rect(x, y, width, height);
    this.fill();
  }

  private shape(points: readonly Point[], color: string): void {
    this.trace(points);
    this.close();
    this.fillColor = Color.fromHex(color);
    this.strokeColor = Color.fromHex(colors.outline);
    this.lineWidth = 2;
    this.fill();
    this.stroke();
  }

  private line(points: readonly Point[], color: string, width: number): void {
    this.trace(points);
    this.strokeColor = Color.fromHex(color);
    this.lineWidth = width;
    this.stroke();
  }

  private trace([[x, y] = [0, 0], ...others]: readonly Point[]): void {
    this.moveTo(x, y);
    for (const [nextX, nextY] of others) this.lineTo(nextX, nextY);
  }
}

/** From `a` to `b`, drawn towards `pull`. */
const bend = (a: Point, pull: Point, b: Point): Point[] =>
  Array.from({ length: BEND_POINTS + 1 }, (_, i) => {
    const t = i / BEND_POINTS;
    const at = (axis: 0 | 1) => (1 - t) ** 2 * a[axis] + 2 * t * (1 - t) * pull[axis] + t ** 2 * b[axis];
    return [at(0), at(1)];
  });
