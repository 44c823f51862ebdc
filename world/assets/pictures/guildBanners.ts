import type { AssetName } from '../assetName';
import { sign } from './icons';
import { gold, ink, toneOf, tones } from './palette';
import { circle, type Picture, path, vertical } from './svg';

const SIZE = 240;

/** By the word of the address: the set has several of each, and not every one looks well on a cloth. */
const emblems: Record<string, string> = {
  cloud: 'fluffy-cloud',
  sword: 'winged-sword',
  crane: 'heron',
  lotus: 'lotus',
  mountain: 'mountains',
  dragon: 'sea-dragon',
};

/** What hangs from a guild's banner pole, and what is stitched on it: `bg_red`, `icon_dragon`. */
export function bannerPiece({ own }: AssetName): Picture {
  return own[0] === 'bg' ? cloth(own) : sign(emblems[own.at(-1)!] ?? 'flower-emblem', 'gold', SIZE);
}

function cloth(own: readonly string[]): Picture {
  const name = toneOf(own) ?? 'red';
  const { light, mid, deep, edge } = tones[name];
  const trim = name === 'gold' ? tones.red.mid : gold.mid;
  const outline = 'M40 24H200V196L160 216L120 236L80 216L40 196Z';
  const seam = 'M52 30V188L86 205L120 222L154 205L188 188V30';
  // The cloth falls in folds: each has a bright and a dark side.
  const folds = [58, 100, 142, 182].map(x => `M${x} 26q7 90 -2 186h-13q9 -100 2 -186Z`).join('');
  const tassel = (x: number) =>
    path(`M${x} 32v52M${x - 6} 84h12l3 26h-18Z`, `fill="${trim}" stroke="${ink.line}" stroke-width="3"`) +
    path(`M${x} 32v52`, `stroke="${gold.bright}" stroke-width="3"`);
  return {
    width: SIZE,
    height: SIZE,
    body: [
      `<defs>${vertical('cloth', light, `${mid}@0.18`, `${mid}@0.6`, deep)}${vertical('pole', gold.light, gold.mid, gold.dark)}<clipPath id="cut">${path(outline, '')}</clipPath></defs>`,
      path(outline, `fill="${ink.line}" stroke="${ink.line}" stroke-width="10" stroke-linejoin="round"`),
      path(outline, `fill="url(#cloth)" stroke="${trim}" stroke-width="5" stroke-linejoin="round"`),
      `<g clip-path="url(#cut)">${path(folds, `fill="${edge}" fill-opacity=".28"`)}</g>`,
      path(seam, `fill="none" stroke="${trim}" stroke-width="3" stroke-dasharray="9 5"`),
      tassel(22),
      tassel(218),
      `<rect x="10" y="14" width="220" height="16" rx="8" fill="url(#pole)" stroke="${ink.line}" stroke-width="4"/>`,
      ...[12, 228].map(x => circle(x, 22, 10, `fill="url(#pole)" stroke="${ink.line}" stroke-width="3.500"`)),
    ].join(''),
  };
}
