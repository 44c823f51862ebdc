import { Rect } from '../math';
import { BitmapFont } from './Font';
import type { Texture } from './Texture';

/** Reads a .fnt file, as text or as XML: lines or tags with the same names and numbers. */
export function parseBitmapFont(text: string, texture: Texture): BitmapFont {
  const font = new BitmapFont();
  for (const [, kind, values] of text.matchAll(/\b(info|char)\s([^\n>]*)/g)) {
    const number = (name: string) => Number(new RegExp(`\\b${name}="?(-?[\\d.]+)`).exec(values!)?.[1] ?? 0);
    if (kind === 'info') font.size = Math.abs(number('size')) || 1;
    else
      font.glyphs.set(String.fromCodePoint(number('id')), {
        rect: new Rect(number('x'), number('y'), number('width'), number('height')),
        offsetX: number('xoffset'),
        offsetY: number('yoffset'),
        advance: number('xadvance'),
      });
  }
  if (!font.glyphs.size) throw new Error('holds no characters');
  font.texture = texture;
  font.dependOn(texture);
  return font;
}
