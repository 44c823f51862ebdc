import { gold, ink, paper } from './palette';
import { inner, type Picture, path, rect, vertical } from './svg';

/** An old book, open at a page: sewn with thread at its left edge, in a blue cover that shows around the paper. */
export function boundBook(): Picture {
  const [width, height] = [200, 320];
  const thread = `stroke="${paper.light}" stroke-width="3.5" stroke-linecap="round"`;
  const stitches = [34, 96, height - 96, height - 34].map(y => `M8 ${y}H44`).join('');
  return {
    width,
    height,
    borders: [64, 120, 32, 120],
    body: [
      `<defs>${vertical('cover', '#3f5f95', '#2b4474@0.3', '#1d2f55')}${vertical('page', paper.light, paper.mid)}<linearGradient id="fold"><stop stop-color="#6b4520" stop-opacity=".55"/><stop offset="1" stop-color="#6b4520" stop-opacity="0"/></linearGradient></defs>`,
      inner(width, height, 1, 10, `fill="url(#cover)" stroke="${ink.line}" stroke-width="2"`),
      inner(width, height, 4, 8, `fill="none" stroke="${gold.mid}" stroke-opacity=".7" stroke-width="1.500"`),
      // the leaves below the open one
      ...[0, 3, 6].map(step =>
        rect(
          48,
          10 + step / 2,
          width - 58 - step,
          height - 20 - step,
          4,
          `fill="${paper.deep}" stroke="${paper.edge}"`,
        ),
      ),
      rect(48, 12, width - 66, height - 26, 3, `fill="url(#page)" stroke="${paper.edge}"`),
      rect(48, 12, 15, height - 26, 0, 'fill="url(#fold)"'),
      path(`M44 8V${height - 8}${stitches}`, `fill="none" ${thread}`),
    ].join(''),
  };
}
