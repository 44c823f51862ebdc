import { beforeEach, expect, test } from 'vitest';
import { builtInMaterial, type MaterialVariant } from '../../engine/assets/Material';
import { SpriteFrame } from '../../engine/assets/SpriteFrame';
import { Texture } from '../../engine/assets/Texture';
import { Color } from '../../engine/Color';
import { Label } from '../../engine/components/Label';
import type { RenderComponent } from '../../engine/components/RenderComponent';
import { Skeleton } from '../../engine/components/Skeleton';
import { Sprite } from '../../engine/components/Sprite';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { Rect, Vec2 } from '../../engine/math';
import { Node } from '../../engine/Node';
import { ColorBlinkComponent } from './ColorBlinkComponent';
import { GameSprite } from './GameSprite';
import { NodeUtil } from './NodeUtil';
import { RenderToTexture } from './RenderToTexture';
import { ShadowEffect } from './ShadowEffect';
import { TextureScrollComponent } from './TextureScrollComponent';

let root: Node;
beforeEach(() => {
  root = new Node('card');
  engine.root.addChild(root);
});

function child<T extends RenderComponent>(type: new () => T): T {
  const node = new Node();
  root.addChild(node);
  return node.addComponent(type);
}

test('grey and dimmed cover what stands below a node, and each leaves the other alone', () => {
  const renderers = [child(GameSprite), child(Label), child(Skeleton)];
  const looks = () => renderers.map(renderer => renderer.getMaterial().effect);
  NodeUtil.setGrey(root, false);
  expect(root.components).toEqual([]);
  NodeUtil.setGrey(root, true);
  expect(looks()).toEqual(['grey', 'grey', 'grey']);
  NodeUtil.setMaterialSwitch(root, true);
  NodeUtil.setGrey(root, false);
  expect(looks()).toEqual(['dimmed', 'dimmed', 'dimmed']);
  NodeUtil.setMaterialSwitch(root, false);
  expect(renderers.map(renderer => renderer.getMaterial())).toEqual(
    (['sprite', 'sprite', 'skeleton'] as const).map(builtInMaterial),
  );
});

test('a shadow shows the values that were set before and after it', () => {
  const label = child(Label);
  const shadow = label.node.addComponent(ShadowEffect);
  const values = () => (label.getMaterial() as MaterialVariant).values;
  expect(values()).toEqual({ color: Color.BLACK, offset: new Vec2(), blur: 0 });
  shadow.enabled = false;
  expect(label.getMaterial()).toBe(builtInMaterial('sprite'));
  shadow.blur = 3;
  shadow.enabled = true;
  shadow.offset = new Vec2(2, -2);
  expect(values()).toMatchObject({ blur: 3, offset: { x: 2, y: -2 } });
  label.node.removeComponent(ShadowEffect);
  engine.step();
  expect(label.getMaterial()).toBe(builtInMaterial('sprite'));
});

test('a texture scrolls by its own size, and goes on where it stopped', () => {
  const sprite = child(Sprite);
  const texture = Texture.fromImage({ width: 128, height: 64 });
  const scroll = sprite.node.addComponent(TextureScrollComponent);
  scroll.speed = new Vec2(64, 0);
  engine.step(1);
  sprite.frame = new SpriteFrame(texture, new Rect(0, 0, 32, 64));
  engine.step(1);
  scroll.enabled = false;
  engine.step(1);
  scroll.enabled = true;
  engine.step(0.5);
  expect((sprite.getMaterial() as MaterialVariant).values).toEqual({
    time: 1.5,
    speed: { x: 0.5, y: 0 },
    size: { x: 128, y: 64 },
    rect: [0, 0, 32, 64],
  });
});

test('a captured picture has whole pixels and goes with its component', () => {
  root.setSize(301.6, 200.2);
  const displaySprite = child(GameSprite);
  const capture = root.addComponent(RenderToTexture);
  Object.assign(capture, { captureRoot: root, displaySprite, enabled: false });
  capture.enabled = true;
  const { texture } = displaySprite.frame!;
  expect([texture!.width, texture!.height]).toEqual([301, 200]);
  capture.enabled = false;
  expect([displaySprite.frame, texture!.isFreed]).toEqual([undefined, true]);
});

test('a shaken node comes back to its place, and a blinking one to sight', () => {
  root.y = 7;
  NodeUtil.shake(root, 1, 20, 5, 2).start();
  clock.advance(0.05);
  expect(root.y).toBeCloseTo(27);
  clock.advance(0.1);
  expect(root.y).toBeCloseTo(-13);
  clock.advance(1);
  expect(root.y).toBeCloseTo(7);

  const blink = NodeUtil.blink(root, 0.5);
  blink.start();
  clock.advance(0.5);
  expect(root.opacity).toBeCloseTo(0);
  clock.advance(0.5);
  expect(root.opacity).toBeCloseTo(255);
  blink.stop();
});

test('a node blinks between two colours; only its first moment has no opacity of its own', () => {
  const node = new Node();
  Object.assign(node.addComponent(ColorBlinkComponent), {
    color_1: new Color(200, 0, 0, 100),
    color_2: new Color(0, 200, 0, 50),
    interval: 2,
  });
  root.addChild(node);
  const looks = [0, 2, 2, 2].map(seconds => {
    clock.advance(seconds);
    return [node.color.toHex(), Math.round(node.opacity)];
  });
  expect(looks).toEqual([
    ['#c80000', 255],
    ['#00c800', 50],
    ['#c80000', 100],
    ['#00c800', 50],
  ]);
});
