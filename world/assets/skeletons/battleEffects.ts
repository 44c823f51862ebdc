// biome-ignore-all format: a key is a pair, and a track reads best in one line
import { fade, line, type Part } from '../characters/brush';
import { type ToneName, tones } from '../pictures/palette';
import { round } from '../pictures/svg';
import { lightPaints } from './effect';
import type { Key, Motion } from './motion';
import type { Bone, Rig, Slot } from './rig';

/** Thinner than that of figures, which are drawn larger. */
const stroke = `stroke="${line}" stroke-width="3" stroke-linejoin="round"`;
const glow: Part = { box: [-64, -64, 128, 128], art: '<circle r="63" fill="url(#glow)"/>' };

/**
 * A part's origin lies on its bone, and it turns and stretches about that point. Flame and ice
 * stand on it and so grow upwards, while the arrow has its tip there. A box gives left, top, width
 * and height and has to hold the outline too: the flame's goes 4 below its foot.
 */
const parts = {
  /** Its tip is what arrives. */
  arrow: { box: [-92, -14, 96, 28], art: `<path d="M-84 -3H-14V3H-84Z" fill="#d9ac7c" ${stroke}/><path d="M-90 -11L-70 -3V3L-90 11L-80 0Z" fill="url(#body)" ${stroke}/><path d="M-22 -11L2 0L-22 11L-16 0Z" fill="#e8eef2" ${stroke}/>` },
  streak: { box: [-190, -9, 160, 18], art: '<path d="M-190 0L-40 -8Q-30 0 -40 8Z" fill="url(#blade)"/>' },
  orb: { box: [-78, -30, 112, 60], art: `<path d="M-76 4Q-40 -34 4 -27A27 27 0 1 1 4 27Q-18 28 -34 18L-46 20L-44 10Z" fill="url(#body)" ${stroke}/><circle cx="6" r="14" fill="#fff" fill-opacity=".85"/>` },
  crescent: { box: [-46, -66, 62, 132], art: `<path d="M-44 -64Q28 0 -44 64Q-8 0 -44 -64Z" fill="url(#body)" ${stroke}/><path d="M-24 -36Q4 0 -24 36Q-10 0 -24 -36Z" fill="#fff" fill-opacity=".8"/>` },
  flame: { box: [-36, -124, 72, 128], art: `<path d="M0 0Q-34 -6 -30 -42Q-27 -62 -12 -74Q-12 -56 -2 -52Q-10 -92 12 -122Q10 -84 26 -62Q42 -14 0 0Z" fill="url(#body)" ${stroke}/><path d="M2 -4Q-16 -10 -12 -30Q-2 -36 4 -58Q18 -36 16 -20Q12 -6 2 -4Z" fill="#fff6c8"/>` },
  ice: { box: [-28, -132, 56, 136], art: `<path d="M-24 0L-18 -72L4 -128L22 -60L24 0Z" fill="url(#body)" ${stroke}/><path d="M-10 -4L-8 -70L4 -112L2 -4Z" fill="#fff" fill-opacity=".6"/>` },
  claw: { box: [-110, -26, 220, 52], art: `<path d="M-108 20Q-10 -34 108 -14Q0 -12 -108 20Z" fill="url(#body)" ${stroke}/><path d="M-60 2Q0 -20 66 -15Q0 -13 -60 2Z" fill="#fff" fill-opacity=".8"/>` },
  dome: { box: [-92, -92, 184, 184], art: '<circle r="88" fill="url(#film)"/><circle r="86" fill="none" stroke="url(#rim)" stroke-width="6"/><path d="M-62 -34Q-44 -66 -10 -72" fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round" stroke-opacity=".9"/>' },
  cross: { box: [-22, -22, 44, 44], art: `<path d="M-7 -19H7V-7H19V7H7V19H-7V7H-19V-7H-7Z" fill="url(#body)" ${stroke}/>` },
  rock: { box: [-24, -22, 48, 44], art: `<path d="M-20 10L-14 -14L6 -19L20 -4L14 17L-8 19Z" fill="url(#body)" ${stroke}/>` },
  dust: { box: [-110, -32, 220, 64], art: '<ellipse rx="108" ry="30" fill="url(#film)"/>' },
  star: { box: [-16, -16, 32, 32], art: `<path d="M0 -13L4 -4L13 -3L6 3L8 12L0 7L-8 12L-6 3L-13 -3L-4 -4Z" fill="url(#body)" ${stroke}/>` },
  puff: { box: [-46, -40, 92, 80], art: `<path d="M-24 30Q-46 26 -40 4Q-40 -14 -20 -14Q-14 -38 10 -34Q30 -32 30 -12Q46 -4 42 14Q36 32 16 30Q-4 38 -24 30Z" fill="url(#body)" ${stroke}/>` },
} satisfies Record<string, Part>;

/**
 * Defines `body` and `film` here; the other ids used by the parts are left to `lightPaints`. The
 * film is clear in the middle and darkest at the rim, which makes the dome look hollow.
 */
const paints = (name: ToneName) => {
  const { light, mid, deep } = tones[name];
  return `${lightPaints(name)}${fade('body', light, mid)}<radialGradient id="film"><stop stop-color="${light}" stop-opacity="0"/><stop offset=".7" stop-color="${mid}" stop-opacity=".12"/><stop offset="1" stop-color="${deep}" stop-opacity=".35"/></radialGradient>`;
};

/**
 * Fades in over 0.05 and out over the last 0.15, so the span must be longer than 0.2 for the times
 * to stay in order. From 0.04 to 0.46 it is full at 0.09 and begins to fade at 0.31.
 */
const seen = (from: number, to: number): Key[] => [[from, 0, 'line'], [from + 0.05, 1, 'hold'], [to - 0.15, 1], [to, 0]];
/**
 * Even growth: both channels share one list of keys, which therefore must not be changed for one
 * of them alone.
 */
const size = (bone: string, keys: Key[]): Motion['tracks'] => ({ [`${bone}.wide`]: keys, [`${bone}.tall`]: keys });
/**
 * The same for a `Move`, where `several` adds the bone's name.
 */
const grown = (keys: Key[]) => ({ wide: keys, tall: keys });
/**
 * Flares up until `at`, then fades by `end` while it still widens by a fifth. `at` must lie
 * between 0 and `end`.
 */
const light = (at: number, end: number, most: number): Motion['tracks'] => ({
  'glow.alpha': [[0, 0], [at, 0.9, 'out'], [end, 0]],
  ...size('glow', [[0, 0.5], [at, most, 'out'], [end, most * 1.2]]),
});

type Place = Partial<Omit<Bone, 'name'>>;
/** What the piece does that begins `late` seconds after the first one. */
type Move = (late: number, i: number) => Partial<Record<'x' | 'y' | 'turn' | 'wide' | 'tall' | 'alpha', Key[]>>;

/** Several of one part, each a little later than the one before. */
function several(part: Part, places: readonly Place[], move: Move, more: Motion['tracks'] = {}): Omit<Rig, 'paints'> {
  // `rising`, `dome` and `stars` write tracks to these names by hand, so the pattern must stay the
  // same there.
  const names = places.map((_, i) => `piece${i}`);
  // Pieces start out invisible, so a move has to bring an `alpha` track for them to appear.
  const slots = names.map((name): [string, Slot] => [name, { bone: name, part, alpha: 0 }]);
  const tracks: Motion['tracks'] = { ...more };
  names.forEach((name, i) => {
    // Piece 4 starts at 0.16. The cast merely satisfies the type of the track names; the channel
    // may be any that `Move` allows.
    for (const [channel, keys] of Object.entries(move(i * 0.04, i))) tracks[`${name}.${channel as 'x'}`] = keys;
  });
  return {
    bones: [{ name: 'root' }, { name: 'glow', parent: 'root' }, ...places.map((place, i) => ({ name: names[i]!, parent: 'root', ...place }))],
    slots: { glow: { bone: 'glow', part: glow, glow: true, alpha: 0 }, ...Object.fromEntries(slots) },
    motions: { animation: { tracks } },
  };
}

/** To the right, until it arrives. */
function flying(part: Part, flicker: number): Omit<Rig, 'paints'> {
  // Just flickers on the spot; nothing here carries it to its target. The keys at 0 and 0.2 are
  // equal, so the loop has no jump.
  const loop: Motion = { tracks: {
    'thing.tall': [[0, 1], [0.1, 1 - flicker], [0.2, 1]],
    'streak.wide': [[0, 1], [0.1, 0.8], [0.2, 1]],
  } };
  return {
    bones: [{ name: 'root' }, { name: 'streak', parent: 'root' }, { name: 'thing', parent: 'root' }],
    slots: { streak: { bone: 'streak', part: parts.streak, glow: true }, thing: { bone: 'thing', part } },
    motions: { loop, animation: loop },
  };
}

const sizes = (scale: number): Place => ({ scaleX: scale, scaleY: scale });

/** Out of the ground, the middle one highest. It can stay, smaller, around somebody's feet. */
function rising(part: Part, stays: number, flicker: number): Omit<Rig, 'paints'> {
  // From the outer pieces to the middle one, each is larger, lower and later: the scale climbs
  // from 0.7 to 1.02. The tilt shrinks towards the middle, from 13 at -52 to 0.
  const rig = several(
    part,
    [-52, 50, -28, 28, 0].map((x, i) => ({ x, y: i * -5, rotation: x * -0.25, ...sizes(0.7 + i * 0.08) })),
    late => ({
      alpha: seen(late, late + stays),
      tall: [[late, 0.1, 'spring'], [late + 0.22, 1.15], [late + stays, 0.7]],
    }),
    light(0.15, stays, 1.7),
  );
  const loop: Motion = { tracks: {} };
  for (let i = 0; i < 5; i++) {
    // With a flicker of 0.15, even pieces stretch from 0.55 to 0.7 and odd ones from 0.4 to 0.55,
    // so neighbours differ. With 0, as for ice, they stand still.
    const low = 0.55 - (i % 2) * flicker;
    loop.tracks[`piece${i}.alpha`] = [[0, 0.9]];
    // The peak comes between 0.2 and 0.36, a little later for each piece. It has to stay before
    // 0.6, where the loop closes on its first value.
    loop.tracks[`piece${i}.tall`] = [[0, low], [0.2 + i * 0.04, low + flicker], [0.6, low]];
  }
  return { ...rig, motions: { ...rig.motions, loop } };
}

/**
 * Six points on a circle of radius 1, 60 degrees apart. Quake, stars and cloud scale them to their
 * own sizes.
 */
const circle = [0, 60, 120, 180, 240, 300].map(angle => {
  const turn = (angle * Math.PI) / 180;
  return { x: round(Math.cos(turn)), y: round(Math.sin(turn)) };
});

/**
 * Functions, so each call builds a new rig. The keys are also the names that `BattleEffect` and
 * `isBattleEffect` accept.
 */
const rigs = {
  arrow: () => flying(parts.arrow, 0.1),
  orb: () => flying(parts.orb, 0.2),
  crescent: () => flying(parts.crescent, 0.15),
  flames: () => rising(parts.flame, 0.8, 0.15),
  ice: () => rising(parts.ice, 1.1, 0),

  claw: () => several(
    parts.claw,
    [30, 0, -30].map(y => ({ y, rotation: -38 })),
    late => ({
      alpha: seen(late, late + 0.42),
      wide: [[late, 0.2, 'out'], [late + 0.16, 1.05]],
    }),
    light(0.12, 0.4, 1.3),
  ),

  /** It closes around somebody, and goes, unless it is told to stay. */
  dome: () => {
    // There is a single piece, whose delay is 0, so the move ignores its arguments and uses plain
    // times.
    const rig = several(parts.dome, [{}], () => ({
      alpha: [[0, 0, 'line'], [0.08, 1, 'hold'], [0.9, 1], [1.2, 0]],
      ...grown([[0, 0.3, 'spring'], [0.3, 1], [1.2, 1.04]]),
    }), light(0.15, 0.6, 1.8));
    const loop: Motion = { tracks: { 'piece0.alpha': [[0, 0.75], [0.8, 1], [1.6, 0.75]], ...size('piece0', [[0, 1], [0.8, 1.03], [1.6, 1]]) } };
    return { ...rig, motions: { ...rig.motions, loop } };
  },

  // Doubling the delay spaces the crosses 0.08 apart: the sixth starts at 0.4 and is gone at 1.2,
  // after the glow has faded at 1.
  cure: () => several(
    parts.cross,
    [-48, 40, -14, 58, 12, -36].map((x, i) => ({ x, ...sizes(0.7 + (i % 3) * 0.2) })),
    (late, i) => ({
      alpha: seen(late * 2, late * 2 + 0.8),
      y: [[late * 2, -30, 'out'], [late * 2 + 0.8, 100 + (i % 2) * 26]],
    }),
    light(0.3, 1, 2),
  ),

  quake: () => {
    // The rocks ignore the delay and burst out together. A rock at circle x 0.5 flies from 15 to
    // 55, while the heights repeat as 40, 74 and 108 and the spin runs from 200 down to -200.
    const { bones, slots, motions } = several(parts.rock, circle.map((_, i) => sizes(0.5 + (i % 3) * 0.18)), (_, i) => ({
      alpha: seen(0, 0.75),
      x: [[0, circle[i]!.x * 30, 'line'], [0.7, circle[i]!.x * 110]],
      y: [[0, -10, 'out'], [0.3, 40 + (i % 3) * 34, 'in'], [0.7, -10]],
      turn: [[0, 0, 'line'], [0.7, 200 - i * 80]],
    }), { 'dust.alpha': [[0, 0, 'line'], [0.08, 1], [0.7, 0]], ...size('dust', [[0, 0.3, 'out'], [0.6, 1.4]]) });
    // The `dust` tracks passed above need a bone and a slot of that name, which `several` does not
    // make.
    return {
      bones: [...bones, { name: 'dust', parent: 'root', y: -10 }],
      slots: { dust: { bone: 'dust', part: parts.dust, alpha: 0 }, ...slots },
      motions,
    };
  },

  /** Whoever sees them is dazed. */
  stars: () => {
    // `several` supplies just the bones and slots here; its motion is replaced at the end.
    const rig = several(parts.star, [0, 1, 2].map(() => ({})), () => ({ alpha: [[0, 1]] }));
    // Within this function the name hides the imported `round`.
    const round: Motion = { tracks: {} };
    for (let i = 0; i < 3; i++) {
      // Seven keys for six points: the last equals the first, so the turn of 1.2 closes smoothly.
      // Stars start two points, or 120 degrees, apart, and 40 by 12 flattens the orbit. Star 1
      // begins at x -20.
      const keys = (way: 'x' | 'y', size: number): Key[] =>
        [0, 1, 2, 3, 4, 5, 6].map(step => [step * 0.2, circle[(step + i * 2) % 6]![way] * size, 'line']);
      Object.assign(round.tracks, { [`piece${i}.alpha`]: [[0, 1]], [`piece${i}.x`]: keys('x', 40), [`piece${i}.y`]: keys('y', 12) });
    }
    return { ...rig, motions: { animation: round, loop: round } };
  },

  // Six puffs surround a seventh, which comes last. Their growth waits for the delay, but the
  // drift upwards starts at 0 for all, so later puffs appear already on the move.
  cloud: () => several(
    parts.puff,
    [...circle, { x: 0, y: 0 }].map(({ x, y }) => ({ x: x * 34, y: y * 34 })),
    (late, i) => ({
      alpha: [[late, 0, 'line'], [late + 0.08, 0.85], [late + 0.35, 0.8], [late + 0.75, 0]],
      y: [[0, 0, 'out'], [0.9, 26 + (i % 3) * 10]],
      ...grown([[late, 0.3, 'out'], [late + 0.35, 1.05], [late + 0.75, 1.3]]),
    }),
  ),
} satisfies Record<string, () => Omit<Rig, 'paints'>>;

export type BattleEffect = keyof typeof rigs;

/** What skills throw, and what they do to those whom they meet. */
export const battleEffectRig = (kind: BattleEffect, tone: ToneName): Rig => ({ ...rigs[kind](), paints: paints(tone) });
/**
 * `hasOwn` keeps out inherited names such as `toString`, which the `in` operator would accept.
 */
export const isBattleEffect = (word: string | undefined): word is BattleEffect => !!word && Object.hasOwn(rigs, word);
