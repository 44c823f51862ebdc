/*
 * Draws the small signs of the interface: button faces, arrows, dots, stars, locks and marks on
 * the ground. Some hand a shape drawn around the origin to `roundButton`; the others build a whole
 * picture, with their gradients first and the layers after them from back to front. Outlines are
 * often made by painting the same shape twice, a wide dark stroke below and a narrower light one
 * above. Ids such as `tone` or `gold` stand for different colours in different pictures, so two of
 * these bodies can't share one document.
 */
import { Chance } from '../chance';
import { roundButton } from './buttons';
import { lettering } from './lettering';
import { gold, ink, type ToneName, tones } from './palette';
import { group, type Picture, path, radial, vertical } from './svg';

/**
 * Shared by the shapes on the buttons, so that they look cut from one piece.
 */
const carved = `fill="${gold.light}" stroke="${ink.line}" stroke-width="3" stroke-linejoin="round"`;

/**
 * The cross lies around (0, 0), as do the other button shapes here, and keeps within 15 units of
 * it.
 */
export const close = (): Picture =>
  roundButton('red', path('M-15 -9L-9 -15L0 -6L9 -15L15 -9L6 0L15 9L9 15L0 6L-9 15L-15 9L-6 0Z', carved), 64);

export const back = (): Picture =>
  roundButton('yellow', path('M-18 1L0 -17V-7H7Q18 -7 18 4V15H8V7Q8 5 5 5H0V17Z', carved));

export const help = (): Picture =>
  roundButton(
    'blue',
    path(
      'M-10 -8Q-9 -19 1 -19Q12 -19 12 -9Q12 -3 7 0Q4 2 4 6H-4Q-4 -1 0 -4Q4 -7 3 -10Q0 -13 -2 -8ZM-4 10H4V18H-4Z',
      carved,
    ),
    56,
  );

export const plus = (): Picture => roundButton('green', path('M-5 -16H5V-5H16V5H5V16H-5V5H-16V-5H-5Z', carved), 48);
export const minus = (): Picture => roundButton('yellow', path('M-16 -5H16V5H-16Z', carved), 48);
export const play = (): Picture => roundButton('yellow', path('M-9 -15L16 0L-9 15Z', carved), 64);
export const pause = (): Picture => roundButton('yellow', path('M-13 -14H-4V14H-13ZM4 -14H13V14H4Z', carved), 64);

/** Points right; `turn` in degrees clockwise. */
export function arrow(turn: number): Picture {
  // The shape is turned around the origin first and then moved to the middle of the box; in the
  // other order it would swing out of the picture. A turn of 90 makes it point down.
  return {
    width: 56,
    height: 56,
    body: [
      `<defs>${vertical('gold', gold.light, gold.bright, gold.mid)}</defs>`,
      group(
        `translate(28 28) rotate(${turn})`,
        path(
          'M-14 -20L-3 -20L16 0L-3 20H-14L3 0Z',
          `fill="url(#gold)" stroke="${ink.line}" stroke-width="4" stroke-linejoin="round"`,
        ),
      ),
    ].join(''),
  };
}

/** An attribute that rises or falls. */
export function change(up: boolean): Picture {
  // One upward arrow serves both cases: for a fall it is mirrored top to bottom, its gradient
  // along with it, and only the tone differs.
  const { light, mid, edge } = up ? tones.green : tones.red;
  return {
    width: 32,
    height: 32,
    body:
      `<defs>${vertical('tone', light, mid)}</defs>` +
      group(
        `translate(16 16)${up ? '' : ' scale(1 -1)'}`,
        path(
          'M0 -13L12 1H5V13H-5V1H-12Z',
          `fill="url(#tone)" stroke="${edge}" stroke-width="2.5" stroke-linejoin="round"`,
        ),
      ),
  };
}

/**
 * The cream disc is 2.5 wider in radius than the red one and makes a rim that sets the dot off
 * from what lies below.
 */
export function redDot(): Picture {
  return {
    width: 30,
    height: 30,
    body: [
      `<defs>${radial('red', '#ff8a6b', '#ec3522@0.55', '#a80f0f')}</defs>`,
      '<circle cx="15" cy="15" r="14" fill="#fff6dc"/><circle cx="15" cy="15" r="11.5" fill="url(#red)"/>',
      '<ellipse cx="12.5" cy="10" rx="5" ry="3" fill="#fff" fill-opacity=".65"/>',
    ].join(''),
  };
}

/** A larger one without a glint: a number stands on it. */
export function numberDot(): Picture {
  return {
    width: 34,
    height: 34,
    body: [
      `<defs>${vertical('red', '#ff6a4c', '#d9301f@0.5', '#a80f0f')}</defs>`,
      '<circle cx="17" cy="17" r="16" fill="#fff6dc"/><circle cx="17" cy="17" r="14" fill="url(#red)"/>',
    ].join(''),
  };
}

/** In place of a picture that can't be had: an empty canvas in faint lines, which disturbs nowhere. */
export function noPicture(): Picture {
  return {
    width: 80,
    height: 80,
    body: [
      `<rect x="10" y="15" width="60" height="50" rx="7" fill="${ink.line}" fill-opacity=".35" stroke="#cbb592" stroke-opacity=".7" stroke-width="3"/>`,
      '<path d="M15 58L32 38L43 50L52 41L65 58Z" fill="#cbb592" fill-opacity=".5"/><circle cx="52" cy="29" r="5" fill="#cbb592" fill-opacity=".7"/>',
    ].join(''),
  };
}

/** Looks like a code to scan, and says nothing. */
export function qrCode(seed: string): Picture {
  // The pattern depends on the seed alone, so a seed gives the same code each time.
  const chance = new Chance(seed);
  const cells = 25;
  // The eyes are 7 cells wide; the eighth row and column keep a blank strip around them.
  const corner = (x: number, y: number) => x < 8 && y < 8;
  let d = '';
  for (let y = 0; y < cells; y++) {
    for (let x = 0; x < cells; x++) {
      // Mirroring x or y tests the other corners with the same function: x 17 becomes 7 and is
      // kept free, x 16 becomes 8 and is not. The lower right corner has no eye, so it is filled
      // like the rest.
      const isFree = !(corner(x, y) || corner(cells - 1 - x, y) || corner(x, cells - 1 - y));
      // Chance is asked only for free cells, so the size of the corners also decides which draw
      // falls on which cell.
      if (isFree && chance.next() < 0.48) d += `M${x} ${y}h1v1h-1Z`;
    }
  }
  // The middle square runs the opposite way round, which makes it a hole in the outer one; the
  // inner square runs like the outer one and is filled again. Drawn in the same direction, the eye
  // would be one solid block.
  const eye = (x: number, y: number) => `M${x} ${y}h7v7h-7ZM${x + 1} ${y + 1}v5h5v-5ZM${x + 2} ${y + 2}h3v3h-3Z`;
  // 25 cells of 8 pixels make 200, and a white margin of 16 on each side gives 232.
  return {
    width: 232,
    height: 232,
    body: `<rect width="232" height="232" rx="8" fill="#fff"/>${group('translate(16 16) scale(8)', path(d + eye(0, 0) + eye(18, 0) + eye(0, 18), 'fill="#1c1310" shape-rendering="crispEdges"'))}`,
  };
}

export function tick(): Picture {
  const { light, mid, edge } = tones.green;
  return {
    width: 48,
    height: 48,
    body:
      `<defs>${vertical('tone', light, mid)}</defs>` +
      path(
        'M5 25L13 17L20 24L36 7L44 14L20 40Z',
        `fill="url(#tone)" stroke="${edge}" stroke-width="3" stroke-linejoin="round"`,
      ),
  };
}

/**
 * The shackle is painted before the body, which hides its open ends: they reach down to 28, and
 * the body begins at 25. Its strokes of 11 and 6 leave 2.5 of dark line on each side.
 */
export function lock(): Picture {
  return {
    width: 56,
    height: 56,
    body: [
      `<defs>${vertical('gold', gold.light, gold.bright, gold.deep)}${vertical('steel', '#f0ece2', '#8d867c')}</defs>`,
      path('M17 28V18A11 11 0 0 1 39 18V28', `fill="none" stroke="${ink.line}" stroke-width="11"`),
      path('M17 28V18A11 11 0 0 1 39 18V28', 'fill="none" stroke="url(#steel)" stroke-width="6"'),
      `<rect x="9" y="25" width="38" height="27" rx="6" fill="url(#gold)" stroke="${ink.line}" stroke-width="3"/>`,
      `<path d="M28 33a4.5 4.5 0 0 1 2.4 8.3L32 47H24L25.600 41.300A4.500 4.500 0 0 1 28 33Z" fill="${ink.dark}"/>`,
    ].join(''),
  };
}

/** Tiers of stars follow the item grades; a dull one marks a star not yet earned. */
export function star(name: ToneName, earned = true): Picture {
  const { light, mid, deep, edge } = tones[name];
  // An unearned star has two dull stops instead of three, whatever its tone, and loses its
  // coloured edge and its glint below.
  const fill = earned ? [light, mid, deep] : ['#5d4a3e', '#33251e'];
  return {
    width: 44,
    height: 44,
    body: [
      `<defs>${vertical('tone', ...fill)}</defs>`,
      path(
        'M22 2.500L27.800 15L41.500 16.700L31.400 26.100L34 39.700L22 33L10 39.700L12.600 26.100L2.500 16.700L16.200 15Z',
        `fill="url(#tone)" stroke="${earned ? edge : ink.line}" stroke-width="2.6" stroke-linejoin="round"`,
      ),
      earned ? path('M22 7L25.500 16.500L22 22L14 18Z', 'fill="#fff" fill-opacity=".55"') : '',
    ].join(''),
  };
}

/** Under whoever stands on the ground. */
export function groundShadow(): Picture {
  return {
    width: 120,
    height: 40,
    body: `<defs>${radial('dark', '#000/0.5', '#000/0.4@0.5', '#000/0')}</defs><ellipse cx="60" cy="20" rx="60" ry="20" fill="url(#dark)"/>`,
  };
}

/** Marks a place on the ground, for somebody to stand on. */
export function standingPlace(name: ToneName): Picture {
  const { light, mid, edge } = tones[name];
  // Scales both radii together, so that the inner ring keeps the flat shape of the outer one: a
  // share of 0.8 gives 60.8 by 22.4. The full ring with its stroke of 6 reaches 79 by 31, just
  // inside the half box of 80 by 32.
  const ring = (share: number, attributes: string) =>
    `<ellipse cx="80" cy="32" rx="${76 * share}" ry="${28 * share}" ${attributes}/>`;
  return {
    width: 160,
    height: 64,
    body: [
      `<defs>${radial('light', `${light}/0.1`, `${mid}/0.25@0.6`, `${mid}/0.65`)}</defs>`,
      ring(1, `fill="url(#light)" stroke="${edge}" stroke-opacity=".7" stroke-width="6"`),
      ring(1, `fill="none" stroke="${light}" stroke-width="2.5"`),
      ring(0.8, `fill="none" stroke="${light}" stroke-opacity=".6" stroke-width="1.5" stroke-dasharray="14 8"`),
    ].join(''),
  };
}

/** The medals of the first three places. */
export function place(rank: number): Picture {
  // Needs the font's files, unlike the other signs here, and throws if the text can't be drawn.
  const { d } = lettering(String(rank), 40);
  // Ranks count from 1, and one outside 1 to 3 falls back to brown. The number stands on its
  // baseline at the origin, so it is moved down by 14 to look centred; its stroke is painted under
  // the fill, which would otherwise get thinner.
  return roundButton(
    (['gold', 'white', 'orange'] as const)[rank - 1] ?? 'brown',
    path(d, `transform="translate(0 14)" ${carved} paint-order="stroke"`),
    64,
  );
}

export function switched(on: boolean): Picture {
  // The body's gradient runs from deep to light, against the usual order here, which makes the
  // track look sunken under the raised knob. The knob's two places, 24 and 72, lie equally far
  // from the ends.
  const { light, mid, deep } = tones[on ? 'green' : 'grey'];
  return {
    width: 96,
    height: 48,
    body: [
      `<defs>${vertical('gold', gold.light, gold.bright, gold.deep)}${vertical('body', deep, mid, light)}</defs>`,
      `<rect x="1.500" y="1.500" width="93" height="45" rx="22.500" fill="url(#body)" stroke="${ink.line}" stroke-width="3"/>`,
      `<circle cx="${on ? 72 : 24}" cy="24" r="19" fill="url(#gold)" stroke="${ink.line}" stroke-width="3"/>`,
    ].join(''),
  };
}

/** Points upwards with its first finger, whose tip is near the upper edge. */
export function pointingHand(): Picture {
  const edge = `stroke="${ink.line}" stroke-width="4" stroke-linejoin="round" stroke-linecap="round"`;
  const { light, mid, deep } = tones.red;
  // The cuff comes first, so that the hand covers its upper edge. The finger's tip is at about
  // (40, 3), not in the middle of the box: that is the point to lay on a target.
  return {
    width: 104,
    height: 136,
    body: [
      `<defs>${vertical('skin', '#fff0da', '#ffd9b0@0.6', '#eaa974')}${vertical('cuff', light, mid, deep)}</defs>`,
      `<rect x="36" y="108" width="54" height="25" rx="6" fill="url(#cuff)" ${edge}/>`,
      path(
        'M30 14Q30 3 40 3Q50 3 50 14V47Q52 41 60 42Q68 43 68 52Q71 46 78 48Q85 50 85 58Q88 53 94 56Q100 59 98 68L95 92Q92 109 80 112H44Q33 110 25 97L8 71Q3 62 11 58Q18 55 24 63L30 70Z',
        `fill="url(#skin)" ${edge}`,
      ),
      path('M50 47V66M68 52V68M85 58V71', `fill="none" ${edge}`),
      path('M36 14Q36 8 40 8', 'fill="none" stroke="#fff" stroke-opacity=".9" stroke-width="3" stroke-linecap="round"'),
    ].join(''),
  };
}

/** Around the place to touch. */
export function targetRing(): Picture {
  // The rings have no fill of their own, so the thing to be touched stays visible through them.
  // The widest, with radius 52 and stroke 8, reaches 56 and stays inside the half box of 60.
  const ring = (radius: number, attributes: string) =>
    `<circle cx="60" cy="60" r="${radius}" fill="none" ${attributes}/>`;
  return {
    width: 120,
    height: 120,
    body: [
      `<defs>${radial('light', `${gold.light}/0`, `${gold.bright}/0.1@0.6`, `${gold.bright}/0.6`)}</defs>`,
      '<circle cx="60" cy="60" r="54" fill="url(#light)"/>',
      ring(52, `stroke="${ink.line}" stroke-opacity=".55" stroke-width="8"`),
      ring(52, `stroke="${gold.light}" stroke-width="4"`),
      ring(36, `stroke="${gold.light}" stroke-opacity=".7" stroke-width="2.5" stroke-dasharray="16 9"`),
    ].join(''),
  };
}
