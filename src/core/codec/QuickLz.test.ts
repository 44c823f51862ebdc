import { readFileSync } from 'node:fs';
import { describe, expect, it } from 'vitest';
import { pack, unpack } from './QuickLz';

/** Vitest itself takes seconds to compare large arrays. */
const isSame = (a: Uint8Array, b: Uint8Array) => Buffer.compare(a, b) === 0;
const read = (file: string) => new Uint8Array(readFileSync(`tests/data/quicklz/${file}`));

describe.each(['json', 'random', 'repeat', 'short', 'table'])('%s', name => {
  const plain = read(`${name}.bin`);

  it.each([1, 3])('unpacks from level %d', level => {
    expect(isSame(unpack(read(`${name}.level${level}.qlz`)), plain)).toBe(true);
  });

  it('unpacks from what we pack, which is about as small', () => {
    const packed = pack(plain);
    expect(isSame(unpack(packed), plain)).toBe(true);
    expect(packed.length).toBeLessThan(read(`${name}.level3.qlz`).length * 1.2);
  });
});

it('packs every length, with matches of every distance', () => {
  for (let length = 0; length < 700; length++) {
    const plain = Uint8Array.from({ length }, (_, i) => (i % (length >> 1) < 40 ? i * i : i >> 3));
    expect(isSame(unpack(pack(plain)), plain)).toBe(true);
  }
  const far = new Uint8Array(300000).map((_, i) => Math.imul(i % 100000, 0x9e3779b1) >>> 24);
  expect(isSame(unpack(pack(far)), far)).toBe(true);
});

it.each([
  ['nothing', []],
  ['a text', [...new TextEncoder().encode('{"code":200}')]],
  ['level 2', [0x49, 5, 1, 0, 0]],
  ['a size of 4 GB in 13 bytes', [0x4f, 13, 0, 0, 0, 255, 255, 255, 255, 1, 0, 0, 128]],
  ['less than it announces', [0x4d, 40, 30, 0, 0, 0, 128, 1, 2, 3]],
])('refuses %s', (_, bytes) => expect(() => unpack(Uint8Array.from(bytes))).toThrow(/QuickLZ/));

it('gives bytes or an error for whatever comes', () => {
  const frames = ['json.level1', 'json.level3', 'repeat.level1', 'repeat.level3'].map(name => read(`${name}.qlz`));
  let seed = 1;
  const random = (below: number) => (seed = (seed * 48271) % 2147483647) % below;
  for (let i = 0; i < 4000; i++) {
    const bytes = frames[i % 4]!.slice();
    for (let changes = random(8); changes >= 0; changes--) bytes[random(random(2) ? 40 : bytes.length)] = random(256);
    try {
      expect(unpack(bytes).length).toBeLessThan(bytes.length * 90);
    } catch (error) {
      expect(String(error)).toContain('QuickLZ');
    }
  }
});
