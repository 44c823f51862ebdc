import { forgetBundles } from '../assets/Bundle';
import { forgetLoads } from '../assets/loads';
import { type Drivers, useDrivers } from '../drivers';
import { SilentAudio } from './audio';
import { MemoryFiles } from './files';
import { ManualClock } from './ManualClock';

export const clock = new ManualClock();
export const files = new MemoryFiles();
export const sounds = new SilentAudio();

/** A full-width character is as wide as the font is high, the others half of it. */
export function measureWidth(text: string, fontSize: number): number {
  let units = 0;
  for (const character of text) units += character.codePointAt(0)! > 0x2e7f ? 2 : 1;
  return (units * fontSize) / 2;
}

function memoryStorage(): Drivers['storage'] {
  const texts = new Map<string, string>();
  return {
    get: key => texts.get(key),
    set: (key, value) => void texts.set(key, value),
    remove: key => void texts.delete(key),
    clear: () => texts.clear(),
    isLasting: () => true,
  };
}

/** Everything that tests run on: no browser, no pixels, no time of its own. */
export function useHeadlessDrivers(): void {
  forgetLoads();
  forgetBundles();
  files.reset();
  sounds.reset();
  useDrivers({
    clock,
    files,
    audio: sounds,
    storage: memoryStorage(),
    text: { width: (text, style) => measureWidth(text, style.fontSize) },
    display: { draw() {}, freeTexture() {}, setFrameRate() {}, showStats() {} },
  });
}
