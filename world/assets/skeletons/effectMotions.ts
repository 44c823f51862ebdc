// biome-ignore-all format: a key is a pair, and a track reads best in one line
import type { Key, Motion } from './motion';

/** Rises to its full light at `peak` and is gone at `end`. */
const flash = (start: number, peak: number, end: number): Key[] => [[start, 0, 'line'], [peak, 1, 'line'], [end, 0]];
/**
 * One stretch between two values, used for size, distance and angle alike: `grow(0, 0.5, 0.4,
 * 2.1)` gives `[[0, 0.4, 'out'], [0.5, 2.1]]`.
 */
const grow = (start: number, end: number, from: number, to: number): Key[] => [[start, from, 'out'], [end, to]];

/**
 * The rig makes its spark bones and slots from this same count, so that each spark track finds its
 * bone. It must share no factor with the 5 in `twinkle`, or several sparks would light up at once.
 */
export const sparkCount = 7;
/**
 * Spark 2 has the tightest timing, with 0.08 of delay, 0.1 to its peak and 0.1 taken off its end.
 * `end - start` must therefore exceed 0.28 to keep the keys in order; the shortest call, in
 * `slashes`, leaves 0.51.
 */
function sparksFly(start: number, end: number): Motion['tracks'] {
  const tracks: Motion['tracks'] = {};
  for (let i = 0; i < sparkCount; i++) {
    // The delay cycles through four values and the distance below through three, so the sparks do
    // not move as one ring.
    const late = start + (i % 4) * 0.04;
    // For spark 2 in `burst`, with 0.1 and 0.9, this runs from 0.18 to 0.8 and from 10 out to 178.
    tracks[`spark${i}.x`] = grow(late, end - (i % 3) * 0.05, 10, 110 + (i % 3) * 34);
    // The light goes out at the same time as the flight ends, so no spark is seen standing still.
    tracks[`spark${i}.alpha`] = flash(late, late + 0.1, end - (i % 3) * 0.05);
  }
  return tracks;
}

/** Small lights that come and go in turn; fits any loop of two seconds. */
function twinkle(reach = 1): Motion['tracks'] {
  const tracks: Motion['tracks'] = {};
  for (let i = 0; i < sparkCount; i++) {
    // Stepping by 5 modulo 7 gives the order 0, 5, 3, 1, 6, 4, 2, so neighbouring sparks do not
    // light up one after another. The last one starts at 0.1 + 6 * 0.19 = 1.24 and is dark at
    // 1.69, which leaves every spark dark where a loop of two seconds closes.
    const at = 0.1 + ((i * 5) % sparkCount) * 0.19;
    // A single key, as the spark keeps its place: 66, 84 or 102 from the centre, scaled by
    // `reach`.
    tracks[`spark${i}.x`] = [[0, (66 + (i % 3) * 18) * reach]];
    tracks[`spark${i}.alpha`] = flash(at, at + 0.2, at + 0.45);
  }
  return tracks;
}

/**
 * Both tracks hold the same array, so changing it in place would alter width and height together.
 */
const both = (bone: string, keys: Key[]): Motion['tracks'] => ({ [`${bone}.wide`]: keys, [`${bone}.tall`]: keys });

/**
 * The first and last keys match, so the loop closes without a jump. The rays turn by 360 / 7,
 * which is two of the 14 beams, and a long beam lands where a long one was; a single step would
 * put it on a short one. `opening` ends on the values this starts with, so the two join smoothly.
 */
export const steadyGlow: Motion = {
  tracks: {
    'glow.alpha': [[0, 0.7], [1, 1], [2, 0.7]],
    ...both('glow', [[0, 1.2], [1, 1.4], [2, 1.2]]),
    'rays.alpha': [[0, 0.75], [2, 0.75]],
    'rays.turn': [[0, 0, 'line'], [2, 360 / 7]],
    ...twinkle(),
  },
};

/** Around something that stays readable. */
export const faintGlow: Motion = {
  tracks: {
    'glow.alpha': [[0, 0.25], [1, 0.45], [2, 0.25]],
    'ring.alpha': [[0, 0.5], [1, 0.9], [2, 0.5]],
    ...both('ring', [[0, 0.42], [1, 0.46], [2, 0.42]]),
    ...twinkle(0.5),
  },
};

/** Of a lamp behind a window. */
export const flicker: Motion = {
  tracks: {
    'glow.alpha': [[0, 0.5], [0.4, 0.9], [0.7, 0.6], [1.3, 1], [2, 0.5]],
    ...both('glow', [[0, 0.9], [0.4, 1.1], [0.7, 1], [1.3, 1.2], [2, 0.9]]),
  },
};

/**
 * Glow, rays, ring and sparks start one after another, from 0 to 0.1, and the ring is brightest at
 * the `hit`. The gate delays these tracks by 0.6 for its own opening, so new times here shift that
 * as well.
 */
export const burst: Motion = {
  events: { hit: 0.2 },
  tracks: {
    'glow.alpha': flash(0, 0.14, 0.7),
    ...both('glow', grow(0, 0.5, 0.4, 2.1)),
    'rays.alpha': flash(0.04, 0.18, 0.8),
    'rays.turn': grow(0, 0.8, 0, 34),
    ...both('rays', grow(0.04, 0.5, 0.3, 1.35)),
    'ring.alpha': flash(0.08, 0.2, 0.75),
    ...both('ring', grow(0.08, 0.75, 0.2, 1.7)),
    ...sparksFly(0.1, 0.9),
  },
};

/** Light that bursts out and stays. */
export const opening: Motion = {
  tracks: {
    'glow.alpha': [[0, 0, 'out'], [0.2, 1], [0.6, 0.7]],
    ...both('glow', [[0, 0.3, 'out'], [0.25, 1.9], [0.6, 1.2]]),
    'rays.alpha': [[0, 0], [0.3, 1], [0.6, 0.75]],
    ...both('rays', [[0, 0.2, 'spring'], [0.5, 1]]),
    'rays.turn': [[0, -50, 'out'], [0.6, 0]],
    'ring.alpha': flash(0.05, 0.15, 0.6),
    ...both('ring', grow(0.05, 0.6, 0.2, 1.6)),
  },
};

/**
 * Starts from the alpha and size that `steadyGlow` has at the ends of its loop, so change the two
 * together.
 */
const closing: Motion = {
  tracks: {
    'glow.alpha': [[0, 0.7], [0.4, 0]],
    ...both('glow', [[0, 1.2, 'in'], [0.4, 0.3]]),
    'rays.alpha': [[0, 0.75], [0.35, 0]],
    ...both('rays', [[0, 1, 'in'], [0.4, 0.3]]),
  },
};

/**
 * The second stroke starts at 0.12, while the first is still fading until 0.34. Only the width
 * grows, so each stroke shoots out along its own length.
 */
export const slashes: Motion = {
  events: { hit: 0.14 },
  tracks: {
    'slash.alpha': flash(0, 0.08, 0.34),
    'slash.wide': grow(0, 0.2, 0.3, 1.25),
    'cross.alpha': flash(0.12, 0.2, 0.5),
    'cross.wide': grow(0.12, 0.34, 0.3, 1.25),
    'glow.alpha': flash(0.06, 0.16, 0.5),
    ...both('glow', grow(0.06, 0.4, 0.4, 1.5)),
    ...sparksFly(0.14, 0.65),
  },
};

/** To the right, until it arrives. */
export const flying: Motion = {
  tracks: {
    'bolt.alpha': [[0, 1], [0.4, 1]],
    'bolt.wide': [[0, 1], [0.2, 1.15], [0.4, 1]],
    'glow.alpha': [[0, 0.8], [0.2, 1], [0.4, 0.8]],
    ...both('glow', [[0, 0.6], [0.4, 0.6]]),
  },
};

/**
 * The sigil comes first and the column follows at 0.25, at full light on the `hit` at 0.4, when
 * the sparks leave too. Size goes on `ground` and the turn on its child `sigil`, which keeps the
 * circle flat.
 */
export const pillar: Motion = {
  events: { hit: 0.4 },
  tracks: {
    'sigil.alpha': flash(0, 0.2, 1.1),
    'sigil.turn': grow(0, 1.1, 0, 90),
    ...both('ground', grow(0, 0.35, 0.3, 1)),
    'pillar.alpha': flash(0.25, 0.4, 1),
    'pillar.wide': [[0.25, 0.2, 'out'], [0.42, 1.3], [1, 0.1]],
    'glow.alpha': flash(0.3, 0.42, 1),
    ...both('glow', grow(0.3, 0.8, 0.6, 2)),
    ...sparksFly(0.4, 1.1),
  },
};

/** The circle on the ground turns and waits. */
export const circleRests: Motion = {
  tracks: {
    'sigil.alpha': [[0, 0.75], [2, 1], [4, 0.75]],
    'sigil.turn': [[0, 0, 'line'], [4, 60]],
    'glow.alpha': [[0, 0.25], [2, 0.45], [4, 0.25]],
    ...both('glow', [[0, 1.6], [2, 1.9], [4, 1.6]]),
    ...twinkle(),
  },
};

/** It spins up, and a pillar of light brings whoever was called. */
export const circleSummons: Motion = {
  events: { hit: 1.2 },
  tracks: {
    'sigil.alpha': [[0, 0.75, 'out'], [0.4, 1], [1.6, 1], [2, 0.75]],
    'sigil.turn': [[0, 0, 'in'], [1.2, 480, 'out'], [2, 600]],
    ...both('ground', [[0, 1, 'in'], [1.1, 0.82, 'out'], [1.3, 1.2], [2, 1]]),
    'pillar.alpha': flash(1, 1.2, 1.9),
    'pillar.wide': [[1, 0.2, 'out'], [1.22, 1.8], [1.9, 0.1]],
    'pillar.tall': [[1, 1.2], [1.9, 1.6]],
    'ring.alpha': flash(1.1, 1.25, 1.9),
    ...both('ring', grow(1.1, 1.9, 0.3, 2.2)),
    'glow.alpha': [[0, 0.25, 'in'], [1.2, 1, 'out'], [2, 0.25]],
    ...both('glow', [[0, 1.6, 'in'], [1.2, 2.8, 'out'], [2, 1.6]]),
    'rays.alpha': flash(1.05, 1.25, 1.9),
    'rays.turn': grow(1.05, 1.9, 0, 40),
    ...both('rays', grow(1.05, 1.6, 0.4, 1.8)),
    ...sparksFly(1.1, 1.9),
  },
};

/** The names that the game's screens play once, and those that they leave running. */
const onceNames = `animation idle idle1 idle_1 idle1_1 idle2_1 idle3_1 idle4_1 idle5_1 idle6_1 idle7_1 start hit attack gongji kaiqi kaiqi1 kaiqi2 kaiqi3 kaiqi4 kaiqi5
  dakai dakai2 chuxian tupo bao1 bao2 baozha shouji jineng pk gxhd_1 jlyl_1 tx_fcdc tx_gxhd ui_jfcc ui_yxxs ui_jbdc ui_jcjb ui_good ui_miss ui_ljtl ui_dl ui_cwqn ui_qx
  chui deng1 deng2 deng3 ui_lv ui_hong ui_zi`;
const steadyNames = `loop idle2 idle3 idle4 idle5 idle6 idle7 idle8 idle_2 idle1_2 idle2_2 idle3_2 idle4_2 idle5_2 idle6_2 idle7_2 daiji jingzhi jingzhi1 jingzhi2
  jingzhi3 jingzhi4 jingzhi5 xunhuan gxhd_2 jlyl_2 jdt_h jdt_l ui_yg ui_xx ui_jblj ui_jdt ui_feng ui_qqtz ui_txdz`;

/**
 * Many names share one motion object, so a change made through one name would show under the
 * others.
 */
export function effectMotions(once: Motion, steady = steadyGlow, end = closing): Record<string, Motion> {
  // The split takes any run of white space, which lets the lists wrap over lines. A space at
  // either end of a list would add a motion with an empty name.
  const all = (names: string, motion: Motion) => names.split(/\s+/).map(name => [name, motion] as const);
  // If a name stood in two lists, the later list would win.
  return Object.fromEntries([
    ...all(onceNames, once),
    ...all(steadyNames, steady),
    ...all('end xiaoshi guanbi guanbi2', end),
  ]);
}
