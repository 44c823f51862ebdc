/*
 * Checks the report of `TextureMonitor` by changing cached pictures and their reference counts
 * between a snapshot and a diff. The snapshot has to come after `kept` and `gone` exist and before
 * anything changes.
 */
import { expect, test } from 'vitest';
import { assetCache } from '../../engine/assets/assetCache';
import { SpriteFrame } from '../../engine/assets/SpriteFrame';
import { Texture } from '../../engine/assets/Texture';
import { TextureMonitor } from './TextureMonitor';

function picture(name: string, size: number): SpriteFrame {
  const frame = new SpriteFrame(Texture.fromPixels(new Uint8Array(), size, size));
  frame.name = name;
  assetCache.add(frame._uuid, frame);
  return frame;
}

test('tells what came, went and changed holders since the snapshot', () => {
  const monitor = TextureMonitor.Ins;
  const kept = picture('kept', 10);
  const gone = picture('gone', 10).addRef();
  monitor.snapshot();
  kept.addRef();
  gone.decRef();
  const { texture } = picture('new', 16);
  // The texture is cached beside its frame and gets a line of its own: 16 * 16 * 4 bytes are 1KB.
  assetCache.add(texture!._uuid, texture!);
  expect(monitor.diff(1)).toEqual(['* kept 0 > 1', '- gone', '+ new 0KB', '+  1KB']);
  expect(monitor.diff()).toHaveLength(2);
  // `gone` no longer counts, and the new texture counts once although its frame is cached too.
  expect(monitor.sumTextures()).toEqual({ count: 2, bytes: 10 * 10 * 4 + 16 * 16 * 4 });
});
