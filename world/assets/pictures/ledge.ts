/*
 * Draws a rock ledge in the colours of a cave, and a banner in which three copies of it lead down
 * into that cave. One rough rim of points is the base of the drawing: the whole of it bounds the
 * surface, and its nearer half is the upper edge of the rock face, the start of the strokes and
 * the line of light. A Chance made from the name's path gives the roughness, so the order of the
 * draws matters.
 */
import type { AssetName } from '../assetName';
import { Chance } from '../chance';
import { cavern, cavernMood } from './cavern';
import { framed } from './landscapes';
import { blend } from './palette';
import { type Picture, path, round, vertical } from './svg';

/** What one can stand on: how high it lies in the picture, and how deep it reaches back. */
const shapes = {
  right: { width: 470, height: 380, top: 94, deep: 66 },
  left: { width: 600, height: 420, top: 146, deep: 74 },
  wide: { width: 800, height: 660, top: 146, deep: 124 },
};

/** A rock that juts out into a cave, seen a little from above. */
export function ledge(name: AssetName): Picture {
  // `left` is looked for before `wide`, so a name with both is a left one; a name with neither is
  // a right one.
  const kind = (['left', 'wide'] as const).find(word => name.own.includes(word)) ?? 'right';
  const { width, height, top, deep } = shapes[kind];
  const { near, far, depth, glow } = cavernMood(name);
  const chance = new Chance(name.path);
  const half = width / 2 - 8;
  const stone = blend(far, depth[2]!, 0.55);

  /** At so much of the way around, with a rough edge. */
  const rim = Array.from({ length: 28 }, (_, i) => {
    // Angles start at the right end and, as y points down, pass the viewer first: point 7 is the
    // nearest and point 14 the left end.
    const angle = (i / 28) * 2 * Math.PI;
    const rough = chance.between(0.94, 1.03);
    return [round(width / 2 + Math.cos(angle) * half * rough), round(top + Math.sin(angle) * deep * rough)] as const;
  });
  const surface = `M${rim.map(point => point.join(' ')).join('L')}Z`;
  const front = rim.slice(0, 15); // from the right end to the left one, past the viewer
  // Runs back from left to right, since the front edge ends at the left; the other way round the
  // outline would cross itself.
  const hang = Array.from({ length: 9 }, (_, i) => {
    const x = width / 2 - half * (1 - (2 * (i + 0.5)) / 9);
    // The power below 1 keeps the sides full: the outermost points still hang at about 0.27 of the
    // depth, not 0.11. In the middle of the right ledge the full 220 pixels count.
    const long = (1 - Math.abs(x - width / 2) / half) ** 0.6 * (height - top - deep);
    return `L${round(x)} ${round(top + deep * 0.6 + long * (i % 2 ? 0.62 : 0.98))}`;
  });
  const face = `M${front.map(point => point.join(' ')).join('L')}${hang.join('')}Z`;
  // The two end points are left out. The strokes lean towards the middle, more so the farther out
  // they begin.
  const strokes = front.slice(1, -1).map(([x, y], i) => {
    const middle = (width / 2 - x) * 0.3;
    return `M${x} ${y}l${round(middle * 0.4)} ${round(chance.between(30, 70))}l${round(middle * 0.2 + (i % 2 ? 6 : -6))} ${round(chance.between(20, 60))}`;
  });
  const cracks = Array.from({ length: 5 }, () => {
    const [x, y] = [width / 2 + chance.between(-0.7, 0.7) * half, top + chance.between(-0.5, 0.6) * deep];
    return `M${round(x)} ${round(y)}l${round(chance.between(14, 34))} ${round(chance.between(-8, 8))}l${round(chance.between(8, 26))} ${round(chance.between(2, 12))}`;
  });
  // The surface is painted after the face and its strokes, to cover where they begin; the light on
  // the front edge comes last.
  const body = [
    `<defs>${vertical('face', stone, far, `${near}/0.2`)}${vertical('surface', blend(stone, glow, 0.12), blend(stone, glow, 0.34))}</defs>`,
    path(face, `fill="url(#face)" stroke="${near}" stroke-width="3" stroke-linejoin="round"`),
    path(strokes.join(''), `fill="none" stroke="${near}" stroke-opacity=".55" stroke-width="4" stroke-linecap="round"`),
    path(surface, `fill="url(#surface)" stroke="${near}" stroke-width="4" stroke-linejoin="round"`),
    path(cracks.join(''), `fill="none" stroke="${near}" stroke-opacity=".4" stroke-width="3" stroke-linecap="round"`),
    path(
      `M${front.map(point => point.join(' ')).join('L')}`,
      `fill="none" stroke="${glow}" stroke-opacity=".6" stroke-width="3" stroke-linejoin="round"`,
    ),
  ];
  return { width, height, body: body.join('') };
}

/** For the door to a cave: rocks lead down into it. */
export function cavernBanner(name: AssetName): Picture {
  const { body: rock } = ledge(name);
  // From the farthest to the nearest: each later rock is larger and lower, and is painted over the
  // ones before.
  const steps = [
    [430, 585, 0.34],
    [250, 605, 0.44],
    [20, 640, 0.56],
  ].map(([x, y, scale]) => `<g transform="translate(${x} ${y}) scale(${scale})">${rock}</g>`);
  const cave = cavern(name);
  // The frame shows the cave from 560 down to 780, so the rocks at 585, 605 and 640 start 25, 45
  // and 80 pixels below its upper edge.
  return framed({ ...cave, body: cave.body + steps.join('') }, 560);
}
