import { beforeEach, expect, test } from 'vitest';
import { PoolMgr } from '../../core/pool/PoolMgr';
import { ResMgr } from '../../core/res/ResMgr';
import { assetCache } from '../../engine/assets/assetCache';
import { clock, files, sounds } from '../../engine/headless/drivers';
import { AudioClipPlayer } from './AudioClipPlayer';
import { AudioMgr } from './AudioMgr';
import { ClipStateType } from './ClipStateType';

const audio = () => AudioMgr.Ins;

/** What is heard a little later. */
function heard(): string[] {
  clock.advance(0.1);
  return sounds.playing;
}

beforeEach(() => {
  files.add({
    'bgm/main.mp3': { duration: 60 },
    'bgm/boss.mp3': { duration: 60 },
    'sound/press.mp3': { duration: 0.5 },
    'sound/hello.mp3': { duration: 2 },
    'sound/bye.mp3': { duration: 2 },
  });
  audio().init('res/bgm/', 'res/sound/', { bgmVolume: 0.7, soundVolume: 9 });
});

test('music goes on until there is other music, and waits while it is switched off', () => {
  audio().musicEnabled = false;
  audio().playBgm('main');
  expect([heard(), files.requests]).toEqual([[], []]);
  audio().musicEnabled = true;
  expect(heard()).toEqual(['main']);
  audio().playBgm('main');
  expect(heard()).toEqual(['main']);
  audio().pauseBgm();
  expect(heard()).toEqual([]);
  audio().resumeBgm();
  clock.advance(100);
  expect(heard()).toEqual(['main']);
  audio().playBgm('boss');
  audio().pauseBgm();
  expect(heard()).toEqual([]);
  audio().resumeBgm();
  expect(heard()).toEqual(['boss']);
});

test('a new voice ends the last one, effects sound together, and the switch ends them all', () => {
  audio().playVoice('hello');
  audio().playSound('press');
  audio().playSound('press');
  expect(heard()).toEqual(['hello', 'press', 'press']);
  audio().playVoice('bye');
  expect(heard()).toEqual(['press', 'press', 'bye']);
  audio().playVoice('hello', false);
  clock.advance(0.5);
  expect(heard()).toEqual(['bye', 'hello']);
  audio().soundEnabled = false;
  audio().playSound('press');
  audio().playVoice('bye');
  expect(heard()).toEqual([]);
});

test('clips are held while they sound; a missing one is forgotten', () => {
  audio().playSound('press');
  audio().playSound('gone');
  clock.advance(0.1);
  const clip = assetCache.get('/assets/res/sound/press.mp3')!;
  expect(clip.refCount).toBe(2);
  clock.advance(1);
  ResMgr.resInstance.forceGC();
  expect(clip.isFreed).toBe(true);
});

test('a player begins when its clip is there, and plays only the last one', () => {
  const player = PoolMgr.Ins.impl(AudioClipPlayer);
  const log: string[] = [];
  player.on(ClipStateType.Loaded, () => log.push(`loaded, ${sounds.playing}`), log);
  player.on(ClipStateType.Ended, () => log.push('ended'), log);
  player.preload('res/bgm/main');
  player.play(0.5);
  player.preload('res/sound/press');
  clock.advance(1);
  expect(log).toEqual(['loaded, press', 'ended']);
  player.play();
  expect(sounds.playing).toEqual(['press']);
  PoolMgr.Ins.recover(player);
  clock.advance(1);
  expect([log.length, sounds.playing]).toEqual([2, []]);
});
