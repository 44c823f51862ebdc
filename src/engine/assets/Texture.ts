import { drivers } from '../drivers';
import { Asset } from './Asset';

export enum PixelFormat {
  RGBA8888 = 0,
  RGB888 = 1,
}

export class Texture extends Asset {
  width = 0;
  height = 0;
  format = PixelFormat.RGBA8888;
  mipmaps = false;
  /** What the display draws from: an image, a canvas or pixels. Headless there is none. */
  source?: unknown;

  /** Four bytes a pixel, the top row first. */
  static fromPixels(bytes: Uint8Array, width: number, height: number): Texture {
    const texture = new Texture();
    texture.width = width;
    texture.height = height;
    texture.source = { bytes, width, height };
    return texture;
  }

  static fromImage(image: { width: number; height: number }): Texture {
    const texture = new Texture();
    texture.width = image.width;
    texture.height = image.height;
    texture.source = image;
    return texture;
  }

  protected override onFree(): void {
    drivers.display.freeTexture(this);
  }
}
