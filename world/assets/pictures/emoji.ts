/*
 * Composes a yellow face from three short lists of ready-made parts: eyes, mouths and extras. The
 * number alone picks the parts, so the same number gives the same face. The order and length of
 * the lists are part of that choice, and changing either gives existing numbers other faces.
 */
import { circle, group, type Picture, path, vertical } from './svg';

const INK = '#5a2a12';
const line = `fill="none" stroke="${INK}" stroke-width="5" stroke-linecap="round"`;
const HEART = 'M0 11L-11 0Q-14 -8 -7 -10Q-2 -10 0 -5Q2 -10 7 -10Q14 -8 11 0Z';

/** The left eye, around its middle; the right one is its mirror image. */
const eyes = [
  circle(0, 0, 6.5, `fill="${INK}"`) + circle(-2, -2.5, 2.2, 'fill="#fff"'),
  path('M-9 4Q0 -9 9 4', line),
  path(HEART, 'fill="#e0352b"'),
  path('M-8 -7L6 0L-8 7', line),
  path('M-9 -3Q0 7 9 -3', line),
];

/**
 * Mouths and extras are drawn in the coordinates of the whole face, unlike the eyes, which are
 * moved into place.
 */
const mouths = [
  path('M30 60Q48 80 66 60', line),
  path('M28 56H68Q66 80 48 80Q30 80 28 56Z', `fill="#8c2318" stroke="${INK}" stroke-width="3"`) +
    path('M32 57.5H64V63H32Z', 'fill="#fff"'),
  path('M34 72Q48 56 62 72', line),
  `<ellipse cx="48" cy="68" rx="8" ry="10" fill="${INK}"/>`,
  path('M30 60Q48 74 66 60', line) + path('M46 67Q47 84 56 80Q62 76 59 65Z', 'fill="#f0607a"'),
];

const extras = [
  '',
  circle(19, 56, 8, 'fill="#ff6a4a" fill-opacity=".45"') + circle(77, 56, 8, 'fill="#ff6a4a" fill-opacity=".45"'),
  path('M74 46Q84 60 74 65Q64 60 74 46Z', 'fill="#5cc3f2" stroke="#2a7fb0" stroke-width="1.5"'),
  path('M22 26L38 30', line) + path('M74 26L58 30', line),
];

/** A round face. Each number up to a hundred has its own. */
export function emoji(id: number): Picture {
  // Extras change every 25 numbers, eyes every 5, mouths with each one. For 38 the place is 37:
  // eye 7 % 5 = 2, extra 1, mouth (37 + 7) % 5 = 4. From 101 on the faces repeat; numbers start at
  // 1.
  const place = id - 1;
  const eye = eyes[Math.floor(place / 5) % 5]!;
  return {
    width: 96,
    height: 96,
    body: [
      `<defs>${vertical('face', '#fff09a', '#ffd23e@0.5', '#f5a21c')}</defs>`,
      circle(48, 48, 44, 'fill="url(#face)" stroke="#a85c10" stroke-width="3"'),
      extras[Math.floor(place / 25) % 4]!,
      group('translate(32 42)', eye),
      group('translate(64 42) scale(-1 1)', eye),
      mouths[(place + Math.floor(place / 5)) % 5]!,
    ].join(''),
  };
}
