import { SpriteFrame } from './SpriteFrame';
import { Texture } from './Texture';

const SIZE = 48;
const EDGE = 4;
/** Red, green, blue and opacity. */
const plate = [58, 42, 34, 200];
const rim = [139, 92, 34, 255];

let texture: Texture | undefined;

/**
 * A plain plate in place of a picture that has not come. It is made here, so it is there whatever else is missing.
 * Until it is `loaded`, it may still turn into the picture.
 */
export function standIn(): SpriteFrame {
  texture ??= Texture.fromPixels(draw(), SIZE, SIZE).addRef();
  const frame = new SpriteFrame(texture);
  frame.borders = { left: EDGE, top: EDGE, right: EDGE, bottom: EDGE };
  frame.loaded = false;
  return frame;
}

function draw(): Uint8Array {
  const isRim = (at: number) => at < EDGE / 2 || at >= SIZE - EDGE / 2;
  const pixels = Array.from({ length: SIZE * SIZE }, (_, i) =>
    isRim(i % SIZE) || isRim(Math.floor(i / SIZE)) ? rim : plate,
  );
  return Uint8Array.from(pixels.flat());
}
