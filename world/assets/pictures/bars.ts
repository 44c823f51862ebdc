/*
 * Draws the parts of progress bars and sliders as SVG markup, each from shapes laid over one
 * another, outermost first. Every function writes its own gradients into the picture, so an id
 * such as `body` stands for other colours in each of them.
 */
import { gold, ink, type ToneName, tones } from './palette';
import { inner, type Picture, rect, vertical } from './svg';

/** The trough of a progress bar. */
export function barTrough(): Picture {
  // Inset and radius of each box add up to 15, half the height (0.5 + 14.5, 4 + 11), so the ends
  // stay half circles and the rim keeps one width.
  const [width, height] = [120, 30];
  return {
    width,
    height,
    borders: [18, 12, 18, 12],
    body: [
      `<defs>${vertical('rim', gold.bright, gold.deep)}${vertical('body', '#0f0807', '#34231b')}</defs>`,
      inner(width, height, 0.5, 14.5, `fill="${ink.line}"`),
      inner(width, height, 1.5, 13.5, 'fill="url(#rim)"'),
      inner(width, height, 4, 11, 'fill="url(#body)"'),
    ].join(''),
  };
}

/** What fills the trough. It has no rim, so that it may be cut anywhere. */
export function barFill(name: ToneName): Picture {
  const { light, mid, deep, edge } = tones[name];
  // The radius of 11 is half the height and equals the side borders, so the round ends lie within
  // them and 90 - 22 = 68 is left to stretch.
  const [width, height] = [90, 22];
  return {
    width,
    height,
    borders: [11, 8, 11, 8],
    body: [
      `<defs>${vertical('body', light, `${mid}@0.5`, deep)}</defs>`,
      inner(width, height, 0, 11, `fill="${edge}"`),
      inner(width, height, 1, 10, 'fill="url(#body)"'),
      rect(6, 3.5, width - 12, 5, 2.5, 'fill="#fff" fill-opacity=".5"'),
    ].join(''),
  };
}

/** The knob of a slider. */
export function knob(): Picture {
  return {
    width: 48,
    height: 48,
    body: [
      `<defs>${vertical('rim', gold.light, gold.mid, gold.deep)}${vertical('body', tones.red.light, tones.red.mid, tones.red.deep)}</defs>`,
      `<circle cx="24" cy="24" r="23" fill="${ink.line}"/><circle cx="24" cy="24" r="21.5" fill="url(#rim)"/>`,
      `<circle cx="24" cy="24" r="12" fill="${ink.line}"/><circle cx="24" cy="24" r="10.5" fill="url(#body)"/>`,
      '<ellipse cx="24" cy="19" rx="5.5" ry="3" fill="#fff" fill-opacity=".6"/>',
    ].join(''),
  };
}
