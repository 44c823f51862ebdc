/*
 * Checks when a sprite's picture sets the size of its node, and when the node keeps the one it
 * has. The pictures differ in visible part, size before trimming and offset, so that a mix-up
 * shows in the numbers. Where loading matters, a test switches the texture's `loaded` by hand and
 * steps the engine, because the sprite looks again once per frame.
 */
import { expect, test } from 'vitest';
import { builtInMaterial, Material, variant } from '../assets/Material';
import { SpriteFrame } from '../assets/SpriteFrame';
import { Texture } from '../assets/Texture';
import { drawList } from '../drawList';
import { engine } from '../Engine';
import { instantiate } from '../instantiate';
import { Rect, Size, Vec2 } from '../math';
import { Node } from '../Node';
import { type SizeMode, Sprite } from './Sprite';

function frame(width: number, height: number): SpriteFrame {
  const made = new SpriteFrame(Texture.fromPixels(new Uint8Array(), 100, 100), new Rect(0, 0, width, height));
  // Trimming took 20 off the width and 10 off the height: a 40 × 30 picture is 60 × 40 when raw.
  made.originalSize = new Size(width + 20, height + 10);
  made.offset = new Vec2(5, 0);
  return made;
}

// The sizes after a 40 × 30 picture, after a 60 × 50 one, and after the node was set to 200 × 200
// and got yet another picture.
test.each<[SizeMode, number[], number[], number[]]>([
  ['custom', [0, 0], [0, 0], [200, 200]],
  ['trimmed', [40, 30], [60, 50], [60, 50]],
  ['raw', [60, 40], [80, 60], [80, 60]],
  ['auto', [40, 30], [60, 50], [200, 200]],
])('size mode %s', (sizeMode, first, second, afterOwnSize) => {
  const sprite = new Node().addComponent(Sprite);
  const { node } = sprite;
  const sizeWith = (picture: SpriteFrame) => {
    sprite.frame = picture;
    return [node.width, node.height];
  };
  sprite.sizeMode = sizeMode;
  expect(sizeWith(frame(40, 30))).toEqual(first);
  expect(sizeWith(frame(60, 50))).toEqual(second);
  node.setSize(200, 200);
  // The copy must take the fitted size along: "auto" keeps 200 × 200 only because it differs from
  // the fitted 60 × 50.
  const copy = instantiate(node).getComponent(Sprite)!;
  copy.frame = frame(60, 50);
  expect(sizeWith(frame(60, 50))).toEqual(afterOwnSize);
  expect([copy.node.width, copy.node.height]).toEqual(afterOwnSize);
});

test('a prefab’s picture gives its size when it enters the tree; one given since then stays', () => {
  const sizeInTree = (prepare: (sprite: Sprite) => void) => {
    const sprite = new Node().addComponent(Sprite);
    sprite.sizeMode = 'trimmed';
    prepare(sprite);
    engine.root.addChild(sprite.node);
    return sprite.node.width;
  };
  // Goes past the setter, so nothing is fitted until `onLoad` finds a fitted width of 0.
  expect(sizeInTree(sprite => Object.assign(sprite, { _frame: frame(40, 30) }))).toBe(40);
  const own = sizeInTree(sprite => {
    sprite.frame = frame(40, 30);
    sprite.node.width = 200;
  });
  expect(own).toBe(200);
});

test('a raw picture leaves the trimmed edges free, in proportion', () => {
  const sprite = new Node().addComponent(Sprite);
  Object.assign(sprite, { sizeMode: 'raw', frame: frame(40, 30) });
  sprite.node.setSize(120, 40);
  // The scales are 120 / 60 = 2 and 40 / 40 = 1, so the width is 40 × 2 = 80 and the left edge 5 ×
  // 2 - 80 / 2 = -30.
  expect(sprite.pictureRect).toEqual(new Rect(-30, -15, 80, 30));
});

test('a picture appears, and gives its size, once its texture is loaded', () => {
  const sprite = new Node().addComponent(Sprite);
  engine.root.addChild(sprite.node);
  const picture = frame(40, 30);
  picture.texture!.loaded = false;
  sprite.frame = picture;
  engine.step();
  expect([drawList().length, sprite.node.width]).toEqual([0, 0]);
  picture.texture!.loaded = true;
  engine.step();
  expect([drawList().length, sprite.node.width]).toEqual([1, 40]);
});

test('a material’s variant has values of its own, and leaves its renderer when it is destroyed', () => {
  const sprite = new Node().addComponent(Sprite);
  const flash = new Material('flash', { strength: 1 });
  const own = variant(flash, sprite);
  own.set('strength', 0.5);
  sprite.setMaterial(0, own);
  expect([sprite.getMaterial().values, flash.values]).toEqual([{ strength: 0.5 }, { strength: 1 }]);
  own.destroy();
  expect(sprite.getMaterial()).toBe(builtInMaterial('sprite'));
});

test('a picture that was replaced while it loaded gives no size any more', () => {
  const sprite = new Node().addComponent(Sprite);
  sprite.sizeMode = 'trimmed';
  engine.root.addChild(sprite.node);
  const late = frame(40, 30);
  late.texture!.loaded = false;
  sprite.frame = late;
  sprite.frame = frame(60, 50);
  // A call still waiting for the late picture would fit the node again and bring the width back to
  // 60, as "trimmed" overrules a size of the node's own.
  sprite.node.setSize(200, 200);
  engine.step();
  expect(sprite.node.width).toBe(200);
});
