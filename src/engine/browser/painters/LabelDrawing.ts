import type { Container } from 'pixi.js';
import { BitmapFont } from '../../assets/Font';
import type { Label } from '../../components/Label';
import type { Drawing } from '../paint';
import { BitmapTextDrawing } from './BitmapTextDrawing';
import { TextDrawing } from './TextDrawing';

/** A label gets its font when that is loaded, and then may have to be drawn in another way. */
export class LabelDrawing implements Drawing {
  private drawing: TextDrawing | BitmapTextDrawing;

  constructor(private readonly label: Label) {
    this.drawing = this.begin();
  }

  get view(): Container {
    return this.drawing.view;
  }

  update(): boolean {
    if (this.label.font instanceof BitmapFont !== this.drawing instanceof BitmapTextDrawing) {
      this.drawing.destroy();
      this.drawing = this.begin();
    }
    return this.drawing.update();
  }

  destroy(): void {
    this.drawing.destroy();
  }

  private begin(): TextDrawing | BitmapTextDrawing {
    return this.label.font instanceof BitmapFont ? new BitmapTextDrawing(this.label) : new TextDrawing(this.label);
  }
}
