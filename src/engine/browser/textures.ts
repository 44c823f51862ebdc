import { BufferImageSource, ImageSource, Texture as PixiTexture, Rectangle, type TextureSource } from 'pixi.js';
import type { SpriteFrame } from '../assets/SpriteFrame';
import type { Texture } from '../assets/Texture';

interface Sources {
  colored?: TextureSource;
  grey?: TextureSource;
}

const sources = new WeakMap<Texture, Sources>();
const frames = new WeakMap<SpriteFrame, { source: TextureSource; texture: PixiTexture }>();

interface Pixels {
  bytes: Uint8Array;
  width: number;
  height: number;
}

/** The same picture without colours is drawn once, so that greyed icons cost no filter. */
export function sourceOf(texture: Texture, grey = false): TextureSource | undefined {
  if (!texture.source) return undefined;
  const kept = sources.get(texture) ?? {};
  sources.set(texture, kept);
  if (grey) kept.grey ??= new ImageSource({ resource: greyCanvas(texture) });
  else kept.colored ??= makeSource(texture);
  return grey ? kept.grey : kept.colored;
}

export function freeSource(texture: Texture): void {
  const kept = sources.get(texture);
  kept?.colored?.destroy();
  kept?.grey?.destroy();
  sources.delete(texture);
}

export function textureOf(frame: SpriteFrame | undefined, grey = false): PixiTexture {
  const source = frame?.texture && sourceOf(frame.texture, grey);
  if (!frame || !source) return PixiTexture.EMPTY;
  const kept = frames.get(frame);
  if (kept?.source === source) return kept.texture;
  const { x, y, width, height } = frame.rect;
  const texture = new PixiTexture({
    source,
    frame: new Rectangle(x, y, frame.rotated ? height : width, frame.rotated ? width : height),
    orig: new Rectangle(0, 0, width, height),
    rotate: frame.rotated ? 2 : 0,
  });
  frames.set(frame, { source, texture });
  return texture;
}

function makeSource(texture: Texture): TextureSource {
  const source = texture.source as Pixels | HTMLImageElement;
  if (!('bytes' in source)) return new ImageSource({ resource: source, autoGenerateMipmaps: texture.mipmaps });
  return new BufferImageSource({ resource: source.bytes, width: source.width, height: source.height });
}

function greyCanvas(texture: Texture): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = texture.width;
  canvas.height = texture.height;
  const context = canvas.getContext('2d')!;
  const source = texture.source as Pixels | HTMLImageElement;
  if ('bytes' in source) {
    context.putImageData(new ImageData(new Uint8ClampedArray(source.bytes), source.width, source.height), 0, 0);
    context.globalCompositeOperation = 'saturation';
    context.fillRect(0, 0, canvas.width, canvas.height);
  } else {
    context.filter = 'grayscale(1)';
    context.drawImage(source, 0, 0, canvas.width, canvas.height);
  }
  return canvas;
}
