import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

const file = '@fontsource/noto-sans-sc/files/noto-sans-sc-latin-500-normal.woff2';
let font: Buffer | undefined;

/** Stands for every font file: letters and digits of the game's own font. The page has the Chinese ones already. */
export function latinFont(): Buffer {
  font ??= readFileSync(createRequire(import.meta.url).resolve(file));
  return font;
}
