import { Container, Rectangle, Sprite, Texture } from 'pixi.js';
import type { BitmapFont, Glyph } from '../../assets/Font';
import type { Label } from '../../components/Label';
import { lookOf } from '../look';
import { type Drawing, dropSpare } from '../paint';
import { partOf, sourceOf } from '../textures';

/** One sprite for each character: numbers that change in every frame cost no new picture. */
export class BitmapTextDrawing implements Drawing {
  readonly view = new Container();

  constructor(private readonly label: Label) {}

  update(): boolean {
    const { label, view } = this;
    const font = label.font as BitmapFont;
    const { grey, tint } = lookOf(label);
    const source = font.texture && sourceOf(font.texture, grey);
    if (!label.enabled || !source) return false;
    const scale = label.drawnFontSize / font.size;
    const rect = label.node.localRect();
    const along = { left: 0, center: 0.5, right: 1 }[label.horizontalAlign];
    const below = { top: 0, center: 0.5, bottom: 1 }[label.verticalAlign];
    const space = (label.drawnLineHeight - label.drawnFontSize) / 2;
    const top = rect.top - space - (rect.height - label.lines.length * label.drawnLineHeight) * below;
    let used = 0;
    label.lines.forEach((line, row) => {
      const width = font.width(line, { fontSize: label.drawnFontSize });
      let pen = rect.x + (rect.width - width) * along;
      for (const character of line) {
        const glyph = font.glyphs.get(character);
        if (!glyph) continue;
        const sprite = (view.children[used] as Sprite | undefined) ?? view.addChild(new Sprite());
        used++;
        sprite.texture = glyphTexture(glyph, source);
        sprite.tint = tint;
        sprite.scale.set(scale, -scale);
        sprite.position.set(pen + glyph.offsetX * scale, top - row * label.drawnLineHeight - glyph.offsetY * scale);
        pen += glyph.advance * scale;
      }
    });
    dropSpare(view, used);
    return used > 0;
  }

  destroy(): void {
    this.view.destroy({ children: true });
  }
}

function glyphTexture(glyph: Glyph, source: Texture['source']): Texture {
  const { x, y, width, height } = glyph.rect;
  return partOf(source, glyph, () => new Texture({ source, frame: new Rectangle(x, y, width, height) }));
}
