/*
 * Checks the sounds as finished WAV bytes: `listen` verifies the header and measures the samples,
 * and the tests hold length and loudness against limits.
 */
import { expect, test } from 'vitest';
import { answerAsset } from '../answerAsset';
import { effects } from './effects';

/** Length, loudest sample and mean loudness of a 16-bit mono WAV. */
function listen(wav: Buffer) {
  expect(wav.toString('latin1', 0, 4) + wav.toString('latin1', 8, 16)).toBe('RIFFWAVEfmt ');
  expect(wav.readUInt32LE(40)).toBe(wav.length - 44);
  // The slice copies the samples into a buffer of their own, since an `Int16Array` can't begin at
  // an odd offset of a shared one.
  const samples = new Int16Array(wav.buffer.slice(wav.byteOffset + 44, wav.byteOffset + wav.length));
  const peak = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  const mean = Math.sqrt(samples.reduce((sum, sample) => sum + sample * sample, 0) / samples.length);
  return { seconds: samples.length / wav.readUInt32LE(24), peak: peak / 32767, mean: mean / 32767 };
}

test('every effect is short and can be heard', () => {
  for (const [name, make] of Object.entries(effects)) {
    const { seconds, peak, mean } = listen(make(0).toWav());
    expect(peak, name).toBeCloseTo(0.8, 2);
    expect(mean, name).toBeGreaterThan(0.02);
    expect(seconds, name).toBeLessThan(3);
  }
});

test('music is a loop of 8 to 16 seconds without a click at its seam', () => {
  for (const name of ['main', 'battle', 'dungeon', 'shop']) {
    const wav = answerAsset(`resources/music/${name}.mp3`)!.body;
    const { seconds, mean } = listen(wav);
    // `battle` lasts exactly 8 seconds, 16 beats of 0.5, so the lower limit has to be inclusive.
    expect(seconds >= 8 && seconds <= 16, name).toBe(true);
    expect(mean, name).toBeGreaterThan(0.03);
    expect(Math.abs(wav.readInt16LE(44) - wav.readInt16LE(wav.length - 2)), name).toBeLessThan(2500);
  }
});
