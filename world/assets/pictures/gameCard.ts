/*
 * Draws the card of a game in the hall: a gold rim, a ground and glow in the game's tone, one
 * motif in the middle and an ornament in the corners. The words of the address choose motif and
 * tone together. The motifs fill their shapes with the gradients `rim` and `page`, which only
 * `gameCard` defines, so they cannot stand alone.
 */
import { type AssetName, says } from '../assetName';
import { iconShape } from './iconSet';
import { gold, ink, paper, tones } from './palette';
import { circle, group, inCorners, inner, type Picture, path, radial, rect, vertical } from './svg';

const [WIDTH, HEIGHT] = [400, 500];
const MIDDLE = [WIDTH / 2, HEIGHT / 2] as const;

/** A star whose last line is still to be drawn. */
function figure(): string {
  const points = Array.from({ length: 5 }, (_, i) => {
    // Steps of 144 degrees from the top visit every second corner, so joining the points in order
    // gives a star and not a pentagon. The first point is at (200, 118).
    const angle = (i * 4 * Math.PI) / 5 - Math.PI / 2;
    return [MIDDLE[0] + 132 * Math.cos(angle), MIDDLE[1] + 132 * Math.sin(angle)] as const;
  });
  const line = (ends: readonly (readonly [number, number])[]) => `M${ends.map(end => end.join(' ')).join('L')}`;
  const dots = points.map(([x, y]) => circle(x, y, 19, `fill="url(#rim)" stroke="${ink.line}" stroke-width="3"`));
  // Five points joined in order make four lines. The fifth, from the last point back to the first,
  // is only hinted at in faint white.
  return [
    path(line([points[4]!, points[0]!]), 'stroke="#fff" stroke-opacity=".35" stroke-width="12"'),
    path(line(points), `fill="none" stroke="${gold.bright}" stroke-width="13" stroke-linejoin="round"`),
    ...dots,
  ].join('');
}

/** A heap of tiles. */
function tiles(): string {
  // x and y are the tile's middle, counted from the card's. The same square 8 lower, in the
  // paper's edge colour, gives the tile its thickness.
  const tile = (x: number, y: number, icon: string, tone: keyof typeof tones) =>
    group(
      `translate(${MIDDLE[0] + x} ${MIDDLE[1] + y})`,
      rect(-52, -44, 104, 104, 14, `fill="${paper.edge}" stroke="${ink.line}" stroke-width="3"`),
      rect(-52, -52, 104, 104, 14, `fill="url(#page)" stroke="${ink.line}" stroke-width="3"`),
      group('translate(-36 -36) scale(.14)', iconShape(icon, tones[tone].deep)),
    );
  // The bottom row comes first, since rows are 92 apart but a tile is 112 high with its thickness:
  // each row covers the upper 20 of the one below.
  return [
    tile(-108, 74, 'clover', 'green'),
    tile(0, 74, 'peach', 'pink'),
    tile(108, 74, 'squid', 'blue'),
    tile(-54, -18, 'cherry', 'red'),
    tile(54, -18, 'clover', 'green'),
    tile(0, -110, 'peach', 'pink'),
  ].join('');
}

const closed = () =>
  group(`translate(${MIDDLE[0] - 95} ${MIDDLE[1] - 95}) scale(.37)`, iconShape('padlock', tones.grey.deep));

/** A game of the hall: a figure to be drawn, a heap of tiles, or one that nobody knows yet. */
export function gameCard({ own }: AssetName): Picture {
  // `line` is asked before `tiles`, and only the chosen motif gets drawn.
  const [picture, tone] = says(own, 'line')
    ? [figure(), tones.blue]
    : says(own, 'tiles')
      ? [tiles(), tones.green]
      : [closed(), tones.grey];
  const corner = path('M8 48V20Q8 8 20 8H48L38 16H22Q16 16 16 22V38Z', `fill="url(#rim)" stroke="${ink.line}"`);
  return {
    width: WIDTH,
    height: HEIGHT,
    body: [
      `<defs>${vertical('rim', gold.light, gold.mid, gold.deep)}${vertical('ground', tone.deep, tone.edge)}${vertical('page', paper.light, paper.mid)}${radial('glow', `${tone.light}/.55`, `${tone.light}/0`)}</defs>`,
      inner(WIDTH, HEIGHT, 1, 24, `fill="url(#rim)" stroke="${ink.line}" stroke-width="2"`),
      inner(WIDTH, HEIGHT, 9, 18, `fill="url(#ground)" stroke="${ink.line}" stroke-width="2"`),
      circle(...MIDDLE, 190, 'fill="url(#glow)"'),
      picture,
      inCorners(WIDTH, HEIGHT, corner),
    ].join(''),
  };
}
