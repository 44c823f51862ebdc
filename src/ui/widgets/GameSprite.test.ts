import { expect, test } from 'vitest';
import { ResMgr } from '../../core/res/ResMgr';
import { Prefab } from '../../engine/assets/Prefab';
import { SpriteFrame } from '../../engine/assets/SpriteFrame';
import { Texture } from '../../engine/assets/Texture';
import { engine } from '../../engine/Engine';
import { clock, files } from '../../engine/headless/drivers';
import { instantiate } from '../../engine/instantiate';
import { Node } from '../../engine/Node';
import { comp, node, ref } from '../../engine/prefab';
import { GameSprite } from './GameSprite';
import { SpritePathComponent } from './SpritePathComponent';

const SIZE = { width: 40, height: 40 };

function makeSprite(): GameSprite {
  const sprite = new Node('icon').addComponent(GameSprite);
  engine.root.addChild(sprite.node);
  return sprite;
}

const shown = (sprite: GameSprite) => sprite.frame?.name;
/** Besides the resource manager. */
const holders = (frame: SpriteFrame) => frame.refCount - 1;

test('the last path wins, with one load for each frame', () => {
  files.add({ 'a.png': SIZE, 'b.png': SIZE, 'c.png': SIZE });
  const sprite = makeSprite();
  sprite.source = 'ui/a';
  sprite.source = 'ui/b';
  expect(files.requests).toEqual([]);
  const release = files.hold('b.png');
  clock.advance(0.1);
  sprite.source = 'ui/c';
  release();
  clock.advance(0.1);
  expect([shown(sprite), files.requests]).toEqual(['c', ['/assets/ui/b.png', '/assets/ui/c.png']]);
  sprite.source = 'ui/c';
  clock.advance(0.1);
  expect(files.requests).toHaveLength(2);
});

test('a picture is held once while it is shown', () => {
  files.add({ 'a.png': SIZE, 'b.png': SIZE });
  const sprite = makeSprite();
  const other = makeSprite();
  sprite.source = other.source = 'ui/a';
  clock.advance(0.1);
  const a = sprite.frame!;
  expect(holders(a)).toBe(2);

  const copy = instantiate(sprite.node);
  engine.root.addChild(copy);
  expect(holders(a)).toBe(3);
  copy.destroy();
  sprite.source = 'ui/b';
  clock.advance(0.1);
  const b = sprite.frame!;
  expect([holders(a), holders(b)]).toEqual([1, 1]);

  other.clear();
  expect([other.frame, holders(a)]).toEqual([undefined, 0]);
  sprite.source = 'ui/a';
  sprite.node.destroy();
  clock.advance(0.1);
  expect([holders(a), holders(b)]).toEqual([0, 0]);
  ResMgr.resInstance.forceGC();
  expect([a.isFreed, b.isFreed]).toEqual([true, true]);
});

test("a prefab's own picture is held from the time when it shows, and then replaced", () => {
  files.add({ 'a.png': SIZE });
  const frame = new SpriteFrame(new Texture()).addRef();
  const sprite = new Node('icon').addComponent(GameSprite);
  sprite.frame = frame;
  expect(frame.refCount).toBe(1);
  engine.root.addChild(sprite.node);
  expect(frame.refCount).toBe(2);
  sprite.source = 'ui/a';
  clock.advance(0.1);
  expect([frame.refCount, shown(sprite)]).toEqual([1, 'a']);
});

test('a copy made while the next picture is on its way shows that one too', () => {
  files.add({ 'a.png': SIZE, 'b.png': SIZE });
  const sprite = makeSprite();
  sprite.source = 'ui/a';
  clock.advance(0.1);
  sprite.source = 'ui/b';
  const copy = instantiate(sprite.node);
  engine.root.addChild(copy);
  clock.advance(0.1);
  expect([shown(sprite), shown(copy.getComponent(GameSprite)!)]).toEqual(['b', 'b']);
});

test('what a prefab says about path and direction is applied', () => {
  files.add({ 'a.png': SIZE });
  const root = new Prefab(node('icon', comp(GameSprite, { source: 'ui/a', scale: 0.5, isFlipX: true }))).build();
  engine.root.addChild(root);
  clock.advance(0.1);
  const sprite = root.getComponent(GameSprite)!;
  expect([shown(sprite), root.scaleX, root.scaleY]).toEqual(['a', -0.5, 0.5]);
  sprite.isFlipX = false;
  sprite.scale = 2;
  expect([root.scaleX, root.scaleY]).toEqual([2, 2]);
});

test.each(['ui/gone', 'shuzhi/gone', 'https://head.example/portrait.php?id=7'])(
  'a picture that is missing is replaced: %s',
  path => {
    files.add({ 'no_picture.png': SIZE });
    const sprite = makeSprite();
    sprite.source = path;
    clock.advance(0.1);
    expect(shown(sprite)).toBe('no_picture');
  },
);

test('without the replacement a plain plate is shown, and nothing is asked for again', () => {
  const sprite = makeSprite();
  sprite.source = 'ui/gone';
  clock.advance(1);
  expect([sprite.frame?.texture?.width, sprite.frame?.loaded, files.requests.length]).toEqual([48, true, 2]);
});

test('a portrait that comes late does not take the place of the next one', () => {
  files.add({ 'first.php': SIZE, 'second.php': SIZE });
  const release = files.hold('first.php');
  const sprite = makeSprite();
  sprite.source = 'https://head.example/first.php';
  clock.advance(0.1);
  sprite.source = 'https://head.example/second.php';
  clock.advance(0.1);
  release();
  clock.advance(0.1);
  expect(shown(sprite)).toBe('second');
});

test('a path may stand beside the sprite or elsewhere in its prefab', () => {
  files.add({ 'a.png': SIZE, 'b.png': SIZE });
  const path = comp(SpritePathComponent, { imgPath: 'ui/a', imgSp: ref('icon', GameSprite) });
  const own = comp(SpritePathComponent, { imgPath: 'ui/b' });
  const root = new Prefab(node('card', path, node('icon', comp(GameSprite)), node('own', own))).build();
  engine.root.addChild(root);
  clock.advance(0.1);
  expect(root.children.map(child => shown(child.getComponent(GameSprite)!))).toEqual(['a', 'b']);
});
