/*
 * Plays three sounds on the headless clock and counts their end callbacks: one is paused and
 * resumed, one loops, one is stopped early.
 */
import { expect, test } from 'vitest';
import { AudioClip } from './assets/AudioClip';
import { audio } from './audio';
import { clock, sounds } from './headless/drivers';

const clip = (name: string, duration: number) =>
  Object.assign(new AudioClip({ duration, frames: 0, channels: 1 }), { name });

test('a sound ends once, after the time that it really played', () => {
  let ends = 0;
  const onEnd = () => ends++;
  const voice = audio.play(clip('voice', 2), { onEnd });
  const music = audio.play(clip('music', 1), { loop: true, onEnd });
  const effect = audio.play(clip('effect', 1), { onEnd });
  expect([voice.volume, sounds.playing]).toEqual([1, ['voice', 'music', 'effect']]);
  effect.stop();
  clock.advance(1.5);
  voice.pause();
  clock.advance(3);
  expect([ends, sounds.playing]).toEqual([0, ['music']]);
  voice.resume();
  // The voice played 1.5 of its 2 seconds before the pause, so 0.5 are left: 0.4 is too short, and
  // 0.2 more ends it.
  clock.advance(0.4);
  expect(ends).toBe(0);
  clock.advance(0.2);
  expect([ends, voice.playing, music.playing]).toEqual([1, false, true]);
  voice.resume();
  effect.resume();
  expect(sounds.playing).toEqual(['music']);
});
