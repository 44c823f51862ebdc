import { Color } from '../Color';
import { field } from '../fields';
import { isFilled } from '../filledArea';
import type { PointLike } from '../math';
import { registerClass } from '../registry';
import { type DrawCommand, Graphics } from './Graphics';
import { RenderComponent } from './RenderComponent';

export type MaskType = 'rect' | 'ellipse';

/** Its node and everything below it show, and take touches, only inside the mask's shape. */
export class Mask extends RenderComponent {
  private _type: MaskType = 'rect';
  private _drawShape?: (graphics: Graphics) => void;
  private readonly graphics = new Graphics();

  /** The node's rectangle, or the ellipse in it. */
  @field
  get type(): MaskType {
    return this._type;
  }

  set type(value: MaskType) {
    this._type = value;
    this.lookChanged();
  }

  /** Draws a shape to be used instead. */
  get drawShape(): ((graphics: Graphics) => void) | undefined {
    return this._drawShape;
  }

  set drawShape(draw: ((graphics: Graphics) => void) | undefined) {
    this._drawShape = draw;
    this.redraw();
  }

  /** After something changed that `drawShape` reads. */
  redraw(): void {
    this.graphics.clear();
    this._drawShape?.(this.graphics);
    this.lookChanged();
  }

  /** What is filled lets the picture through. */
  get shape(): readonly DrawCommand[] {
    if (this._drawShape) return this.graphics.commands;
    const { x, y, width, height, center } = this.node.localRect();
    return [
      this._type === 'rect'
        ? { do: 'rect', x, y, width, height }
        : { do: 'ellipse', ...center, radiusX: width / 2, radiusY: height / 2 },
      { do: 'fill', color: Color.WHITE },
    ];
  }

  contains(worldPoint: PointLike): boolean {
    const point = this.node.toLocal(worldPoint);
    if (this._drawShape) return isFilled(this.graphics.commands, point);
    const rect = this.node.localRect();
    if (!rect.contains(point)) return false;
    const { x, y } = rect.center;
    return this._type === 'rect' || Math.hypot((point.x - x) / rect.width, (point.y - y) / rect.height) <= 0.5;
  }
}

registerClass('Mask', Mask);
