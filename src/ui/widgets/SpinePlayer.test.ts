import { beforeEach, expect, test, vi } from 'vitest';
import { Logger } from '../../core/log/Logger';
import { ResMgr } from '../../core/res/ResMgr';
import { engine } from '../../engine/Engine';
import { clock, files } from '../../engine/headless/drivers';
import { instantiate } from '../../engine/instantiate';
import { Node } from '../../engine/Node';
import { SpinePlayer, SpineQualityType, SpineReadyEvent } from './SpinePlayer';

const animation = { bones: { root: { translate: [{ x: 0 }, { time: 1, x: 10 }] } } };
const fox = {
  skeleton: { spine: '4.3.0' },
  bones: [{ name: 'root' }],
  animations: { daiji: animation, gongji: animation },
};
const PICTURE = { width: 8, height: 8 };
const bundled = { 'fox.json': fox, 'fox.atlas': '\nfox.png\nsize: 8, 8\n', 'fox.png': PICTURE };
/** Two pictures, and the same in a smaller size. */
const model = {
  'model/7/7.json': fox,
  'model/7/7.atlas': '\n7.png\nsize: 8, 8\n\n7_2.png\nsize: 8, 8\n',
  'model/7/7.png': PICTURE,
  'model/7/7_2.png': PICTURE,
  'model/7/0.24/7.atlas': '\n7.png\nsize: 4, 4\n',
  'model/7/0.24/7.png': { width: 4, height: 4 },
};

let player: SpinePlayer;
beforeEach(() => {
  player = makePlayer();
});

function makePlayer(source = ''): SpinePlayer {
  const made = new Node('fox').addComponent(SpinePlayer);
  made.source = source;
  engine.root.addChild(made.node);
  return made;
}

const playing = () => player.current() && [player.current()!.name, player.current()!.loop];

test('what is asked for last begins when the skeleton comes', () => {
  files.add(bundled);
  const log: string[] = [];
  player.setReadyCallback(() => log.push('ready'));
  player.node.on(SpineReadyEvent, () => log.push('event'));
  player.source = 'res/spine/fox';
  player.play('daiji', true);
  engine.step();
  player.play('gongji');
  expect([player.isReady, playing()]).toEqual([false, undefined]);
  clock.advance(0.1);
  expect([playing(), log]).toEqual([
    ['gongji', false],
    ['ready', 'event'],
  ]);
});

test('an animation goes on when it is asked for again, unless it is forced', () => {
  files.add(bundled);
  player.source = 'res/spine/fox';
  player.play('daiji', true);
  clock.advance(0.5);
  const entry = player.current();
  player.play('daiji', true);
  player.play('');
  expect(player.current()).toBe(entry);
  player.play('unknown');
  expect([player.current(), player.action]).toEqual([entry, 'unknown']);
  player.play('gongji', false, false, 0.2);
  player.play('daiji', true);
  const again = player.current();
  expect(again).not.toBe(entry);
  player.play('daiji', true, true);
  expect(player.current()).not.toBe(again);
});

test('a prefab says where to begin, unless somebody was faster', () => {
  files.add(bundled);
  const begin = (asked?: string) => {
    player = new Node('fox').addComponent(SpinePlayer);
    Object.assign(player, { defaultAction: 'daiji', source: 'res/spine/fox' });
    if (asked) player.play(asked);
    engine.root.addChild(player.node);
    clock.advance(0.1);
    return playing();
  };
  expect([begin(), begin('gongji')]).toEqual([
    ['daiji', true],
    ['gongji', false],
  ]);
  const { data } = player;
  player = instantiate(player.node).getComponent(SpinePlayer)!;
  engine.root.addChild(player.node);
  expect([player.data, data!.refCount, playing()]).toEqual([data, 4, ['daiji', true]]);
});

test('a model is put together from its files once, and freed with them', () => {
  files.add(model);
  const other = makePlayer('model/7/7');
  player.source = 'model/7/7';
  clock.advance(0.2);
  const data = player.data!;
  expect([other.data, data.textures.length, data.refCount, files.requests.length]).toEqual([data, 2, 3, 4]);

  player.spineQuality = SpineQualityType.LOW;
  clock.advance(0.2);
  expect(player.data!.textures.map(texture => texture.width)).toEqual([4]);

  other.node.destroy();
  player.clear();
  expect(player.isReady).toBe(false);
  clock.advance(0.1);
  ResMgr.resInstance.forceGC();
  expect([data, ...data.textures].map(asset => asset.isFreed)).toEqual([true, true, true]);
});

test('a skeleton that is not wanted any more does not appear', () => {
  files.add({ ...bundled, ...model });
  const release = files.hold('model/7/7_2.png');
  player.source = 'model/7/7';
  clock.advance(0.1);
  player.source = 'res/spine/fox';
  clock.advance(0.1);
  release();
  clock.advance(0.1);
  expect(player.data!.name).toBe('fox');
});

test('of a skeleton that nobody waits for any more nothing else is loaded', () => {
  files.add(model);
  const release = files.hold('model/7/7.atlas');
  const other = makePlayer('model/7/7');
  player.source = 'model/7/7';
  clock.advance(0.1);
  player.clear();
  other.source = '';
  release();
  clock.advance(0.1);
  expect(files.requests.filter(url => url.endsWith('.png'))).toEqual([]);
  player.source = 'model/7/7';
  clock.advance(0.1);
  expect(player.isReady).toBe(true);
});

test('without one of its files a model stays away, and the log names the file', () => {
  const error = vi.spyOn(Logger, 'error').mockImplementation(() => {});
  files.add(model);
  files.fail('model/7/7_2.png');
  player.source = 'model/7/7';
  clock.advance(0.1);
  expect([player.isReady, error.mock.calls]).toEqual([false, [[expect.anything(), expect.stringMatching(/7_2\.png/)]]]);
  files.add(model);
  player.source = 'res/spine/fox';
  player.source = 'model/7/7';
  clock.advance(0.1);
  expect(player.isReady).toBe(true);
});

test('skeletons of a bundle have one quality', () => {
  files.add(bundled);
  Object.assign(player, { source: 'res/spine/fox', spineQuality: SpineQualityType.HIGH });
  clock.advance(0.1);
  expect([player.isReady, files.requests]).toEqual([false, []]);
});

test.each<[name: string, source: string, animation: string, ends: number]>([
  ['its animation is over', 'res/spine/fox', 'gongji', 1.1],
  ['5 s, if it can not be loaded', 'res/spine/none', 'gongji', 5],
  ['5 s, if it lacks the animation', 'res/spine/fox', 'unknown', 5],
])('whoever waits for a skeleton is told after %s, and only once', (_, source, animation, ends) => {
  vi.spyOn(Logger, 'error').mockImplementation(() => {});
  files.add(bundled);
  const onEnd = vi.fn();
  player.source = source;
  player.playOnce(animation, onEnd);
  clock.advance(ends - 0.2);
  expect(onEnd).not.toHaveBeenCalled();
  clock.advance(0.3);
  expect(onEnd).toHaveBeenCalledOnce();
  player.playOnce(animation, () => {});
  clock.advance(10);
  expect(onEnd).toHaveBeenCalledOnce();
});
