import { beforeEach, expect, test } from 'vitest';
import { parseSkeleton, SkeletonData } from '../assets/SkeletonData';
import { Texture } from '../assets/Texture';
import { engine } from '../Engine';
import { clock } from '../headless/drivers';
import { instantiate } from '../instantiate';
import { Node } from '../Node';
import { setErrorReporter } from '../report';
import { Skeleton } from './Skeleton';

const json = {
  skeleton: { spine: '4.3.0' },
  bones: [
    { name: 'root' },
    { name: 'body', parent: 'root', y: 60 },
    { name: 'top', parent: 'body', y: 100, scaleY: 2 },
  ],
  slots: [
    { name: 'body', bone: 'body', attachment: 'red' },
    { name: 'hat', bone: 'top', attachment: 'red' },
  ],
  skins: [
    {
      name: 'default',
      attachments: {
        body: { red: { width: 8, height: 8 }, blue: { width: 8, height: 8 } },
        hat: { red: { width: 8, height: 8 } },
      },
    },
    { name: 'winter', attachments: { hat: { red: { path: 'blue', width: 8, height: 8 } } } },
  ],
  events: { hit: { string: 'left' }, step: {} },
  animations: {
    daiji: { bones: { body: { translate: [{ x: 0 }, { time: 1, x: 10 }] } } },
    gongji: {
      bones: { body: { translate: [{ x: 20 }, { time: 0.5, x: 40 }] } },
      slots: { body: { attachment: [{ name: 'red' }] } },
      events: [
        { time: 0.2, name: 'hit' },
        { time: 0.5, name: 'step' },
      ],
    },
  },
};
const atlas = 'page.png\nsize: 16, 16\nred\nbounds: 0, 0, 8, 8\nblue\nbounds: 8, 0, 8, 8\n';
const parse = (files = {}) => parseSkeleton({ name: 'puppet', json, atlas, textures: [new Texture()], ...files });

let log: string[];
let skeleton: Skeleton;
beforeEach(() => {
  log = [];
  const node = new Node('unit');
  skeleton = node.addComponent(Skeleton);
  skeleton.data = parse();
  skeleton.setCompletionListener(entry => log.push(`${entry.name} done`));
  skeleton.setKeyEventListener((name, text) => log.push(`${name} ${text}`));
  engine.root.addChild(node);
});

/** The runtime's sines are not exact. */
const bodyX = () => Math.round(skeleton.bone('body')!.worldX * 1000) / 1000;
const shown = (slot: number) => skeleton.skeleton!.slots[slot]!.appliedPose.getAttachment();

test('keys and ends come once a pass and in order, and a listener may start the next animation', () => {
  skeleton.setAnimation(0, 'gongji', true);
  clock.advance(1.1);
  expect(log).toEqual(['hit left', 'step ', 'gongji done', 'hit left', 'step ', 'gongji done']);

  log = [];
  skeleton.setCompletionListener(entry => {
    log.push(`${entry.name} done`);
    skeleton.setCompletionListener(undefined);
    skeleton.setAnimation(0, 'daiji', true);
  });
  skeleton.setAnimation(0, 'gongji');
  clock.advance(3);
  expect(log).toEqual(['hit left', 'step ', 'gongji done']);
  expect(skeleton.current()).toMatchObject({ name: 'daiji', loop: true, duration: 1 });
});

test('a long frame leaves out no pass and no key', () => {
  skeleton.setAnimation(0, 'gongji', true);
  engine.step(1.15);
  expect(log).toEqual(['hit left', 'step ', 'gongji done', 'hit left', 'step ', 'gongji done']);
  expect(skeleton.current()!.time).toBeCloseTo(1.15);
});

test('an animation that blends out no longer ends, and its pose fades', () => {
  skeleton.setAnimation(0, 'daiji', true);
  clock.advance(0.9);
  skeleton.setMix('daiji', 'gongji', 0.2);
  skeleton.setAnimation(0, 'gongji');
  clock.advance(0.1);
  expect(bodyX()).toBeGreaterThan(11);
  expect(bodyX()).toBeLessThan(20);
  clock.advance(0.3);
  expect(log).toEqual(['hit left']);
  expect(bodyX()).toBeCloseTo(36);
});

test('a listener that fails is reported and hears of the next end', () => {
  let ends = 0;
  skeleton.setCompletionListener(() => {
    ends++;
    throw new Error('listener');
  });
  const errors: string[] = [];
  setErrorReporter((_, where) => errors.push(where));
  skeleton.setAnimation(0, 'daiji', true);
  clock.advance(2.1);
  expect([ends, errors]).toEqual([2, Array(2).fill('Canvas/unit skeleton listener')]);
});

test('a name that the skeleton lacks changes nothing', () => {
  skeleton.animation = 'daiji';
  expect([skeleton.hasAnimation('fly'), skeleton.setAnimation(0, 'fly', true)]).toEqual([false, undefined]);
  expect(skeleton.current()?.name).toBe('daiji');
});

test('time stands still at speed 0, though a new animation shows its first picture; it runs backwards below', () => {
  skeleton.timeScale = 0;
  const entry = skeleton.setAnimation(0, 'gongji')!;
  clock.advance(1);
  expect([entry.time, bodyX()]).toEqual([0, 20]);

  entry.time = entry.duration;
  skeleton.timeScale = -1;
  clock.advance(0.25);
  expect(bodyX()).toBeCloseTo(30);
  clock.advance(0.5);
  expect(entry.time).toBeCloseTo(-0.25);
  expect(bodyX()).toBe(20);
  expect(log).toEqual([]);
});

test('what was asked for before the node is in the tree, or copied with it, plays there', () => {
  const data = parse();
  const template = new Node('template');
  const one = template.addComponent(Skeleton);
  one.defaultAnimation = 'daiji';
  one.data = data;
  expect(one.bone('top')).toMatchObject({ x: 0, y: 100, scaleY: 2 });
  const copy = instantiate(template);
  engine.root.addChild(copy);
  clock.advance(0.5);
  const other = copy.getComponent(Skeleton)!;
  expect([other.data, other.bone('body')!.worldX]).toEqual([data, expect.closeTo(5)]);
  expect(one.current()?.time).toBe(0);
  other.data = undefined;
  clock.advance(0.1);
  expect([other.skeleton, other.hasAnimation('daiji'), other.bone('body')]).toEqual([undefined, false, undefined]);
});

test('a bone that is switched off hides all below it and the node that follows it', () => {
  const follower = skeleton.boneNode('top')!;
  skeleton.animation = 'daiji';
  clock.advance(0.5);
  expect([follower.x, follower.y, follower.active]).toEqual([expect.closeTo(5), expect.closeTo(160), true]);
  skeleton.bone('body')!.active = false;
  skeleton.skin = 'winter';
  clock.advance(0.1);
  expect(skeleton.skeleton!.bones.map(bone => bone.active)).toEqual([true, false, false]);
  expect(follower.active).toBe(false);
  skeleton.bone('body')!.active = true;
  clock.advance(0.1);
  expect([skeleton.bone('top')!.active, follower.active]).toEqual([true, true]);
});

test('skins and attachments change for one skeleton only', () => {
  const other = new Node().addComponent(Skeleton);
  other.data = skeleton.data;
  const red = shown(0);
  skeleton.animation = 'gongji';
  skeleton.replaceAttachment('body', 'red', 'blue');
  skeleton.setAttachmentAlpha(1, 'red', 0);
  clock.advance(0.1);
  expect([shown(0)?.name, shown(1)]).toEqual(['blue', expect.objectContaining({ color: { r: 1, g: 1, b: 1, a: 0 } })]);
  expect(other.skeleton!.slots.map(slot => slot.appliedPose.getAttachment())).toEqual([
    red,
    expect.objectContaining({ color: { r: 1, g: 1, b: 1, a: 1 } }),
  ]);
  skeleton.skin = 'winter';
  clock.advance(0.1);
  expect([shown(0), shown(1)]).toEqual([red, skeleton.data!.runtime.findSkin('winter')!.getAttachment(1, 'red')]);
});

test('data that does not fit together names what is wrong', () => {
  expect(() => parse({ textures: [] })).toThrow('Skeleton puppet: no texture for the atlas page page.png');
  expect(() => parse({ json: '{' })).toThrow('Skeleton puppet: ');
  expect(() => parse({ atlas: atlas.replace('blue', 'green') })).toThrow('blue');
  expect(() => parse({ json: undefined })).toThrow('neither text nor bytes');
});

test('without pictures the animations still play; without any data every animation lasts a second', () => {
  skeleton.data = parse({ atlas: undefined, textures: undefined });
  skeleton.setAnimation(0, 'gongji');
  clock.advance(0.6);
  skeleton.data = SkeletonData.placeholder('missing');
  skeleton.setAnimation(0, 'jineng');
  clock.advance(0.9);
  log.push('0.9 s');
  clock.advance(0.2);
  expect(log).toEqual(['hit left', 'step ', 'gongji done', '0.9 s', 'jineng done']);
  expect(skeleton.rootBone).toBeUndefined();
});
