/*
 * Builds rigs for effects made of light from a shared stock of drawn parts, gradients and spark
 * bones. A kind selects the additional bones and slots and the motion that plays once, while a
 * tone only colours the gradients. The parts refer to those gradients by id, so a rig that uses
 * them needs the output of `lightPaints` among its paints. Tracks reach bones and slots by name,
 * which ties the names here to those in effectMotions.ts. The summoning circle is the pillar
 * effect with two of its motions replaced.
 */
import type { Part } from '../characters/brush';
import { type ToneName, tones } from '../pictures/palette';
import { radial, round, vertical } from '../pictures/svg';
import {
  burst,
  circleRests,
  circleSummons,
  effectMotions,
  flying,
  opening,
  pillar,
  slashes,
  sparkCount,
  steadyGlow,
} from './effectMotions';
import type { Motion } from './motion';
import type { Bone, Rig, Slot } from './rig';

/** Long and short beams in turn, each fading out before it ends. */
const rays = Array.from({ length: 14 }, (_, i) => {
  // Even beams are 124 long and odd ones 84. As 14 is even, the alternation also holds where the
  // last beam meets the first.
  const long = i % 2 ? 84 : 124;
  // A triangle with its tip in the centre, widening outwards to 12% of its length on either side,
  // then turned into place: beam 1 stands at about 25.71 degrees.
  return `<path d="M0 0L${-long * 0.12} ${-long}H${long * 0.12}Z" fill="url(#${i % 2 ? 'short' : 'long'})" transform="rotate(${round((i * 360) / 14)})"/>`;
}).join('');
/**
 * `userSpaceOnUse` measures the gradient from the centre of the star. The SVG default would
 * measure it from the bounding box of each triangle, and the beams would not fade outwards from
 * their common tip.
 */
const beam = (id: string, radius: number, light: string, mid: string) =>
  `<radialGradient id="${id}" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="${radius}"><stop stop-color="#fff" stop-opacity=".95"/><stop offset=".4" stop-color="${light}" stop-opacity=".6"/><stop offset="1" stop-color="${mid}" stop-opacity="0"/></radialGradient>`;

/**
 * The art holds no tone of its own, only white and gradient ids, so one set of parts serves each
 * tone. `satisfies` checks the entries as `Part` while keeping the exact keys for `parts.glow` and
 * the like.
 */
const parts = {
  glow: { box: [-64, -64, 128, 128], art: '<circle r="63" fill="url(#glow)"/>' },
  rays: { box: [-126, -126, 252, 252], art: rays },
  ring: {
    box: [-100, -100, 200, 200],
    art: '<circle r="90" fill="none" stroke="url(#rim)" stroke-width="9"/><circle r="78" fill="none" stroke="url(#rim)" stroke-width="2.500"/>',
  },
  spark: {
    box: [-26, -26, 52, 52],
    art: '<path d="M0 -25Q3 -4 25 0Q3 4 0 25Q-3 4 -25 0Q-3 -4 0 -25Z" fill="url(#spark)"/>',
  },
  slash: {
    box: [-150, -70, 300, 140],
    art: '<path d="M-148 40Q-40 -110 148 -34Q20 -64 -148 40Z" fill="url(#blade)"/><path d="M-120 34Q-20 -74 120 -30Q10 -44 -120 34Z" fill="#fff"/>',
  },
  bolt: {
    box: [-130, -24, 180, 48],
    art: '<path d="M-128 0Q-20 -20 26 -18Q50 0 26 18Q-20 20 -128 0Z" fill="url(#bolt)"/><path d="M-70 0Q0 -9 24 -9Q36 0 24 9Q0 9 -70 0Z" fill="#fff"/>',
  },
  pillar: {
    box: [-60, -300, 120, 310],
    art: '<path d="M-40 0L-52 -298H52L40 0Q0 16 -40 0Z" fill="url(#beam)"/><path d="M-12 0L-16 -298H16L12 0Z" fill="url(#beam)"/>',
  },
  sigil: {
    box: [-112, -112, 224, 224],
    art: `<g fill="none" stroke="url(#rim)" stroke-width="5"><circle r="106"/><circle r="88" stroke-width="2.500"/><path d="M0 -88L76 44H-76ZM0 88L-76 -44H76Z"/><circle r="34"/></g><g fill="url(#rim)">${Array.from({ length: 12 }, (_, i) => `<path d="M-4 -101L0 -93L4 -101Z" transform="rotate(${i * 30})"/>`).join('')}</g>`,
  },
} satisfies Record<string, Part>;

/**
 * The ids written here are the ones that `parts` names in `url(#...)`; rename them on both sides.
 * The radii 122 and 82 lie just inside the beam lengths 124 and 84, so a beam is fully transparent
 * before its outer edge.
 */
export function lightPaints(name: ToneName): string {
  const { light, mid } = tones[name];
  return [
    radial('glow', '#fff', `${light}/0.85@0.25`, `${mid}/0.35@0.6`, `${mid}/0`),
    beam('long', 122, light, mid),
    beam('short', 82, light, mid),
    vertical('rim', '#fff', light, mid),
    radial('spark', '#fff', light, `${mid}/0.7`),
    `<linearGradient id="blade"><stop stop-color="${mid}" stop-opacity="0"/><stop offset=".5" stop-color="${light}"/><stop offset="1" stop-color="${mid}" stop-opacity=".6"/></linearGradient>`,
    `<linearGradient id="bolt"><stop stop-color="${mid}" stop-opacity="0"/><stop offset=".7" stop-color="${light}"/><stop offset="1" stop-color="${mid}"/></linearGradient>`,
    vertical('beam', `${light}/0`, `${light}/0.8@0.55`, '#fff'),
  ].join('');
}

/**
 * Each spark hangs from a `way` bone that holds its direction, so a track on `spark${i}.x` alone
 * sends it outwards. The additional 0, 9 or 18 degrees break the even spacing: spark 1 flies at
 * about 51.4 + 9 = 60.4 degrees.
 */
const sparkBones: Bone[] = Array.from({ length: sparkCount }, (_, i) => [
  { name: `way${i}`, parent: 'centre', rotation: (i * 360) / sparkCount + (i % 3) * 9 },
  { name: `spark${i}`, parent: `way${i}` },
]).flat();
const sparkSlots = (): Record<string, Slot> =>
  Object.fromEntries(
    Array.from({ length: sparkCount }, (_, i) => [
      `spark${i}`,
      { bone: `spark${i}`, part: parts.spark, glow: true, alpha: 0 },
    ]),
  );

/**
 * The table in `effectRig` is a `Record` over this type, so a new kind does not compile until it
 * has an entry there.
 */
export type EffectKind = 'burst' | 'slash' | 'pillar' | 'shine' | 'bolt';

/** Light alone, added to what is behind it. At rest nothing is seen. */
export function effectRig(kind: EffectKind, tone: ToneName): Rig {
  // Slots start at alpha 0 and depend on an alpha track, such as `glow.alpha`, to be seen.
  const light = (bone: string, part: Part): Slot => ({ bone, part, glow: true, alpha: 0 });
  // `cross` reuses the slash drawing on a bone 76 degrees away from the first. For the pillar,
  // `ground` is flattened to 0.34 and `sigil` turns inside it, so the circle seems to lie on the
  // floor while it spins; turning `ground` itself would tilt the ellipse.
  const extra: Record<EffectKind, { bones: Bone[]; slots: Record<string, Slot>; once: Motion }> = {
    burst: { bones: [{ name: 'ring', parent: 'centre' }], slots: { ring: light('ring', parts.ring) }, once: burst },
    shine: { bones: [{ name: 'ring', parent: 'centre' }], slots: { ring: light('ring', parts.ring) }, once: opening },
    slash: {
      bones: [
        { name: 'ring', parent: 'centre' },
        { name: 'slash', parent: 'centre', rotation: -14 },
        { name: 'cross', parent: 'centre', rotation: 62 },
      ],
      slots: {
        slash: light('slash', parts.slash),
        cross: light('cross', parts.slash),
        ring: light('ring', parts.ring),
      },
      once: slashes,
    },
    bolt: { bones: [{ name: 'bolt', parent: 'centre' }], slots: { bolt: light('bolt', parts.bolt) }, once: flying },
    pillar: {
      bones: [
        { name: 'ground', parent: 'centre', y: -40, scaleY: 0.34 },
        { name: 'sigil', parent: 'ground' },
        { name: 'pillar', parent: 'centre', y: -40 },
        { name: 'ring', parent: 'centre' },
      ],
      slots: {
        sigil: light('sigil', parts.sigil),
        pillar: light('pillar', parts.pillar),
        ring: light('ring', parts.ring),
      },
      once: pillar,
    },
  };
  const { bones, slots, once } = extra[kind];
  // The later spreads replace names that `effectMotions` has already filled: `shine` would
  // otherwise replay its opening as `idle`, and `bolt` would have the steady glow as `loop`. For
  // other kinds the condition is false, and spreading false adds nothing.
  return {
    paints: lightPaints(tone),
    bones: [
      { name: 'root' },
      { name: 'centre', parent: 'root' },
      { name: 'rays', parent: 'centre' },
      { name: 'glow', parent: 'centre' },
      ...bones,
      ...sparkBones,
    ],
    slots: { rays: light('rays', parts.rays), glow: light('glow', parts.glow), ...slots, ...sparkSlots() },
    motions: {
      ...effectMotions(once),
      ...(kind === 'shine' && { idle: steadyGlow }),
      ...(kind === 'bolt' && { loop: flying }),
    },
  };
}

/** Where heroes are summoned. Unlike other effects it rests in its first animation and acts in the second. */
export function circleRig(tone: ToneName): Rig {
  // `circleSummons` needs the bones of this kind: it moves `ground`, `sigil`, `pillar` and also
  // `ring`, which the `pillar` motion itself leaves alone.
  const rig = effectRig('pillar', tone);
  // These two must come after the spread, because `effectMotions` has set `idle1` to the pillar
  // and `idle2` to the steady glow. Names such as `idle` and `start` still play the pillar.
  return { ...rig, motions: { ...rig.motions, idle1: circleRests, idle2: circleSummons } };
}
