import { drivers, type TextStyle } from '../drivers';
import type { Rect } from '../math';
import { Asset } from './Asset';
import type { Texture } from './Texture';

/** A font file, which the host knows by its family name. */
export class Font extends Asset {
  family = '';

  width(text: string, style: TextStyle): number {
    return drivers.text.width(text, { ...style, fontFamily: this.family });
  }
}

/** Of one line, in design units; without a font the default one is measured. */
export function textWidth(text: string, font: Font | undefined, style: TextStyle): number {
  return font ? font.width(text, style) : drivers.text.width(text, style);
}

export interface Glyph {
  /** Its part of the texture, counted from the upper left corner. */
  rect: Rect;
  /** From the pen's place at the line's top to the picture's upper left corner: to the right, and down. */
  offsetX: number;
  offsetY: number;
  /** How far the pen goes on. */
  advance: number;
}

/** Characters as pictures of one texture: damage numbers, scores. */
export class BitmapFont extends Font {
  texture?: Texture;
  /** The font size at which the pictures have their own size. */
  size = 1;
  readonly glyphs = new Map<string, Glyph>();

  override width(text: string, { fontSize }: TextStyle): number {
    let width = 0;
    for (const character of text) width += this.glyphs.get(character)?.advance ?? 0;
    return (width * fontSize) / this.size;
  }
}
