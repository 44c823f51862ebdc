/*
 * Paints the tall river scene with its six shores, and the small pictures that go with it: rings
 * on the water, the ground behind a catch and a glass jar. `river` picks a shore by a word of the
 * address, takes its colours from `shores` and its building from `landmarks`, and scatters the
 * rest with one `Chance` seeded by the path. Helpers draw from that same `Chance`, so the order of
 * the calls is part of the picture: moving one changes what the later ones get. The layers run
 * from the sky down to the near banks, each over the last.
 */
import type { AssetName } from '../assetName';
import { Chance } from '../chance';
import { blend, gold, ink, qualityTones, tones } from './palette';
import { circle, type Picture, path, radial, rect, round, vertical } from './svg';

/**
 * What one shore must bring. `sky` and `water` list gradient colours from top to bottom. `islet`
 * in riverMap.ts also reads `sky[2]`, `sky[3]` and `water[0]`, so a sky needs at least four
 * colours.
 */
interface Shore {
  sky: string[];
  moon: string;
  hills: string;
  water: string[];
  bank: string;
  flowers: string;
}

const WIDTH = 720;
const HEIGHT = 1280;
/** Where the water begins. */
const HORIZON = 500;

/** The islands in the river of forgetting, by the last word of the address. */
// biome-ignore format: one shore a line
export const shores = {
  ferry: { sky: ['#0c1230', '#26315f', '#5a5f8f', '#c4a3a0'], moon: '#fff0cf', hills: '#2b3560', water: ['#46598a', '#1b2950', '#0b1128'], bank: '#0d1226', flowers: '#e2483c' },
  lilies: { sky: ['#1c0d2a', '#4e1f4d', '#a4405c', '#f2a07c'], moon: '#ffd9b0', hills: '#4a1f47', water: ['#8e3f5e', '#43204a', '#190c22'], bank: '#1a0a1c', flowers: '#ff5a48' },
  stones: { sky: ['#06161f', '#0f3a48', '#2f7a80', '#a7d3bd'], moon: '#e9fff0', hills: '#123c48', water: ['#3a8084', '#124450', '#06171f'], bank: '#06171d', flowers: '#7ff0d0' },
  bridge: { sky: ['#120c26', '#33205e', '#6f4f9a', '#d7a6c8'], moon: '#fff2ff', hills: '#2e2054', water: ['#6a4f97', '#2a1d55', '#0f0a22'], bank: '#0f0a20', flowers: '#ff8fc0' },
  terrace: { sky: ['#1d1030', '#5a2f4a', '#c4673f', '#ffd38a'], moon: '#fff1c0', hills: '#6a3846', water: ['#b9714f', '#5d3145', '#1c1020'], bank: '#1f1019', flowers: '#ffb347' },
  cauldron: { sky: ['#0d1a16', '#24493a', '#6a9a5a', '#e2e8a0'], moon: '#f8ffd0', hills: '#2b5040', water: ['#5f9068', '#214a3a', '#0a1c16'], bank: '#0a1a13', flowers: '#f4e27a' },
} satisfies Record<string, Shore>;

/** On the water's edge, right of the middle. */
export const landmarks: Record<keyof typeof shores, (colour: string) => string> = {
  // The posts go down to 512, below the horizon at 500, and `river` paints the water afterwards,
  // so their feet are cut off at a straight waterline. The other landmarks stand as deep or float
  // clear of it. Lamps are filled with `url(#glow)`, which the picture around them has to define.
  ferry: colour =>
    `${path('M470 512V398H478V512M640 512V398H648V512M440 404Q500 392 528 348H590Q618 392 678 404L668 412H450Z', `fill="${colour}"`)}${path('M486 440H632V446H486ZM470 504H700V514H470Z', `fill="${colour}"`)}${lamp(560, 428, 15)}`,
  lilies: colour =>
    `${path('M520 512C512 450 540 430 528 372C524 350 552 346 552 372C560 430 540 460 556 512ZM534 396C500 380 470 392 452 372C470 350 500 344 520 356C516 322 560 312 574 334C612 326 640 352 628 374C640 396 590 404 548 398Z', `fill="${colour}"`)}${lamp(478, 410, 11)}${lamp(606, 420, 12)}`,
  // Three standing stones with a pale line down each. They have no lamps.
  stones: colour =>
    path(
      'M470 512Q476 330 504 322Q534 330 530 512ZM542 512Q546 372 566 368Q592 374 590 512ZM600 512Q606 424 622 420Q646 426 646 512Z',
      `fill="${colour}"`,
    ) +
    path(
      'M496 360v90M564 398v60M622 446v40',
      'stroke="#a7f5dd" stroke-width="4" stroke-opacity=".7" stroke-linecap="round"',
    ),
  // Spans the whole width, unlike the others. The lamps sit on a parabola that follows the rail:
  // the height is 452 at the ends and 374 at x 360, and for x 90 it is 452 - 78 × 0.4375, about
  // 418. If the arch is reshaped, this formula has to change with it.
  bridge: colour =>
    `${path('M0 512V462Q360 330 720 462V512H664Q640 438 560 430Q480 424 452 512H420Q420 404 360 402Q300 404 300 512H268Q240 424 160 430Q80 438 56 512Z', `fill="${colour}"`)}${path('M0 456Q360 322 720 456V448Q360 312 0 448Z', `fill="${colour}"`)}${[90, 226, 360, 494, 630].map(x => lamp(x, 452 - 78 * (1 - ((x - 360) / 360) ** 2), 9)).join('')}`,
  terrace: colour =>
    `${path('M456 512L476 474H504V434H528V394H540V366H520Q552 356 568 326Q584 356 616 366H596V394H608V434H632V474H660L680 512Z', `fill="${colour}"`)}${path('M548 512L560 440H576L588 512Z', 'fill="#ffdf9a" fill-opacity=".35"')}${lamp(568, 382, 9)}${lamp(516, 454, 7)}${lamp(620, 454, 7)}`,
  cauldron: colour =>
    `${path('M482 428H654V442H482ZM496 442H640Q640 492 568 498Q496 492 496 442ZM520 484H540L532 514H512ZM596 484H616L624 514H604ZM504 428V398H522V428ZM614 428V398H632V428Z', `fill="${colour}"`)}${path('M540 420C520 396 560 384 540 356C528 338 548 328 544 314M582 420C562 400 606 380 586 346C574 326 596 318 590 300', 'fill="none" stroke="#fbffe0" stroke-opacity=".6" stroke-width="7" stroke-linecap="round"')}${lamp(568, 462, 10)}`,
};

/**
 * A halo 3.4 times as wide goes under the bright core. This constant stands below `landmarks`,
 * which works because those functions run only after the module has loaded; calling one while it
 * loads would fail.
 */
const lamp = (x: number, y: number, size: number): string =>
  circle(x, round(y), size * 3.4, 'fill="url(#glow)"') + circle(x, round(y), size, 'fill="#ffdf9a"');

/** A lotus with a flame in it, and its light on the water. */
function lotus(x: number, y: number, size: number): string {
  // A petal starts at the origin, comes to a point `size` above it and is then turned about that
  // foot by `turn` degrees.
  const petal = (turn: number, colour: string) =>
    `<path d="M0 0Q${round(size * 0.34)} ${round(-size * 0.5)} 0 ${round(-size)}Q${round(-size * 0.34)} ${round(-size * 0.5)} 0 0Z" transform="rotate(${turn})" fill="${colour}"/>`;
  // The order gives depth: four outer petals, then the flame, then three inner petals that partly
  // cover it. The flat ellipse below is the reflection and reaches 2.2 times `size` under the
  // foot.
  return [
    `<g transform="translate(${round(x)} ${round(y)})">`,
    circle(0, -size * 0.5, size * 2.6, 'fill="url(#glow)"'),
    `<ellipse cy="${round(size * 0.9)}" rx="${round(size * 0.5)}" ry="${round(size * 1.3)}" fill="#ffd08a" fill-opacity=".2"/>`,
    ...[-78, 78, -52, 52].map(turn => petal(turn, '#d8608a')),
    circle(0, -size * 0.62, size * 0.26, 'fill="#fff3c4"'),
    ...[-26, 26, 0].map(turn => petal(turn, '#f59ab5')),
    '</g>',
  ].join('');
}

/** A red spider lily: all petals and threads, and no leaf. */
export function lily(chance: Chance, x: number, y: number, size: number, colour: string): string {
  // The one draw from `chance` in here. `x` and `y` are the foot of the stem; the head stands 2.2
  // times `size` higher and leans up to 0.3 of it to either side.
  const lean = chance.between(-0.3, 0.3) * size;
  const [headX, headY] = [x + lean, y - size * 2.2];
  // Nine petals fan out as `side` goes from -1 to 1. The middle one ends 0.7 of `size` straight
  // above the head, the outer ones about 0.89 to the side and hardly above it. The bend point lies
  // higher than the tip, so they arch over.
  const curls = Array.from({ length: 9 }, (_, i) => {
    const side = (i - 4) / 4;
    const reach = size * (0.75 + 0.25 * Math.cos(side));
    const [tipX, tipY] = [headX + side * reach, headY - reach * (1 - side * side * 0.9) * 0.7];
    return `M${round(headX)} ${round(headY)}Q${round(headX + side * reach * 0.5)} ${round(headY - reach * 0.9)} ${round(tipX)} ${round(tipY)}`;
  });
  // The threads reach beyond the petals: the middle one ends 1.25 times `size` above the head.
  // With the stem, a lily of size 20 is thus 69 units tall, which matters when it is placed near
  // an edge.
  const threads = [-0.9, -0.45, 0, 0.45, 0.9].map(side => {
    const [tipX, tipY] = [headX + side * size * 1.15, headY - size * (1.25 - Math.abs(side) * 0.5)];
    return `M${round(headX)} ${round(headY)}Q${round(headX + side * size * 0.9)} ${round(headY - size * 0.3)} ${round(tipX)} ${round(tipY)}`;
  });
  const stem = `M${round(x)} ${round(y)}Q${round(x)} ${round(y - size)} ${round(headX)} ${round(headY)}`;
  const line = (d: string, paint: string, width: number) =>
    path(d, `fill="none" stroke="${paint}" stroke-width="${round(size * width)}" stroke-linecap="round"`);
  // Stem first, then the thin pale threads, then the petals over both. Widths grow with `size`, so
  // small lilies do not clot.
  return (
    line(stem, '#24402f', 0.09) +
    line(threads.join(''), blend(colour, '#ffffff', 0.35), 0.03) +
    line(curls.join(''), colour, 0.09)
  );
}

/** Soft hills in the haze. */
function hills(chance: Chance, height: number, colour: string, opacity: number): string {
  // One top for each fifth of the width, 144 units, placed between 0.1 and 0.9 of its strip, so
  // that tops never fall on the same spot.
  const tops = Array.from({ length: 5 }, (_, i) => ({
    at: (i + chance.between(0.1, 0.9)) * 144,
    high: height * chance.between(0.4, 1),
    wide: chance.between(60, 110),
  }));
  // Points every 12 units from 0 to 720. The highest bell curve wins at each point instead of
  // their sum, so no hill grows beyond `height`.
  const points = Array.from({ length: 61 }, (_, i) => {
    const x = i * 12;
    const up = Math.max(...tops.map(({ at, high, wide }) => high * Math.exp(-(((x - at) / wide) ** 2))));
    return `${x} ${round(HORIZON - 20 - up)}`;
  });
  // The foot lies 20 under the horizon, where the water painted later hides it.
  const outline = `M0 ${HORIZON + 20}L${points.join('L')}L${WIDTH} ${HORIZON + 20}Z`;
  return path(
    outline,
    `fill="${colour}" fill-opacity="${opacity}" stroke="${colour}" stroke-opacity="${opacity}" stroke-linejoin="round"`,
  );
}

/** Light broken on the water, below what shines. */
function shimmer(chance: Chance, colour: string): string {
  let d = '';
  for (let i = 0; i < 110; i++) {
    // The power draws the streaks towards the horizon: a draw of 0.5 becomes about 0.38. The
    // lowest may fall below the picture and are cut there.
    const depth = chance.next() ** 1.4;
    const y = HORIZON + 12 + depth * (HEIGHT - HORIZON);
    // Two of three streaks gather under the moon, in a track that widens from 40 to 210 on each
    // side as it comes nearer. The 230 is the moon's own x in `river`, so both must move together.
    const x = i % 3 ? 230 + chance.between(-1, 1) * (40 + depth * 170) : chance.between(0, WIDTH);
    const half = 8 + depth * 46 * chance.next();
    d += `M${round(x - half)} ${round(y)}Q${round(x)} ${round(y - 2 - depth * 3)} ${round(x + half)} ${round(y)}Q${round(x)} ${round(y + 2 + depth * 3)} ${round(x - half)} ${round(y)}Z`;
  }
  return path(d, `fill="${colour}" fill-opacity=".3"`);
}

/** Where players fish for spirits: `river_ferry`, `river_lilies` and so on. */
export function river({ own, path: seed }: AssetName): Picture {
  // The first word that names a shore decides, and without one it is the ferry. `Object.hasOwn`
  // keeps words such as `constructor` from counting as a shore.
  const name = own.find((word): word is keyof typeof shores => Object.hasOwn(shores, word)) ?? 'ferry';
  const { sky, moon, hills: far, water, bank, flowers } = shores[name];
  const chance = new Chance(seed);
  const side = (mirror: boolean) => {
    // Lower on the bank means nearer: farther from the edge at most, and larger, from 16 up to 42.
    // Sorting by height lets near lilies cover far ones, and it comes before `lily` is called, so
    // the leans are drawn in the sorted order.
    const field = Array.from({ length: 26 }, () => {
      const depth = chance.next();
      const reach = 30 + depth * 130;
      return { x: chance.between(-10, reach), y: 860 + depth * 420, size: 16 + depth * 26 };
    }).sort((a, b) => a.y - b.y);
    const land = path('M-10 790Q70 800 84 900Q150 990 128 1090Q210 1190 190 1290H-10Z', `fill="${bank}"`);
    const art = land + field.map(({ x, y, size }) => lily(chance, x, y, size, flowers)).join('');
    // The right bank is mirrored, but `side` runs again for it with new draws, so its flowers
    // differ from the left.
    return mirror ? `<g transform="translate(${WIDTH} 0) scale(-1 1)">${art}</g>` : art;
  };
  // From far to near, so later flowers may cover earlier ones. The power crowds them at the
  // horizon: the first lies at about 548, the last at about 1127, while the size grows from 9 to
  // 23.
  const lights = Array.from({ length: 9 }, (_, i) => {
    const depth = (i + 0.5) / 9;
    return lotus(chance.between(150, 570), HORIZON + 40 + depth ** 1.5 * 640, 8 + depth * 16);
  });
  // These circles name no colour of their own and take the moon's from the group they are put in.
  const souls = Array.from({ length: 34 }, () =>
    circle(
      chance.between(0, WIDTH),
      chance.between(120, 1100),
      chance.between(1.2, 4),
      `fill-opacity="${round(chance.between(0.25, 0.9))}"`,
    ),
  );
  // The landmark has to come before the water, which cuts its feet. The mist lies from 450 to 570
  // and softens that line; the flowers and banks come after it and stay sharp.
  return {
    width: WIDTH,
    height: HEIGHT,
    body: [
      `<defs>${vertical('sky', ...sky)}${vertical('water', ...water)}${radial('halo', `${moon}/0.85`, `${moon}/0.3@0.35`, `${moon}/0`)}${radial('glow', '#ffd98a/0.75', '#ff9d5c/0.25@0.5', '#ff9d5c/0')}${vertical('mist', '#fff/0', '#fff/0.3@0.5', '#fff/0')}</defs>`,
      `<rect width="${WIDTH}" height="${HORIZON + 20}" fill="url(#sky)"/>`,
      circle(230, 270, 270, 'fill="url(#halo)"'),
      circle(230, 270, 74, `fill="${moon}"`),
      hills(chance, 170, far, 0.45),
      hills(chance, 90, far, 0.8),
      landmarks[name](bank),
      `<rect y="${HORIZON}" width="${WIDTH}" height="${HEIGHT - HORIZON}" fill="url(#water)"/>`,
      shimmer(chance, moon),
      `<rect y="${HORIZON - 50}" width="${WIDTH}" height="120" fill="url(#mist)"/>`,
      ...lights,
      side(false),
      side(true),
      `<g fill="${moon}">${souls.join('')}</g>`,
    ].join(''),
  };
}

/** Rings on the water, where something has taken the bait. */
export const ripple = (): Picture => ({
  width: 220,
  height: 80,
  body: [108, 74, 40]
    .map(
      (rx, i) =>
        `<ellipse cx="110" cy="40" rx="${rx}" ry="${round(rx * 0.34)}" fill="none" stroke="#fff" stroke-opacity="${0.4 + i * 0.2}" stroke-width="${3 + i}"/>`,
    )
    .join(''),
});

/** Out of the dark water into the light of its quality: `catch_5`. */
export function catchGround({ id = 1 }: AssetName): Picture {
  // A picture without a number counts as quality 1, and a number outside the list gets white.
  const { light, mid, edge } = tones[qualityTones[id - 1] ?? 'white'];
  const [width, height] = [556, 420];
  // Fourteen rays of 25.7 degrees make 359.8, near enough to a full circle. They are 460 long
  // while the farthest corner is about 355 from their centre, so they overshoot on purpose and the
  // clip path trims them.
  const rays = Array.from(
    { length: 14 },
    (_, i) => `<path d="M0 0L-22 -460L22 -460Z" transform="rotate(${i * 25.7})"/>`,
  );
  return {
    width,
    height,
    body: [
      `<defs>${radial('deep', `${mid}@0`, `${edge}@0.62`, '#0c0a16')}${radial('light', `${light}/0.8`, `${light}/0`)}<clipPath id="cut"><rect width="${width}" height="${height}" rx="16"/></clipPath></defs>`,
      '<g clip-path="url(#cut)">',
      `<rect width="${width}" height="${height}" fill="url(#deep)"/>`,
      `<g transform="translate(278 220)" fill="${light}" fill-opacity=".12">${rays.join('')}</g>`,
      `<ellipse cx="278" cy="340" rx="230" ry="52" fill="url(#light)"/>`,
      '</g>',
    ].join(''),
  };
}

/** A wide jar of glass, full of water, with a cloth tied over its mouth. */
export function glassJar(): Picture {
  const [width, height] = [200, 120];
  // Measured from the right and the bottom through `width` and `height`, with fixed insets, so the
  // corners keep their shape if the size is changed.
  const belly = `M56 30H${width - 56}Q${width - 6} 34 ${width - 6} 58V${height - 30}Q${width - 6} ${height - 5} ${width - 32} ${height - 5}H32Q6 ${height - 5} 6 ${height - 30}V58Q6 34 56 30Z`;
  const cloth = `M46 5H${width - 46}Q${width - 36} 5 ${width - 38} 14L${width - 48} 24H48L38 14Q36 5 46 5Z`;
  const { light, mid, deep } = tones.purple;
  // The glass is stroked twice, pale 3 over dark 7, which leaves 2 of dark on both sides. The gold
  // band comes last and covers the gap between the cloth, which ends at 24, and the jar, which
  // begins at 30.
  return {
    width,
    height,
    borders: [74, 60, 74, 36],
    body: [
      `<defs>${vertical('water', '#5aa3b8', '#2c6c8c@0.5', '#173c5c')}${vertical('cloth', light, mid, deep)}</defs>`,
      path(belly, `fill="url(#water)" stroke="${ink.line}" stroke-width="7" stroke-linejoin="round"`),
      path(belly, 'fill="none" stroke="#c8eef2" stroke-opacity=".75" stroke-width="3"'),
      rect(15, 56, 5, height - 92, 2.5, 'fill="#fff" fill-opacity=".45"'),
      path(cloth, `fill="url(#cloth)" stroke="${ink.line}" stroke-width="4" stroke-linejoin="round"`),
      rect(46, 22, width - 92, 7, 3, `fill="${gold.bright}" stroke="${ink.line}" stroke-width="2"`),
    ].join(''),
  };
}
