/*
 * Checks the skeletons through the door the game uses: assets are requested by path and read with
 * the Spine runtime. The first test covers many paths at once, with their animation names, finite
 * poses and a sound atlas page. The others look closer at the height and strike of heroes, at
 * loops without a jump and at sizes that share one picture.
 */
import {
  AnimationState,
  AnimationStateData,
  AtlasAttachmentLoader,
  Physics,
  Skeleton,
  SkeletonJson,
  TextureAtlas,
} from '@esotericsoftware/spine-core';
import { expect, test } from 'vitest';
import { answerAsset } from '../answerAsset';

/** The skeleton at `path` as the game's own runtime reads it. */
function load(path: string) {
  // The atlas has to be read first, because the skeleton's attachments look for their regions in
  // it by name. A missing region already fails the reading.
  const atlasText = answerAsset(`${path}.atlas`)!.body.toString();
  const atlas = new TextureAtlas(atlasText);
  const data = new SkeletonJson(new AtlasAttachmentLoader(atlas)).readSkeletonData(
    answerAsset(`${path}.json`)!.body.toString(),
  );
  return { atlasText, atlas, data };
}

type Data = ReturnType<typeof load>['data'];

/** Where every bone is after `seconds` of an animation. */
function pose(data: Data, animation: string, seconds: number): number[] {
  // A fresh skeleton and state for each call, so no pose depends on the one before. The world
  // transform must be computed after the animation is applied, or the bones would still show their
  // old places. Six numbers per bone come back, in the order of the bones; the loop test relies on
  // that.
  const skeleton = new Skeleton(data);
  const state = new AnimationState(new AnimationStateData(data));
  state.setAnimation(0, animation, false);
  state.update(seconds);
  state.apply(skeleton);
  skeleton.updateWorldTransform(Physics.update);
  return skeleton.bones.flatMap(({ appliedPose: bone }) => [bone.worldX, bone.worldY, bone.a, bone.b, bone.c, bone.d]);
}

const figures =
  'daiji daiji2 idle gongji jineng shouji hit die siwang beiji paobu run walk shengli chuchang chuxian xiaoshi tiaowu jingzhi a';
/**
 * Effects are asked for the same names whatever their kind, since the kind is chosen from the path
 * and the test does not fix it.
 */
const effects = 'ui_dl animation idle idle1 idle2 idle7_1 idle7_2 idle8 loop start end daiji kaiqi';

test.each([
  ['hero/model/hero_1001', figures],
  ['res/spine/loading/loading', 'a'],
  ['model/1002/1002', figures],
  ['model/monster_2001/monster_2001', figures],
  ['model/monster_2002/monster_2002', figures],
  ['effect/tx_1/tx_1', effects],
  ['effect/tx_2/tx_2', effects],
  ['effect/tx_3/tx_3', effects],
  ['resources/spine/btn_light/btn_light', effects],
  ['resources/spine/win/win', effects],
  ['res/spine/summon_circle/summon_circle', effects],
  ['battle/spine/arrow_gold/arrow_gold', 'loop animation'],
  ['battle/spine/flames_red/flames_red', 'animation'],
  ['battle/spine/dome_blue/dome_blue', 'loop animation'],
  ['res/spine/tier_emblem/tier_emblem', 'idle1 idle2 idle3 idle4 idle5 idle6 idle7 idle8'],
  ['resources/spine/gate/gate', 'idle1_1 idle1_2 idle3_1 idle5_2'],
  ['resources/spine/baoxiang/baoxiang', 'daiji idle idle1 idle2 animation kaiqi dakai end'],
])('%s is a skeleton with its usual animations', (path, animations) => {
  const { atlas, atlasText, data } = load(path);
  // Comparing the missing names with an empty list makes a failure say which ones are absent.
  expect(animations.split(' ').filter(name => !data.findAnimation(name))).toEqual([]);
  // Goes through every animation in the file, not only the expected ones. A number that is not
  // finite, such as from a division by zero, would spoil the whole figure.
  for (const { name, duration } of data.animations) {
    for (const share of [0, 0.3, 0.7, 1])
      expect(pose(data, name, duration * share).every(Number.isFinite), `${name} ${share}`).toBe(true);
  }
  // An empty line announces each page; its name is the file's own.
  expect(atlasText.startsWith(`\n${path.slice(path.lastIndexOf('/') + 1)}.png\n`)).toBe(true);
  // The answer under `.png` is read as text here, and its first width and height are taken as
  // whole numbers. If they are not found, the destructuring throws and the test fails.
  const [, width, height] = /width="(\d+)" height="(\d+)"/.exec(answerAsset(`${path}.png`)!.body.toString())!;
  // The runtime works out texture coordinates from the size in the atlas, so a size that differs
  // from the picture would shift each region.
  expect([atlas.pages[0]!.width, atlas.pages[0]!.height]).toEqual([Number(width), Number(height)]);
  // Each pair is compared once, as the inner loop starts behind the current region.
  for (const [i, one] of atlas.regions.entries()) {
    expect(one.x + one.width <= Number(width) && one.y + one.height <= Number(height), one.name).toBe(true);
    for (const other of atlas.regions.slice(i + 1)) {
      // Slots that use one part, like the two legs, lie on the same spot by intention. Any other
      // pair must be apart on at least one side; touching edges are allowed.
      const shared = one.x === other.x && one.y === other.y;
      const apart =
        one.x + one.width <= other.x ||
        other.x + other.width <= one.x ||
        one.y + one.height <= other.y ||
        other.y + other.height <= one.y;
      expect(shared || apart, `${one.name} and ${other.name} overlap`).toBe(true);
    }
  }
});

test('heroes stand on the origin, 200 units high, and strike at a key event', () => {
  const { data } = load('model/1001/1001');
  const skeleton = new Skeleton(data);
  skeleton.updateWorldTransform(Physics.update);
  // 435 units times 0.46 make 200.1, and a precision of 0 digits accepts a difference below 0.5.
  expect(skeleton.findBone('top')!.appliedPose.worldY).toBeCloseTo(200, 0);
  const state = new AnimationState(new AnimationStateData(data));
  const heard: string[] = [];
  state.addListener({ event: (_entry, event) => heard.push(`${event.data.name} ${event.time}`) });
  state.setAnimation(0, 'gongji', false);
  // About 60 frames of a sixtieth second run past the strike at 0.3 and the end of the motion at
  // 0.75. Small steps, as in a game, show that the event is heard exactly once.
  for (let t = 0; t < 1; t += 1 / 60) {
    state.update(1 / 60);
    state.apply(skeleton);
  }
  // The runtime keeps the time in single precision, so the pattern accepts further digits after
  // 0.3.
  expect(heard).toEqual([expect.stringMatching(/^hit 0\.3/)]);
});

test('looping animations end where they begin', () => {
  const loops: [string, string][] = [
    ...['daiji', 'paobu', 'walk', 'shengli', 'tiaowu'].map((name): [string, string] => ['model/1001/1001', name]),
    ['resources/spine/baoxiang/baoxiang', 'daiji'],
    ['resources/spine/win/win', 'idle2'],
  ];
  for (const [path, name] of loops) {
    const { data } = load(path);
    // If a skeleton has no such bone the index is -1, which matches nothing below, and all bones
    // are compared.
    const turning = data.bones.findIndex(bone => bone.name === 'rays'); // turns on by one beam, which looks the same
    // Dividing the index by 6 gives the bone a number belongs to: 13 is the second number of bone
    // 2. The turning bone is dropped from both poses alike, so the rest still line up.
    const [begin, end] = [0, data.findAnimation(name)!.duration].map(time =>
      pose(data, name, time).filter((_, i) => Math.floor(i / 6) !== turning),
    );
    // The largest difference of any single number counts, so one jumping bone is enough to fail.
    const jump = Math.max(...begin!.map((value, i) => Math.abs(value - end![i]!)));
    expect(jump, `${path} ${name}`).toBeLessThan(0.01);
  }
});

// The folder with the size must not affect which figure is drawn, so both pictures have to equal
// the one requested without it.
test('all sizes of a skeleton show the same figure', () => {
  for (const size of ['0.24', '1']) {
    expect(answerAsset(`model/1001/${size}/1001.png`)!.body).toEqual(answerAsset('model/1001/1001.png')!.body);
  }
});
