// biome-ignore-all format: a key is a pair, and a track reads best in one line
import { fade, line, type Part, stroke } from '../characters/brush';
import { iconShape } from '../pictures/iconSet';
import { goldLetters } from '../pictures/sayings';
import { effectRig, lightPaints } from './effect';
import { effectMotions, opening, steadyGlow } from './effectMotions';
import type { Key, Motion } from './motion';
import type { Rig } from './rig';

/**
 * The icon is laid out around (256, 256) in a square of 512, then moved to the origin and scaled.
 * The outline's width is divided by that scale to stay 12 units at any size: at 96 the scale is
 * 0.1875 and the width 64, which gives 12 again. Half of it lies outside the shape, within the
 * box's margin of 12. The default fill needs a gradient called `metal` in the rig's paints.
 */
export const emblem = (icon: string, size: number, fill = 'url(#metal)'): Part => {
  const shape = iconShape(icon, line);
  return {
    box: [-size / 2 - 12, -size / 2 - 12, size + 24, size + 24],
    art: `<g transform="scale(${size / 512}) translate(-256 -256)"><g stroke="${line}" stroke-width="${(12 * 512) / size}" stroke-linejoin="round" stroke-linecap="round">${shape}</g>${iconShape(icon, fill)}</g>`,
  };
};

/**
 * The tails come first, so the middle piece covers their inner ends: they reach in to 170, and it
 * starts at 196. The colours come from the ids `dark`, `cloth` and `metal`, which lets one drawing
 * serve victory and defeat.
 */
const ribbon: Part = {
  box: [-246, -56, 492, 124],
  art: [
    `<path d="M-240 -14L-170 -20V56L-240 62L-214 22ZM240 -14L170 -20V56L240 62L214 22Z" fill="url(#dark)" ${stroke}/>`,
    `<path d="M-196 -40Q0 -62 196 -40V44Q0 22 -196 44Z" fill="url(#cloth)" ${stroke}/>`,
    '<path d="M-190 -30Q0 -52 190 -30M-190 34Q0 12 190 34" fill="none" stroke="url(#metal)" stroke-width="5"/>',
  ].join(''),
};

/**
 * Grows from `from` to full size in 0.34 s, going a little beyond it on the way because of the
 * spring.
 */
const pop = (at: number, from = 0): Key[] => [[at, from, 'spring'], [at + 0.34, 1]];
/**
 * The key at 0 is needed: before a track's first key the slot would show at its rest opacity,
 * which is 1. `appear(0.3)` hides it until 0.3 and has it fully there at 0.4.
 */
const appear = (at: number): Key[] => [[0, 0, 'hold'], [at, 0, 'line'], [at + 0.1, 1]];

/** What the shared celebration can carry above its ribbon; each screen switches the bones of the others off. */
const signs = {
  // Each key serves as the name of a bone, a slot and the tracks. The values are functions, so a
  // sign is drawn only when a rig asks for it.
  gougou: () => emblem('check-mark', 96, '#8be05a'),
  chongwu: () => emblem('paw-print', 96),
  yugang: () => emblem('circling-fish', 96),
};

/** The herald of result screens: a wreath, a ribbon and what it says. */
export function resultRig(text: string, won: boolean, withSigns = false): Rig {
  // Without signs this list is empty, and their bones, slots and tracks all drop out together.
  const carried = withSigns ? Object.entries(signs) : [];
  const light = effectRig('shine', won ? 'gold' : 'blue');
  const { art, width } = goldLetters(text, 84, !won);
  // Things arrive one after another: wreath at 0.05, ribbon at 0.16, `zi` at 0.3, signs at 0.4.
  // `zi` falls from 2.4 times its size to 0.94 at 0.48, and the whole group gives way by 8 units
  // at 0.5, as if struck. Spreading `false` adds nothing, so a defeat goes without the opening
  // light.
  const once: Motion = {
    tracks: {
      ...(won && opening.tracks),
      'wreath.wide': pop(0.05, 0.2), 'wreath.tall': pop(0.05, 0.2), 'wreath.alpha': appear(0.02),
      'ribbon.wide': pop(0.16, 0.1), 'ribbon.alpha': appear(0.14),
      'zi.wide': [[0.3, 2.4, 'in'], [0.48, 0.94, 'out'], [0.6, 1]], 'zi.tall': [[0.3, 2.4, 'in'], [0.48, 0.94, 'out'], [0.6, 1]], 'zi.alpha': appear(0.3),
      ...Object.fromEntries(carried.flatMap(([sign]) => [[`${sign}.wide`, pop(0.4)], [`${sign}.tall`, pop(0.4)], [`${sign}.alpha`, appear(0.4)]])),
      'all.y': [[0.4, 0], [0.5, -8, 'out'], [0.7, 0], [1, 0]],
    },
  };
  // Starts and ends at height 0 so that it can loop. The single alpha keys put each part at full
  // opacity at once, even when the entrance was cut short.
  const steady: Motion = {
    tracks: {
      ...(won && steadyGlow.tracks),
      'all.y': [[0, 0], [1, won ? 7 : 3], [2, 0]],
      ...Object.fromEntries(['wreath', 'ribbon', 'zi', ...carried.map(([sign]) => sign)].map(name => [`${name}.alpha`, [[0, 1]] as Key[]])),
    },
  };
  // Wreath, ribbon, `zi` and signs are children of `all`, so two tracks shrink the lot to nothing
  // in 0.25 s.
  const leave: Motion = { tracks: { 'all.wide': [[0, 1, 'in'], [0.25, 0]], 'all.tall': [[0, 1, 'in'], [0.25, 0]] } };
  const place = (name: string, x: number, y: number) => ({ name, parent: 'all', x, y });
  return {
    paints: [
      lightPaints(won ? 'gold' : 'blue'),
      won ? fade('metal', '#fff3c4', '#c47f26') : fade('metal', '#e4e9f2', '#77839a'),
      won ? fade('cloth', '#e25238', '#8c1f16') : fade('cloth', '#5d6b86', '#2c3448'),
      won ? fade('dark', '#9c2a1c', '#56110d') : fade('dark', '#3c4660', '#1c2233'),
    ].join(''),
    bones: [
      ...light.bones,
      { name: 'all', parent: 'root' },
      place('wreath', 0, 34),
      place('ribbon', 0, -18),
      place('zi', 0, 2),
      ...carried.map(([sign]) => place(sign, 0, 108)),
    ],
    slots: {
      ...light.slots,
      wreath: { bone: 'wreath', part: emblem(won ? 'laurels' : 'broken-shield', won ? 300 : 220) },
      ribbon: { bone: 'ribbon', part: ribbon },
      zi: { bone: 'zi', part: { box: [-Math.ceil(width / 2) - 12, -62, Math.ceil(width) + 24, 124], art } },
      ...Object.fromEntries(carried.map(([sign, draw]) => [sign, { bone: sign, part: draw() }])),
    },
    motions: effectMotions(once, steady, leave),
  };
}
