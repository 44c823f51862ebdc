/*
 * Draws the SVG bodies of item cells, rims, glows and sockets for stones. The functions take their
 * colours from the palette by grade or by tone name, stack their shapes from the lowest layer to
 * the top, and return them with the size of the picture. The cell pictures share one square size,
 * so they can be laid over one another. Gradient ids such as `rim` and `back` are defined anew in
 * several pictures, so two bodies joined in one document would clash.
 */
import { gold, ink, qualityTones, rainbow, type ToneName, tones } from './palette';
import { circle, diagonal, group, inCorners, inner, type Picture, path, radial, vertical } from './svg';

const size = 110;
const corners = (piece: string) => inCorners(size, size, piece);
/** Amounts and stars stand at the lower edge. */
const upperCorners = (piece: string) => piece + group(`translate(${size} 0) scale(-1 1)`, piece);

/** The cell behind an item: the better the grade, the richer the rim. `grade` is 1 to 8. */
export function qualityFrame(grade: number): Picture {
  // Grades count from 1 but the list from 0. A grade outside the list falls back to white, so 0
  // gives a white cell and no error.
  const { light, mid, deep, edge } = tones[qualityTones[grade - 1] ?? 'white'];
  const shining = grade === 8;
  // The rainbow's first colour is given again at the end, so the rim closes in the colour it began
  // with.
  const rim = shining
    ? diagonal('rim', ...rainbow, rainbow[0]!)
    : vertical('rim', light, `${mid}@0.4`, `${deep}@0.85`, mid);
  const back = shining ? ['#8a6a2c', '#3a2412@0.6', '#1c110c'] : [mid, `${deep}@0.55`, edge];
  const stud =
    path('M14 6L22 14L14 22L6 14Z', `fill="${shining ? '#fff' : light}" stroke="${edge}" stroke-width="1.5"`) +
    path('M14 9L18 13H10Z', 'fill="#fff" fill-opacity=".8"');
  // The hook reaches 27 units from the corner and the stud 22, both less than the 32 given in
  // `borders`.
  const hook = path(
    'M5 27V13Q5 5 13 5H27L22 10H14Q10 10 10 14V22Z',
    `fill="${gold.bright}" stroke="${edge}" stroke-width="1"`,
  );
  // Each plate is set deeper than the one before and hides all but a ring of it: ink shows from
  // 0.75 to 2, the rim from 2 to 7, the edge colour from 7 to 8.5. Studs come after hooks because
  // they lie on them.
  return {
    width: size,
    height: size,
    borders: [32, 32, 32, 32],
    body: [
      `<defs>${rim}${radial('back', ...back)}</defs>`,
      inner(size, size, 0.75, 14, `fill="${ink.line}"`),
      inner(size, size, 2, 13, 'fill="url(#rim)"'),
      inner(size, size, 7, 9, `fill="${edge}"`),
      inner(size, size, 8.5, 8, 'fill="url(#back)"'),
      inner(size, size, 11.5, 6, `fill="none" stroke="${light}" stroke-opacity=".5"`),
      grade >= 4 ? upperCorners(hook) : '',
      grade >= 6 ? upperCorners(stud) : '',
    ].join(''),
  };
}

/** A frame laid over something: only the rim is drawn. */
export function rimFrame(grade: number): Picture {
  // A grade outside the list turns gold here, not white as in `qualityFrame`.
  const { light, mid, deep, edge } = tones[qualityTones[grade - 1] ?? 'gold'];
  const line = (inset: number, radius: number, stroke: string, width: number) =>
    inner(size, size, inset, radius, `fill="none" stroke="${stroke}" stroke-width="${width}"`);
  const leaf = path(
    'M4 34Q0 4 34 4Q22 10 18 18Q10 22 4 34Z',
    `fill="url(#rim)" stroke="${ink.line}" stroke-width="1.5"`,
  );
  // The two wide strokes follow one outline, 9 of ink under 6 of colour, which leaves 1.5 of ink
  // on either side.
  return {
    width: size,
    height: size,
    borders: [36, 36, 36, 36],
    body: [
      `<defs>${vertical('rim', light, `${mid}@0.5`, deep)}</defs>`,
      line(5, 12, ink.line, 9),
      line(5, 12, 'url(#rim)', 6),
      line(8.5, 9, edge, 1.5),
      corners(leaf),
    ].join(''),
  };
}

/** Light behind a precious thing. */
export function flare(name: ToneName): Picture {
  const { light, mid } = tones[name];
  // Twelve beams 30 degrees apart close the circle. Their gradient is measured from the common
  // centre and is spent at 78, so the long beams fade out fully, while the short ones stop at 58
  // with about a quarter of their light left.
  const beams = Array.from(
    { length: 12 },
    (_, i) => `<path d="M0 0L-9 ${i % 2 ? -58 : -78}H9Z" transform="rotate(${i * 30})"/>`,
  );
  return {
    width: 160,
    height: 160,
    body: [
      `<defs>${radial('glow', `${light}/0.9`, `${mid}/0.4@0.45`, `${mid}/0`)}<radialGradient id="beam" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="78"><stop stop-color="${light}"/><stop offset="1" stop-color="${light}" stop-opacity="0"/></radialGradient></defs>`,
      '<circle cx="80" cy="80" r="80" fill="url(#glow)"/>',
      `<g transform="translate(80 80)" fill="url(#beam)" fill-opacity=".7">${beams.join('')}</g>`,
    ].join(''),
  };
}

/** The glow around what is chosen. */
export function selection(): Picture {
  const line = (inset: number, width: number, opacity: number) =>
    inner(
      size,
      size,
      inset,
      12,
      `fill="none" stroke="${gold.bright}" stroke-width="${width}" stroke-opacity="${opacity}"`,
    );
  const hook = path(
    'M4 30V14Q4 4 14 4H30',
    `fill="none" stroke="${gold.light}" stroke-width="6" stroke-linecap="round"`,
  );
  // Three strokes on one line make the glow, the widest and faintest first. It spans insets 0.5 to
  // 15.5, so it just stays inside the picture.
  return {
    width: size,
    height: size,
    borders: [36, 36, 36, 36],
    body: [line(8, 15, 0.16), line(8, 9, 0.3), line(8, 3.5, 1), corners(hook)].join(''),
  };
}

/** A round hollow for a stone of that colour; around the chosen one there is light. */
export function socket(name: ToneName, chosen = false): Picture {
  const { light, mid, deep, edge } = tones[name];
  const ring = (radius: number, stroke: string, width: number, more = '') =>
    circle(48, 48, radius, `fill="none" stroke="${stroke}" stroke-width="${width}" ${more}`);
  const hollow = [
    circle(48, 48, 41, `fill="url(#hollow)" stroke="${ink.line}" stroke-width="2"`),
    ring(37, 'url(#rim)', 5),
    ring(33.5, edge, 1.5),
  ];
  // The widest ring ends at 41 + 6 = 47, inside the half width of 48.
  const glow = [
    ring(41, light, 12, 'stroke-opacity=".25"'),
    ring(41, light, 7, 'stroke-opacity=".5"'),
    ring(41, '#fff', 3),
  ];
  // The chosen picture holds the rings of light instead of the hollow, so its middle stays clear.
  return {
    width: 96,
    height: 96,
    body: [
      `<defs>${radial('hollow', '#120a08', '#1b1210@0.7', edge)}${vertical('rim', light, `${mid}@0.5`, deep)}</defs>`,
      ...(chosen ? glow : hollow),
    ].join(''),
  };
}

/** An empty cell. */
export function emptyCell(): Picture {
  return {
    width: size,
    height: size,
    borders: [32, 32, 32, 32],
    body: [
      `<defs>${vertical('back', '#1a110e', '#33241c')}</defs>`,
      inner(size, size, 1, 13, `fill="url(#back)" stroke="${gold.deep}" stroke-width="2"`),
      inner(size, size, 6, 9, 'fill="none" stroke="#6d5039" stroke-width="1.2"'),
    ].join(''),
  };
}
