/*
 * Draws the card of a talent as SVG text, with the id serving as its level. The level chooses the
 * tone and the number of stones, while rim and paper look the same on all cards. The disc and the
 * sheet of paper are left blank, as nothing is drawn on them here.
 */
import type { AssetName } from '../assetName';
import { gold, ink, paper, type ToneName, tones } from './palette';
import { circle, inCorners, inner, type Picture, path, radial, rect, vertical } from './svg';

const [WIDTH, HEIGHT] = [212, 320];
/** Where the talent's sign lies. */
const SIGN = [WIDTH / 2, 82] as const;
const byLevel: readonly ToneName[] = ['blue', 'purple', 'gold'];

/** A talisman of paper on a lacquered card. The higher the talent's level, the richer its colour, and the more stones it has. */
export function talentCard({ id = 1 }: AssetName): Picture {
  // Levels 1 to 3 are blue, purple and gold; beyond the table it is blue again.
  const { light, mid, deep, edge } = tones[byLevel[id - 1] ?? 'blue'];
  // Sixteen rays, 22.5 degrees apart, make a full turn. They begin at 52, under the disc of radius
  // 55 that is painted later and hides their tips.
  const rays = Array.from(
    { length: 16 },
    (_, i) => `<path d="M0 -52L5 -74L-5 -74Z" transform="translate(${SIGN.join(' ')}) rotate(${i * 22.5})"/>`,
  ).join('');
  const stone = (x: number) =>
    path(`M${x} 294L${x + 8} 302L${x} 310L${x - 8} 302Z`, `fill="${light}" stroke="${ink.line}" stroke-width="2"`);
  // Centred as a row, 24 apart: two stones stand at 94 and 118, three at 82, 106 and 130.
  const stones = Array.from({ length: id }, (_, i) => stone(WIDTH / 2 + (i - (id - 1) / 2) * 24)).join('');
  const corner = path('M8 40V18Q8 8 18 8H40L32 14H20Q14 14 14 20V32Z', `fill="url(#rim)" stroke="${ink.line}"`);
  return {
    width: WIDTH,
    height: HEIGHT,
    body: [
      `<defs>${vertical('rim', gold.light, gold.mid, gold.deep)}${vertical('card', mid, deep, edge)}${vertical('page', paper.light, paper.mid)}${radial('shine', `${light}/.9`, `${light}/0`)}</defs>`,
      inner(WIDTH, HEIGHT, 0.5, 18, `fill="${ink.line}"`),
      inner(WIDTH, HEIGHT, 2, 17, 'fill="url(#rim)"'),
      inner(WIDTH, HEIGHT, 7, 13, `fill="url(#card)" stroke="${ink.line}" stroke-width="1.500"`),
      circle(...SIGN, 84, 'fill="url(#shine)"'),
      `<g fill="${gold.bright}" fill-opacity=".55">${rays}</g>`,
      circle(...SIGN, 55, `fill="${edge}" stroke="url(#rim)" stroke-width="5"`),
      rect(16, 190, WIDTH - 32, 98, 8, `fill="url(#page)" stroke="${ink.line}" stroke-width="2"`),
      rect(20, 194, WIDTH - 40, 90, 5, `fill="none" stroke="${paper.edge}" stroke-width="1.500"`),
      inCorners(WIDTH, HEIGHT, corner),
      stones,
    ].join(''),
  };
}
