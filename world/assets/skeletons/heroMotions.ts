// biome-ignore-all format: a key is a pair, and a track reads best in one line
import type { Key, Motion } from './motion';

/** There and back again, `times` over `seconds`, starting at rest. */
const sway = (seconds: number, by: number, times = 1, rest = 0): Key[] =>
  Array.from({ length: times * 2 + 1 }, (_, i) => [(seconds * i) / (times * 2), rest + (i % 2 ? by : 0)]);

/** From one side to the other and back: starts at `-by`. */
const swing = (seconds: number, by: number, rest = 0): Key[] => [
  [0, rest - by],
  [seconds / 2, rest + by],
  [seconds, rest - by],
];

/**
 * Eyes stay open until `at`, are nearly shut 0.06 s later and open again 0.1 s after that:
 * `blink(1.1)` closes at 1.16 and is done at 1.26. The first and last value are both 1, so a loop
 * shows no jump, provided the motion lasts at least `at + 0.16`.
 */
const blink = (at: number): Key[] => [
  [0, 1, 'hold'],
  [at, 1, 'out'],
  [at + 0.06, 0.08, 'in'],
  [at + 0.16, 1],
];

/**
 * One breath in 1.6 s. The hip is lowest at 0.8 and the hanging things follow late: arms at 0.85,
 * weapon and mane at 0.9, cape at 0.95. The stretch tracks rest at 1 because they multiply, so
 * `hip.tall` goes 1, 0.98, 1. Each track ends on its first value, which the loop needs.
 */
const idle: Motion = {
  tracks: {
    'hip.y': sway(1.6, -6),
    'hip.tall': sway(1.6, -0.02, 1, 1),
    'hip.wide': sway(1.6, 0.015, 1, 1),
    'head.turn': sway(1.6, -2.5),
    'mane.turn': [[0, 1.5], [0.9, -3], [1.6, 1.5]],
    'cape.turn': [[0, 2], [0.95, -5], [1.6, 2]],
    'armFar.turn': [[0, 0], [0.85, -6], [1.6, 0]],
    'weapon.turn': [[0, 0], [0.9, 5], [1.6, 0]],
    'armNear.turn': [[0, 0], [0.85, 5], [1.6, 0]],
    'eyes.tall': blink(1.1),
  },
};

/**
 * Two steps in 0.56 s. The legs swing against each other, from -44 to 44 and from 44 to -44, and
 * armNear goes against legNear. The hip rises twice, at 0.14 and 0.42, just when the legs pass
 * each other, and is low when they are furthest apart. `stance.turn` has a single key, so the body
 * leans by 7 degrees throughout. A new duration has to go into every track, or the loop falls out
 * of step.
 */
const run: Motion = {
  tracks: {
    'stance.turn': [[0, -7]],
    'hip.y': sway(0.56, 12, 2),
    'hip.turn': swing(0.56, 3),
    'head.turn': swing(0.56, -3, 4),
    'mane.turn': sway(0.56, -8, 2, -14),
    'cape.turn': sway(0.56, -9, 2, -22),
    'legNear.turn': swing(0.56, 44),
    'legFar.turn': swing(0.56, -44),
    'legNear.y': sway(0.56, 9),
    'legFar.y': [[0, 9], [0.28, 0], [0.56, 9]],
    'armNear.turn': swing(0.56, -46),
    'armFar.turn': swing(0.56, 16, -16),
  },
};

/**
 * The pattern of `run` at 0.9 s a cycle, with legs reaching 25 degrees instead of 44 and no
 * lifting of the feet. The third argument shifts the middle of a swing: armFar goes from -14 to 2
 * and back, around -6.
 */
const walk: Motion = {
  tracks: {
    'hip.y': sway(0.9, 6, 2),
    'hip.turn': swing(0.9, 2, -2),
    'mane.turn': sway(0.9, -4, 2, -3),
    'cape.turn': sway(0.9, -5, 2, -6),
    'legNear.turn': swing(0.9, 25),
    'legFar.turn': swing(0.9, -25),
    'armNear.turn': swing(0.9, -24),
    'armFar.turn': swing(0.9, 8, -6),
  },
};

/** Winds up, strikes at 0.3 s, comes back with a little overshoot. */
const attack: Motion = {
  events: { hit: 0.3 },
  tracks: {
    'stance.x': [[0, 0], [0.2, -26, 'in'], [0.3, 74, 'out'], [0.46, 66], [0.75, 0]],
    'stance.wide': [[0, 1], [0.2, 0.95, 'in'], [0.3, 1.1, 'out'], [0.45, 1]],
    'stance.tall': [[0, 1], [0.2, 0.93, 'in'], [0.3, 0.97], [0.45, 1]],
    'hip.turn': [[0, 0], [0.2, 14, 'in'], [0.3, -18, 'out'], [0.46, -14], [0.75, 0]],
    'head.turn': [[0, 0], [0.2, -8], [0.3, 10], [0.75, 0]],
    'armFar.turn': [[0, 0], [0.2, 74, 'in'], [0.32, -40, 'out'], [0.48, -34], [0.75, 0]],
    'weapon.turn': [[0, 0], [0.2, 28, 'in'], [0.32, -62, 'out'], [0.48, -52], [0.75, 0]],
    'armNear.turn': [[0, 0], [0.2, 30, 'in'], [0.3, -50, 'out'], [0.75, 0]],
    'legNear.turn': [[0, 0], [0.2, 10], [0.3, -28], [0.46, -24], [0.75, 0]],
    'legFar.turn': [[0, 0], [0.2, -6], [0.3, 30], [0.46, 26], [0.75, 0]],
    'mane.turn': [[0, 0], [0.2, 8], [0.34, -26], [0.55, 10], [0.75, 0]],
    'cape.turn': [[0, 0], [0.2, 10], [0.34, -38], [0.55, 8], [0.75, 0]],
  },
};

/** Gathers light, leaps and strikes down at 0.8 s. */
const skill: Motion = {
  events: { hit: 0.8 },
  tracks: {
    'aura.alpha': [[0, 0], [0.35, 0.85], [0.7, 0.7, 'in'], [0.8, 1, 'out'], [1.2, 0]],
    'aura.wide': [[0, 0.3], [0.35, 1], [0.7, 0.8, 'in'], [0.85, 1.7], [1.2, 1.9]],
    'aura.tall': [[0, 0.3], [0.35, 1], [0.7, 0.8, 'in'], [0.85, 1.7], [1.2, 1.9]],
    'stance.y': [[0, 0], [0.35, 0, 'out'], [0.6, 120, 'in'], [0.8, 0]],
    'stance.x': [[0, 0], [0.35, -10], [0.8, 60], [0.95, 60], [1.3, 0]],
    'stance.tall': [[0, 1], [0.3, 0.86, 'out'], [0.45, 1.1], [0.72, 1.06, 'in'], [0.82, 0.8, 'spring'], [1, 1]],
    'stance.wide': [[0, 1], [0.3, 1.1, 'out'], [0.45, 0.94], [0.72, 0.96, 'in'], [0.82, 1.16, 'spring'], [1, 1]],
    'shadow.wide': [[0, 1], [0.35, 1, 'out'], [0.6, 0.6, 'in'], [0.8, 1]],
    'hip.turn': [[0, 0], [0.3, 8], [0.6, 14, 'in'], [0.8, -20], [1, -16], [1.3, 0]],
    'armFar.turn': [[0, 0], [0.35, 90], [0.66, 104, 'in'], [0.8, -46], [1, -40], [1.3, 0]],
    'weapon.turn': [[0, 0], [0.35, 0], [0.66, 20, 'in'], [0.8, -60], [1, -54], [1.3, 0]],
    'armNear.turn': [[0, 0], [0.35, -70], [0.66, -90, 'in'], [0.8, 40], [1.3, 0]],
    'legNear.turn': [[0, 0], [0.4, 0], [0.6, -46], [0.8, -22], [1, -20], [1.3, 0]],
    'legFar.turn': [[0, 0], [0.4, 0], [0.6, 36], [0.8, 28], [1, 24], [1.3, 0]],
    'mane.turn': [[0, 0], [0.5, 16], [0.75, -34], [1, 10], [1.3, 0]],
    'cape.turn': [[0, 0], [0.5, 20], [0.72, -70], [1, 10], [1.3, 0]],
  },
};

/**
 * The first keys ease `out`, so the blow lands fast and the way back to rest is slow. The width
 * springs from 0.9 a little past 1 before it settles. The eyes start almost shut, without a way
 * there, stay so until 0.28 and are open at 0.36, before the body is at rest at 0.4.
 */
const hurt: Motion = {
  tracks: {
    'stance.x': [[0, 0, 'out'], [0.08, -34], [0.4, 0]],
    'stance.wide': [[0, 1, 'out'], [0.06, 0.9, 'spring'], [0.3, 1]],
    'hip.turn': [[0, 0, 'out'], [0.08, 18], [0.4, 0]],
    'head.turn': [[0, 0, 'out'], [0.1, 14], [0.4, 0]],
    'armFar.turn': [[0, 0, 'out'], [0.1, 26], [0.4, 0]],
    'armNear.turn': [[0, 0, 'out'], [0.1, 34], [0.4, 0]],
    'mane.turn': [[0, 0], [0.14, 20], [0.4, 0]],
    'cape.turn': [[0, 0], [0.14, 20], [0.4, 0]],
    'eyes.tall': [[0, 0.15, 'hold'], [0.28, 0.15], [0.36, 1]],
  },
};

/** Thrown back, one bounce, stays down. */
const death: Motion = {
  tracks: {
    'stance.turn': [[0, 0, 'out'], [0.18, 16, 'in'], [0.5, 88], [0.62, 84, 'in'], [0.74, 90]],
    'stance.x': [[0, 0, 'out'], [0.5, 180]],
    'stance.y': [[0, 0, 'out'], [0.2, 44, 'in'], [0.5, 34, 'out'], [0.62, 50, 'in'], [0.74, 36]],
    'head.turn': [[0, 0], [0.2, -12], [0.5, 8], [0.74, 2]],
    'armFar.turn': [[0, 0], [0.3, 60], [0.74, 24]],
    'armNear.turn': [[0, 0], [0.3, 80], [0.74, -30]],
    'legNear.turn': [[0, 0], [0.3, 34], [0.74, 6]],
    'legFar.turn': [[0, 0], [0.3, 50], [0.74, -4]],
    'eyes.tall': [[0, 0.12]],
    'shadow.wide': [[0, 1], [0.6, 1.7]],
    'shadow.x': [[0, 0], [0.6, -30]],
  },
};

/**
 * One jump of 0.4 s, 60 units high, slowing towards the top and speeding up on the way down.
 * Starts in one track must lie at least 0.4 s apart to keep the keys in order of time: `hop(0.1)`
 * ends at 0.5 and `hop(0.65)` at 1.05.
 */
const hop = (from: number): Key[] => [[from, 0, 'out'], [from + 0.2, 60, 'in'], [from + 0.4, 0]];

/**
 * The other tracks are timed to the two hops: the body squats at 0.1, stretches at 0.25 and is
 * squashed at 0.5 on landing, and the shadow is narrowest at 0.3 and 0.85, the tops of the hops.
 * When a hop moves, those keys have to move too. The arms start raised, at 60 and -80, and end
 * there, so the cheer can loop.
 */
const cheer: Motion = {
  tracks: {
    'stance.y': [...hop(0.1), ...hop(0.65)],
    'stance.tall': [[0, 1], [0.1, 0.9, 'out'], [0.25, 1.07], [0.5, 0.88], [0.65, 0.92, 'out'], [0.8, 1.07], [1.05, 0.9], [1.2, 1]],
    'stance.wide': [[0, 1], [0.1, 1.07, 'out'], [0.25, 0.95], [0.5, 1.08], [0.65, 1.05, 'out'], [0.8, 0.95], [1.05, 1.07], [1.2, 1]],
    'shadow.wide': [[0.1, 1], [0.3, 0.75], [0.5, 1], [0.65, 1], [0.85, 0.75], [1.05, 1]],
    'armFar.turn': [[0, 60], [0.3, 92], [0.55, 66], [0.85, 92], [1.2, 60]],
    'armNear.turn': [[0, -80], [0.3, -130], [0.55, -90], [0.85, -130], [1.2, -80]],
    'head.turn': sway(1.2, 5, 2),
    'mane.turn': [[0, 0], [0.25, -14], [0.5, 14], [0.8, -14], [1.05, 14], [1.2, 0]],
    'cape.turn': [[0, 0], [0.25, 12], [0.45, -26], [0.8, 12], [1, -26], [1.2, 0]],
  },
};

/** Lands from above. */
const entry: Motion = {
  tracks: {
    'stance.y': [[0, 620, 'in'], [0.3, 0]],
    'stance.tall': [[0, 1.15], [0.28, 1.15, 'in'], [0.36, 0.74, 'spring'], [0.6, 1]],
    'stance.wide': [[0, 0.9], [0.28, 0.9, 'in'], [0.36, 1.2, 'spring'], [0.6, 1]],
    'shadow.wide': [[0, 0.2], [0.3, 1.1], [0.6, 1]],
    'armNear.turn': [[0, -110], [0.3, -100], [0.42, 20], [0.7, 0]],
    'cape.turn': [[0, -90], [0.3, -70], [0.5, 14], [0.7, 0]],
    'mane.turn': [[0, -30], [0.3, -30], [0.46, 16], [0.7, 0]],
  },
};

/**
 * Crouches to 0.8, then is drawn out to 1.5 of its height while the width goes to 0, which also
 * hides the aura, a child of `stance`. The shadow hangs on `root` and needs a track of its own to
 * go. No key leads back, so the figure is gone at the end.
 */
const vanish: Motion = {
  tracks: {
    'stance.tall': [[0, 1, 'out'], [0.15, 0.8, 'in'], [0.45, 1.5]],
    'stance.wide': [[0, 1, 'out'], [0.15, 1.15, 'in'], [0.45, 0]],
    'shadow.wide': [[0, 1], [0.45, 0]],
    'aura.alpha': [[0, 0], [0.2, 0.9], [0.45, 0]],
  },
};

/**
 * Sways from side to side once a second while the hip dips twice, at 0.25 and 0.75. Both legs turn
 * the same way here, unlike in `run`, as the feet stay together and the body moves over them. The
 * arms swing around raised positions: armFar from 0 to 80, armNear from -110 to -10.
 */
const dance: Motion = {
  tracks: {
    'stance.x': swing(1, 22),
    'hip.y': sway(1, -14, 2),
    'hip.turn': swing(1, 8),
    'head.turn': swing(1, -9),
    'armFar.turn': swing(1, 40, 40),
    'armNear.turn': swing(1, 50, -60),
    'legNear.turn': swing(1, -14),
    'legFar.turn': swing(1, -14),
    'mane.turn': swing(1, 12),
    'cape.turn': swing(1, 16),
  },
};

/**
 * The leg draws back to -50 at 0.2 and shoots through 130 degrees to 80 at 0.3, the moment of the
 * `hit` event. The event's time is written separately from the key's, so both must be changed
 * together.
 */
const kick: Motion = {
  events: { hit: 0.3 },
  tracks: {
    'hip.turn': [[0, 0], [0.2, -8, 'in'], [0.3, 16], [0.6, 0]],
    'legNear.turn': [[0, 0], [0.2, -50, 'in'], [0.3, 80, 'out'], [0.4, 76], [0.6, 0]],
    'armNear.turn': [[0, 0], [0.3, -50], [0.6, 0]],
    'cape.turn': [[0, 0], [0.3, -20], [0.6, 0]],
  },
};

/**
 * Two equal keys move nothing but give the animation a length of one second. With a single key at
 * 0 it would last 0 seconds.
 */
const still: Motion = { tracks: { 'hip.y': [[0, 0], [1, 0]] } };

/** Every name the game plays on a figure. */
export const heroMotions: Record<string, Motion> = {
  daiji: idle, daiji2: idle, idle, idle1: idle, idle2: idle,
  gongji: attack, gongji2: attack, gongji3: attack, attack,
  jineng: skill, skill,
  shouji: hurt, beiji: hurt, hit: hurt, hurt,
  siwang: death, die: death,
  paobu: run, paobu2: run, paobu3: run, pao: run, run, a: run, walk, yidong: walk,
  shengli: cheer, win: cheer, tiaowu: dance, tiqiu: kick,
  chuchang: entry, chuxian: entry, xiaoshi: vanish, jingzhi: still,
  pujiu1: { tracks: { 'stance.turn': [[0, 0, 'out'], [0.25, -75], [1, -75]] } },
  pujiu2: { tracks: { 'stance.turn': [[0, 0, 'out'], [0.25, 75], [1, 75]] } },
  xiadun1: { tracks: { 'stance.tall': [[0, 1, 'out'], [0.2, 0.85], [1, 0.85]] } },
  xiadun2: { tracks: { 'stance.tall': [[0, 1, 'out'], [0.2, 0.7], [1, 0.7]] } },
};
