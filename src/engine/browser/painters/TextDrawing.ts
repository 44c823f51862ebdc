import { Container, Graphics, Text, type TextStyleOptions } from 'pixi.js';
import type { Label } from '../../components/Label';
import { engine } from '../../Engine';
import { canDraw, fontFamilies, lateFonts } from '../fonts';
import { greyOf, lookOf } from '../look';
import type { Drawing } from '../paint';

/** Draws the lines that the label has broken and measured. */
export class TextDrawing implements Drawing {
  readonly view = new Container();
  private readonly text = new Text();
  private underline?: Graphics;
  private styleKey = '';
  private drawnFonts = 0;

  constructor(private readonly label: Label) {
    this.view.addChild(this.text);
  }

  update(): boolean {
    const { label, text } = this;
    if (!label.enabled || label.string === '' || !canDraw(label.lines.join(''), this.drawLater)) return false;
    const { grey, tint } = lookOf(label);
    const { outline } = label;
    const fill = grey ? greyOf(tint) : tint;
    const edge = outline && (grey ? greyOf(outline.color.toNumber()) : outline.color.toNumber());
    const style: TextStyleOptions = {
      fontFamily: fontFamilies(label.font?.family),
      fontSize: label.drawnFontSize,
      lineHeight: label.drawnLineHeight,
      align: label.horizontalAlign,
      fontWeight: label.bold ? 'bold' : 'normal',
      fontStyle: label.italic ? 'italic' : 'normal',
      fill,
      padding: 4,
    };
    if (outline) style.stroke = { color: edge, width: outline.width * 2, join: 'round' };
    const key = JSON.stringify(style);
    if (key !== this.styleKey || this.drawnFonts !== lateFonts()) {
      this.drawnFonts = lateFonts();
      this.styleKey = key;
      text.style = style;
    }
    text.text = label.lines.join('\n');
    text.resolution = Math.max(1, engine.screen.scale * Math.min(window.devicePixelRatio || 1, 2));
    this.place();
    return true;
  }

  private readonly drawLater = () => this.label.lookChanged();

  destroy(): void {
    this.view.destroy({ children: true });
  }

  private place(): void {
    const { label, text } = this;
    const rect = label.node.localRect();
    const height = label.lines.length * label.drawnLineHeight;
    const along = { left: 0, center: 0.5, right: 1 }[label.horizontalAlign];
    const below = { top: 0, center: 0.5, bottom: 1 }[label.verticalAlign];
    const edge = label.outline?.width ?? 0;
    text.anchor.set(along, 0);
    text.scale.set(1, -1);
    text.position.set(rect.x + rect.width * along, rect.top - (rect.height - height) * below + edge);
    this.drawUnderline(rect.x, text.y - edge);
  }

  private drawUnderline(x: number, top: number): void {
    const { label } = this;
    this.underline?.clear();
    if (!label.underline) return;
    this.underline ??= this.view.addChild(new Graphics());
    label.lines.forEach((_, i) => {
      const y = top - (i + 1) * label.drawnLineHeight + label.drawnFontSize * 0.08;
      this.underline!.rect(x, y, label.node.width, Math.max(1, label.drawnFontSize / 16));
    });
    this.underline.fill(lookOf(label).tint);
  }
}
