import type { Part } from '../characters/brush';
import type { Picture } from './svg';

const gap = 2;

/** One picture that holds many parts: a skeleton's atlas page, a font's characters. */
export interface PartPage {
  at: Map<Part, [x: number, y: number]>;
  width: number;
  height: number;
}

const powerOfTwo = (length: number) => 2 ** Math.ceil(Math.log2(length));

/** Places the parts in rows, tallest first. */
function packInto(parts: Part[], width: number): PartPage {
  const at: PartPage['at'] = new Map();
  let [x, y, row] = [gap, gap, 0];
  for (const part of parts) {
    const [, , wide, high] = part.box;
    if (x + wide + gap > width) [x, y, row] = [gap, y + row + gap, 0];
    at.set(part, [x, y]);
    x += wide + gap;
    row = Math.max(row, high);
  }
  return { at, width, height: powerOfTwo(y + row + gap) };
}

/** The smallest page; its sides are powers of two, so that it may have mipmaps. */
export function packParts(parts: Iterable<Part>): PartPage {
  const sorted = [...new Set(parts)].sort((a, b) => b.box[3] - a.box[3]);
  const least = powerOfTwo(Math.max(...sorted.map(part => part.box[2])) + 2 * gap);
  const pages = [1, 2, 4, 8].map(times => packInto(sorted, least * times)).filter(page => page.width <= 1024);
  return pages.reduce((best, page) => (page.width * page.height < best.width * best.height ? page : best));
}

/** `paints` are the gradients that the parts refer to. */
export function drawPage({ at, width, height }: PartPage, paints: string): Picture {
  const parts = [...at].map(
    ([{ box, art }, [x, y]]) =>
      `<svg x="${x}" y="${y}" width="${box[2]}" height="${box[3]}" viewBox="${box.join(' ')}">${art}</svg>`,
  );
  return { width, height, body: `<defs>${paints}</defs>${parts.join('')}` };
}
