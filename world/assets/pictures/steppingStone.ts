/*
 * Draws a thick stone, round or square, with a sign on its surface. The name decides the shape and
 * the id decides tone and sign. The side is painted first and the surface over it, both placed
 * from the same middle, `X` and `Y`, so the two outlines meet.
 */
import type { AssetName } from '../assetName';
import { iconShape } from './iconSet';
import { gold, ink, type ToneName, tones } from './palette';
import { group, type Picture, path, vertical } from './svg';

const [WIDTH, HEIGHT] = [240, 200];
/** The middle of the surface. */
const [X, Y] = [WIDTH / 2, 70];
/**
 * How far the side reaches down. The square's lowest corner comes to 70 + 67 + 54 = 191, which
 * still fits the height of 200.
 */
const THICK = 54;

// biome-ignore format: a table
const looks: readonly [tone: ToneName, sign: string][] = [
  ['green', 'lotus'], ['blue', 'wave-crest'], ['purple', 'yin-yang'], ['orange', 'maple-leaf'], ['red', 'flower-emblem'],
  ['cyan', 'circling-fish'], ['pink', 'lotus-flower'], ['brown', 'bamboo'], ['white', 'polar-star'], ['green', 'lotus'],
  ['orange', 'maple-leaf'], ['purple', 'yin-yang'], ['cyan', 'snowflake-1'], ['gold', 'crown-coin'], ['red', 'flower-emblem'],
];

/** The surface, `down` below its place. */
const round = (down = 0) => `M${X - 104} ${Y + down}a104 61 0 1 0 208 0a104 61 0 1 0 -208 0Z`;
const square = (down = 0) =>
  `M${X - 116} ${Y + down}L${X} ${Y - 67 + down}L${X + 116} ${Y + down}L${X} ${Y + 67 + down}Z`;

/** To jump on, seen a little from above: `stepping_stone_round_1`, and 15 of them in all. */
export function steppingStone({ own, id = 1 }: AssetName): Picture {
  const isSquare = own.includes('square');
  // Ids count from 1 and start over after the table's end: 15 is the last entry, 16 the first
  // again.
  const [tone, sign] = looks[(id - 1) % looks.length]!;
  const { light, mid, deep, edge } = tones[tone];
  const surface = isSquare ? square : round;
  const side = isSquare
    ? `M${X - 116} ${Y}v${THICK}L${X} ${Y + 67 + THICK}L${X + 116} ${Y + THICK}v-${THICK}L${X} ${Y + 67}Z`
    : `M${X - 104} ${Y}v${THICK}a104 61 0 0 0 208 0v-${THICK}Z`;
  const line = `stroke="${ink.line}" stroke-width="5" stroke-linejoin="round"`;
  // The gold line is the surface's own outline, shrunk to 0.8 around its middle. The sign is
  // squeezed to .2 by .117, nearly the same flatness as the round surface with its 104 by 61, so
  // it seems to lie on the stone.
  return {
    width: WIDTH,
    height: HEIGHT,
    body: [
      `<defs>${vertical('side', deep, edge)}${vertical('top', mid, light)}</defs>`,
      path(side, `fill="url(#side)" ${line}`),
      path(surface(), `fill="url(#top)" ${line}`),
      group(
        `translate(${X} ${Y}) scale(.8)`,
        group(`translate(${-X} ${-Y})`, path(surface(), `fill="none" stroke="${gold.bright}" stroke-width="4"`)),
      ),
      group(
        `translate(${X} ${Y}) scale(.2 .117) translate(-256 -256)`,
        `<g opacity=".45">${iconShape(sign, edge)}</g>`,
      ),
    ].join(''),
  };
}
