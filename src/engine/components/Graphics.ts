import { Color } from '../Color';
import { field } from '../fields';
import { registerClass } from '../registry';
import { RenderComponent } from './RenderComponent';

/** Lengths are units from the node's origin, angles radians, counter-clockwise from the right. */
export type DrawCommand =
  | { do: 'moveTo' | 'lineTo'; x: number; y: number }
  /** Clockwise when `to` is below `from`. */
  | { do: 'arc'; x: number; y: number; radius: number; from: number; to: number }
  | { do: 'ellipse'; x: number; y: number; radiusX: number; radiusY: number }
  | { do: 'rect'; x: number; y: number; width: number; height: number }
  | { do: 'close' }
  | { do: 'fill'; color: Readonly<Color> }
  | { do: 'stroke'; color: Readonly<Color>; width: number };

const FULL_TURN = 2 * Math.PI;

/** Records shapes. `fill` and `stroke` draw what was added since an earlier shape was drawn; both may draw the same. */
export class Graphics extends RenderComponent {
  @field fillColor: Readonly<Color> = Color.WHITE;
  @field strokeColor: Readonly<Color> = Color.BLACK;
  @field lineWidth = 1;
  readonly commands: DrawCommand[] = [];

  override get isEmpty(): boolean {
    return !this.commands.length;
  }

  clear(): void {
    this.commands.length = 0;
    this.lookChanged();
  }

  moveTo(x: number, y: number): void {
    this.commands.push({ do: 'moveTo', x, y });
  }

  lineTo(x: number, y: number): void {
    this.commands.push({ do: 'lineTo', x, y });
  }

  /** Equal angles draw nothing, a difference of a full turn or more the whole circle. */
  arc(x: number, y: number, radius: number, from: number, to: number, counterClockwise = true): void {
    const turn = counterClockwise ? to - from : from - to;
    const sweep = turn >= FULL_TURN ? FULL_TURN : ((turn % FULL_TURN) + FULL_TURN) % FULL_TURN;
    this.commands.push({ do: 'arc', x, y, radius, from, to: counterClockwise ? from + sweep : from - sweep });
  }

  ellipse(x: number, y: number, radiusX: number, radiusY: number): void {
    this.commands.push({ do: 'ellipse', x, y, radiusX, radiusY });
  }

  circle(x: number, y: number, radius: number): void {
    this.ellipse(x, y, radius, radius);
  }

  rect(x: number, y: number, width: number, height: number): void {
    this.commands.push({ do: 'rect', x, y, width, height });
  }

  close(): void {
    this.commands.push({ do: 'close' });
  }

  fill(): void {
    this.commands.push({ do: 'fill', color: this.fillColor });
    this.lookChanged();
  }

  stroke(): void {
    this.commands.push({ do: 'stroke', color: this.strokeColor, width: this.lineWidth });
    this.lookChanged();
  }
}

registerClass('Graphics', Graphics);
