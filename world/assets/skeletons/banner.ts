// biome-ignore-all format: a key is a pair, and a track reads best in one line

import { says } from '../assetName';
import { fade, type Part, stroke } from '../characters/brush';
import { goldLetters } from '../pictures/sayings';
import { lightPaints } from './effect';
import type { Key } from './motion';
import { emblem } from './result';
import type { Rig } from './rig';

// biome-ignore format: a table
const banners: readonly [words: string, text: string, icon: string][] = [
  ['boss', '首领来袭', 'daemon-skull'],
  ['tower', '水晶塔', 'crystal-shine'],
  ['match', '寻找对手', 'spyglass'],
  ['', '战斗开始', 'crossed-swords'],
];

/**
 * The cloth's edges and the metal lines all rise by 22 from left to right, which keeps them
 * parallel. The box leaves 8 beyond the cloth's corners for the outline.
 */
const band: Part = {
  box: [-430, -104, 860, 208],
  art: [
    `<path d="M-430 -74L430 -96V74L-430 96Z" fill="url(#cloth)" ${stroke}/>`,
    '<path d="M-430 -60L430 -82M-430 82L430 60" fill="none" stroke="url(#metal)" stroke-width="7"/>',
    '<path d="M-430 -46L430 -68M-430 68L430 46" fill="none" stroke="url(#metal)" stroke-width="2"/>',
  ].join(''),
};
/**
 * A curve gets only halfway to its control point, so the streak is 6 thick to each side and fits
 * its box of 8.
 */
const streak: Part = { box: [-300, -8, 600, 16], art: '<path d="M-300 0Q0 -12 300 0Q0 12 -300 0Z" fill="url(#blade)"/>' };

/** Rushes in, stands and rushes out: `from` and `to` are places beside the screen. */
const rush = (from: number, to: number, late = 0): Key[] => [[late, from, 'out'], [late + 0.25, 0, 'line'], [1.65, (to - from) * 0.012, 'in'], [2, to]];

/** Announces a battle across the screen. Its animation is called like itself. */
export function bannerRig(name: string, words: readonly string[]): Rig {
  // The first match wins, so `boss` goes before `tower`. The entry with the empty word fits
  // anything and must stay last; it is also why the result is never undefined.
  const [, text, icon] = banners.find(([known]) => !known || says(words, known))!;
  const { art, width } = goldLetters(text, 104);
  // Falls from three times its size to slightly too small, then settles. At 0.2 that means 0.92 at
  // 0.38 and full size at 0.5.
  const slam = (at: number): Key[] => [[at, 3, 'in'], [at + 0.18, 0.92, 'out'], [at + 0.3, 1]];
  // Hidden until `at`, full 0.08 later, and gone 0.2 after `end`. The words are clear at 0.28 and
  // gone at 1.9, just before the motion ends at 2.
  const seen = (at: number, end: number): Key[] => [[0, 0, 'hold'], [at, 0, 'line'], [at + 0.08, 1, 'hold'], [end, 1, 'line'], [end + 0.2, 0]];
  // The band drifts by 21.6 while it stands, 1800 * 0.012, and the two streaks pass it in opposite
  // directions. The sign slams in 0.16 after the words.
  return {
    paints: [
      lightPaints('gold'),
      fade('metal', '#fff3c4', '#c47f26'),
      fade('cloth', '#c43a26', '#4a0f0d'),
    ].join(''),
    bones: [
      { name: 'root' },
      { name: 'band', parent: 'root' },
      { name: 'streak1', parent: 'root', y: 118, rotation: 1.5 },
      { name: 'streak2', parent: 'root', y: -118, rotation: 1.5 },
      { name: 'sign', parent: 'root', y: 112 },
      { name: 'zi', parent: 'root', y: -6 },
    ],
    slots: {
      band: { bone: 'band', part: band },
      streak1: { bone: 'streak1', part: streak, glow: true },
      streak2: { bone: 'streak2', part: streak, glow: true },
      sign: { bone: 'sign', part: emblem(icon, 130) },
      zi: { bone: 'zi', part: { box: [-Math.ceil(width / 2) - 14, -76, Math.ceil(width) + 28, 152], art } },
    },
    motions: {
      [name]: {
        tracks: {
          'band.x': rush(-900, 900),
          'streak1.x': [[0, 800, 'out'], [0.4, 160, 'line'], [1.65, -160, 'in'], [2, -900]],
          'streak2.x': [[0, -800, 'out'], [0.4, -160, 'line'], [1.65, 160, 'in'], [2, 900]],
          'zi.wide': slam(0.2), 'zi.tall': slam(0.2), 'zi.alpha': seen(0.2, 1.7),
          'sign.wide': slam(0.36), 'sign.tall': slam(0.36), 'sign.alpha': seen(0.36, 1.7),
        },
      },
    },
  };
}
