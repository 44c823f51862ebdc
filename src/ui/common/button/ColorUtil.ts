import { Texture } from '../../../engine/assets/Texture';
import { Color } from '../../../engine/Color';

export class ColorUtil {
  /** From 0xrrggbb. */
  static hexToColor(rgb: number): Color {
    return Color.fromNumber(rgb);
  }

  /** Of one colour throughout. */
  static solidTexture(width = 1, height = 1, { r, g, b, a }: Readonly<Color> = Color.WHITE): Texture {
    const pixels = new Uint8Array(width * height * 4);
    for (let at = 0; at < pixels.length; at += 4) pixels.set([r, g, b, a], at);
    return Texture.fromPixels(pixels, width, height);
  }
}
