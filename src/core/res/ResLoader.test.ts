import { expect, test, vi } from 'vitest';
import { Texture } from '../../engine/assets/Texture';
import { clock, files } from '../../engine/headless/drivers';
import { setErrorReporter } from '../../engine/report';
import { TimerMgr } from '../time/TimerMgr';
import { ResLoader, ResType } from './ResLoader';

const loader = () => ResLoader.Ins;
const asked = () => files.requests.map(url => url.replace(/^.*resources\//, ''));

/** Asks for the paths, and notes when they are there. */
function ask(log: unknown[], name: string, paths: string[], type?: ResType): number {
  return loader().loadResList(paths, args => log.push(args), type, name);
}

test('requests share their loads, and the latest one is told first', () => {
  const log: unknown[] = [];
  files.add({ 'a.png': { width: 4, height: 4 }, 'b.bin': new Uint8Array([7]) });
  expect([ask(log, 'first', ['a']), ask(log, 'second', ['a', 'b.bin']), ask(log, 'third', ['a'])]).toEqual([1, 2, 3]);
  clock.runTimers();
  expect(log).toEqual([['third'], ['first'], ['second']]);
  expect(asked()).toEqual(['a.png', 'b.bin']);
  expect(loader().getBytes('b.bin')).toEqual(new Uint8Array([7]));
  expect(loader().getSpriteFrame('a')!.texture).toBe(loader().getRes('a'));
  expect(ask(log, 'late', ['a'])).toBe(0);
  expect(log).toHaveLength(3);
  TimerMgr.Ins.tick(0.1);
  expect(log.at(-1)).toEqual(['late']);
});

test('windows go before the rest, and what nobody wants any more is not loaded', () => {
  const log: unknown[] = [];
  files.add({ 'a.png': {}, 'b.png': {}, 'c.png': {}, 'd.png': {} });
  loader().init(1);
  ask(log, 'a', ['a']);
  const cancelled = ask(log, 'bc', ['b', 'c']);
  ask(log, 'c', ['c']);
  ask(log, 'd', ['d'], ResType.Window);
  loader().cancelLoad(cancelled);
  clock.runTimers();
  expect(asked()).toEqual(['a.png', 'd.png', 'c.png']);
  expect(log).toEqual([['a'], ['d'], ['c']]);
});

test('a missing file and a callback that throws hold nobody up', () => {
  setErrorReporter(vi.fn());
  const log: unknown[] = [];
  files.add({ 'a.png': {} });
  ask(log, 'both', ['gone', 'a']);
  loader().loadRes('gone', () => {
    throw new Error('mine');
  });
  clock.runTimers();
  expect(log).toEqual([['both']]);
  expect([loader().hasAll(['gone', 'a']), loader().getRes('gone')]).toEqual([true, undefined]);
  const texture = loader().getRes('a') as Texture;
  expect(texture).toBeInstanceOf(Texture);
  loader().unload('a');
  expect([loader().hasRes('a'), texture.isFreed]).toEqual([false, true]);
});
