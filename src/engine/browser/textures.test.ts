import { expect, test, vi } from 'vitest';
import { SpriteFrame } from '../assets/SpriteFrame';
import { Texture } from '../assets/Texture';
import { Sprite } from '../components/Sprite';
import { Node } from '../Node';

vi.hoisted(() => vi.stubGlobal('navigator', { userAgent: '' })); // PixiJS asks for it while it loads

const { SpriteDrawing } = await import('./painters/SpriteDrawing');
const { freeSource, sourceOf, textureOf } = await import('./textures');

const picture = () => new SpriteFrame(Texture.fromPixels(new Uint8Array(400), 10, 10));

test('a bar that fills leaves nothing behind on its picture', () => {
  const sprite = new Node().addComponent(Sprite);
  Object.assign(sprite, { frame: picture(), type: 'filled' });
  const drawing = new SpriteDrawing(sprite);
  for (let percent = 0; percent <= 100; percent++) {
    sprite.fillRange = percent / 100;
    drawing.update();
  }
  drawing.destroy();
  expect(sourceOf(sprite.frame!.texture!)!.listenerCount('resize')).toBe(1);
});

test('a picture that is freed while somebody shows it can still be drawn', () => {
  const frame = picture();
  const shown = textureOf(frame);
  freeSource(frame.texture!);
  expect(shown.source.resource).toBeTruthy();
  expect(textureOf(frame)).toBe(shown);
});
