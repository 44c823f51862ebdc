/*
 * Draws what tells a skill's kind apart: a rim laid over its picture, and a small plate that names
 * the kind. Both turn the kind into a tone and take their colours from `tones`; the plate is drawn
 * blank first and the word is set on top. Being locked greys both, yet the plate keeps the word of
 * its kind.
 */
import { lettering } from './lettering';
import { ink, type ToneName, tones } from './palette';
import { inCorners, inner, type Picture, path, vertical } from './svg';

const size = 110;

export type SkillLook = 'action' | 'passive' | 'awakened' | 'locked';

/**
 * Typed by `SkillLook`, so a new look won't compile until it has a tone here.
 */
const frameTones: Record<SkillLook, ToneName> = { action: 'gold', passive: 'blue', awakened: 'pink', locked: 'grey' };

/** Laid over a skill's picture: the rim tells what kind of skill it is. A locked one lies in the dark. */
export function skillFrame(look: SkillLook): Picture {
  const { light, mid, deep, edge } = tones[frameTones[look]];
  // A stroke lies half on either side of its outline. At inset 5 the dark one, 9 wide, covers 0.5
  // to 9.5 and the rim, 6 wide, covers 2 to 8, so 1.5 of dark stays visible on both sides as long
  // as the wider one is painted first.
  const line = (inset: number, radius: number, stroke: string, width: number) =>
    inner(size, size, inset, radius, `fill="none" stroke="${stroke}" stroke-width="${width}"`);
  const hook = path(
    'M3 32V15Q3 3 15 3H32L25 11H16Q11 11 11 16V25Z',
    `fill="url(#rim)" stroke="${ink.line}" stroke-width="1.5"`,
  );
  const stud = path('M15 3L27 15L15 27L3 15Z', `fill="url(#rim)" stroke="${ink.line}" stroke-width="2"`);
  // Borders of 36 hold the corner pieces, whose points lie within 32, so stretching leaves them in
  // shape.
  return {
    width: size,
    height: size,
    borders: [36, 36, 36, 36],
    body: [
      `<defs>${vertical('rim', light, `${mid}@0.5`, deep)}</defs>`,
      look === 'locked' ? inner(size, size, 5, 12, `fill="${ink.line}" fill-opacity=".62"`) : '',
      line(5, 13, ink.line, 9),
      line(5, 13, 'url(#rim)', 6),
      line(8.5, 10, edge, 1.5),
      look === 'awakened' ? inCorners(size, size, stud) : '',
      look === 'action' ? inCorners(size, size, hook) : '',
      look === 'locked' ? padlock : '',
    ].join(''),
  };
}

/**
 * Set only after the code above it has loaded, so `skillFrame` can draw a locked skill once the
 * module is ready, not during its loading.
 */
const padlock = [
  `<g stroke="${ink.line}" stroke-width="3" stroke-linejoin="round">`,
  '<path d="M43 52V42A12 12 0 0 1 67 42V52" fill="none" stroke-width="11"/>',
  '<path d="M43 52V42A12 12 0 0 1 67 42V52" fill="none" stroke="#d8dde6" stroke-width="5.500"/>',
  '<rect x="36" y="50" width="38" height="29" rx="5" fill="#e8c268"/><circle cx="55" cy="62" r="4" fill="#3a2412" stroke="none"/><path d="M55 62V70" stroke="#3a2412"/></g>',
].join('');

const markTexts: Record<string, readonly [text: string, tone: ToneName]> = {
  action: ['主动', 'red'],
  passive: ['被动', 'blue'],
  awakened: ['觉醒', 'pink'],
};

/** A small plate that says the same in words; grey on a locked skill. */
export function skillMark(words: readonly string[]): Picture {
  // The first word with an entry wins, and without one it is `action`: `['locked', 'passive']`
  // reads 被动, `['locked']` alone reads 主动.
  const [text, tone] = markTexts[words.find(word => markTexts[word]) ?? 'action']!;
  const colour = words.includes('locked') ? 'grey' : tone;
  const { d } = lettering(text, 20);
  const plate = colourPlate(colour);
  const { edge } = tones[colour];
  return {
    ...plate,
    body: [
      plate.body,
      `<path d="${d}" transform="translate(28 22)" fill="#fff" stroke="${edge}" stroke-width="3.500" paint-order="stroke" stroke-linejoin="round"/>`,
    ].join(''),
  };
}

export function colourPlate(tone: ToneName): Picture {
  const { light, mid, deep } = tones[tone];
  return {
    width: 56,
    height: 30,
    borders: [12, 12, 12, 12],
    body: [
      `<defs>${vertical('plate', light, `${mid}@0.3`, deep)}</defs>`,
      inner(56, 30, 1.5, 8, `fill="url(#plate)" stroke="${ink.line}" stroke-width="2.500"`),
    ].join(''),
  };
}
