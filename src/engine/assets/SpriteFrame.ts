import { Rect, Size, Vec2 } from '../math';
import { Asset } from './Asset';
import type { Texture } from './Texture';

/** Widths of the edges that a nine-patch does not stretch. */
export interface Borders {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** Triangles that cover only the picture's visible part. */
export interface FrameVertices {
  triangles: number[];
  x: number[];
  y: number[];
  u: number[];
  v: number[];
}

/** A part of a texture. Its rectangle counts from the texture's upper left corner. */
export class SpriteFrame extends Asset {
  rect = new Rect();
  /** Packed turned by 90 degrees. */
  rotated = false;
  /** How far the trimmed picture's centre lies from the original's. */
  offset = new Vec2();
  originalSize = new Size();
  borders: Borders = { left: 0, top: 0, right: 0, bottom: 0 };
  vertices?: FrameVertices;
  private _texture?: Texture;

  constructor(texture?: Texture, rect?: Rect) {
    super();
    if (texture) this.setTexture(texture, rect);
  }

  get texture(): Texture | undefined {
    return this._texture;
  }

  setTexture(texture: Texture, rect = new Rect(0, 0, texture.width, texture.height)): void {
    const before = this._texture;
    this._texture = texture;
    this.dependOn(texture);
    if (before && before !== texture) this.letGo(before);
    this.rect = rect;
    this.originalSize = new Size(rect.width, rect.height);
  }

  /** Shows from now on what the other one shows, for all who have this one. */
  become(frame: SpriteFrame): void {
    if (this.isFreed) return;
    this.dependOn(frame);
    this.setTexture(frame.texture!, frame.rect);
    const { rotated, offset, originalSize, borders, vertices } = frame;
    Object.assign(this, { rotated, offset, originalSize, borders, vertices, loaded: true });
  }
}
