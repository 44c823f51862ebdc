// biome-ignore-all format: a key is a pair, and a track reads best in one line
import { fade, type Part, stroke } from '../characters/brush';
import { lookOf } from '../characters/look';
import { radial } from '../pictures/svg';
import { heroRig } from './hero';
import { heroMotions } from './heroMotions';
import type { Key, Motion } from './motion';
import type { Bone, Rig } from './rig';

/** How far the rod leans over the water. */
const LEAN = 54;
/**
 * From the grip at the origin to the tip. The drawing, its box and the place of the `line` bone
 * all depend on it, so the line stays tied to the tip when the length changes.
 */
const ROD = 236;

const rod: Part = {
  box: [-20, -ROD - 6, 40, ROD + 66],
  art: `<path d="M-5 56L-2 -${ROD}H2L5 56Z" fill="url(#bamboo)" ${stroke}/><path d="M-4 0H4M-4 -70H4M-3 -140H3" stroke="#5a3318" stroke-width="4"/>`,
};
/**
 * Hangs from its origin down to 294, the distance at which the `lure` bone sits below the `line`
 * bone. Art counts y downwards and bones count it upwards, hence -294 there.
 */
const line: Part = { box: [-3, 0, 6, 296], art: '<path d="M0 0Q6 150 0 294" fill="none" stroke="#fff6d8" stroke-opacity=".8" stroke-width="2.5"/>' };
const lure: Part = { box: [-50, -50, 100, 100], art: '<circle r="49" fill="url(#lure)"/><circle r="9" fill="#fffbe0"/>' };
const soul: Part = { box: [-70, -70, 140, 140], art: '<circle r="68" fill="url(#soul)"/><path d="M-22 20Q-34 -30 0 -38Q34 -30 22 20Q12 8 6 22Q0 10 -6 22Q-12 8 -22 20Z" fill="#f4ffff"/><circle cx="-8" cy="-12" r="4" fill="#2a4a6a"/><circle cx="9" cy="-12" r="4" fill="#2a4a6a"/>' };
/**
 * Drawn in the coordinates of the boat, not around its own middle. The lantern at (-228, -182)
 * must match the `lamp` bone at x -228, y 182, or the glow would leave it.
 */
const stern: Part = {
  box: [-250, -250, 110, 230],
  art: `<path d="M-196 -20L-204 -212Q-204 -232 -228 -226" fill="none" stroke="#3a2012" stroke-width="9" stroke-linecap="round"/><circle cx="-228" cy="-182" r="21" fill="url(#lamp)" ${stroke}/><path d="M-242 -204H-214L-218 -212H-238ZM-242 -160H-214" fill="#6a2a1a" ${stroke}/>`,
};
/**
 * Drawn around its own origin, since the `lamp` bone already carries it to the lantern.
 */
const light: Part = { box: [-90, -90, 180, 180], art: '<circle r="88" fill="url(#glow)"/>' };
const hull: Part = {
  box: [-250, -74, 500, 130],
  art: [
    '<ellipse cx="0" cy="34" rx="226" ry="18" fill="#000" fill-opacity=".3"/>',
    `<path d="M-238 -66Q-150 -26 0 -24Q150 -26 238 -70Q214 26 120 36H-116Q-206 28 -238 -66Z" fill="url(#hull)" ${stroke}/>`,
    '<path d="M-214 -30Q-110 4 0 6Q118 4 214 -34M-180 6Q-90 24 0 24Q96 24 176 4" fill="none" stroke="#2b1712" stroke-opacity=".45" stroke-width="4"/>',
    '<path d="M-228 -58Q-140 -18 0 -16Q140 -18 228 -62" fill="none" stroke="#e8b777" stroke-opacity=".7" stroke-width="4"/>',
  ].join(''),
};

/**
 * Bob, tilt and lantern light share one period and end on their first values, so they repeat
 * without a jump. With 1.6 the boat is at its lowest, -7, at 0.8, when the lantern is brightest.
 */
const rock = (seconds: number): Motion['tracks'] => {
  const bob: Key[] = [[0, 0], [seconds / 2, -7], [seconds, 0]];
  return { 'boat.y': bob, 'boat.turn': [[0, -1], [seconds / 2, 1.4], [seconds, -1]], 'glow.alpha': [[0, 0.7], [seconds / 2, 1], [seconds, 0.7]] };
};
/**
 * Read once as the module loads; without an `idle` motion the destructuring would throw right
 * there. The waiting and fishing motions spread `breath` first, so their rocking and rod tracks
 * win over any of the same name.
 */
const { tracks: breath } = heroMotions['idle']!;

/** Somebody in a boat who fishes by the light of a lantern: waits (idle1), fishes (idle2), and lifts a soul out (idle3). */
export function fisherRig(): Rig {
  // The spread comes first, so the hat, staff and cape replace whatever the look says about them.
  const hero = heroRig({ ...lookOf('fisher'), headgear: 'hat', weapon: 'staff', armoured: false, cape: true });
  // Drops only the slots of the staff and the shadow. The `weapon` bone remains and carries the
  // rod, so the rod still follows the hero's arm.
  const { weapon: _staff, shadow: _shadow, ...body } = hero.slots;
  // Line, lure and soul start at alpha 0, so `idle1` shows none of them. In `idle2` the line turns
  // by -4 while the rod turns by 4, which cancels the swing and keeps the line hanging. `idle3`
  // leaves the rod at 44, where `idle1` takes it up. The soul hangs from `root`, so the rocking of
  // the boat does not move it.
  return {
    paints: [
      hero.paints,
      fade('bamboo', '#d9c07a', '#7d6a2e'),
      fade('hull', '#a8683a', '#43220f'),
      radial('lamp', '#fff6d0', '#ffb35a'),
      radial('glow', '#ffd98a/0.6', '#ff9d5c/0.2@0.5', '#ff9d5c/0'),
      radial('lure', '#e9ffff/0.9', '#7fe6ff/0.4@0.4', '#7fe6ff/0'),
      radial('soul', '#bff4ff/0.9', '#6fc8ff/0.5@0.45', '#6fc8ff/0'),
    ].join(''),
    bones: hero.bones.flatMap((bone): Bone | Bone[] => {
      // Puts `boat` between `root` and `stance`, so the hero rocks along with the hull. This
      // relies on the hero having a `stance` bone: without one there would be no `boat` for the
      // lamp, the stern and the hull.
      if (bone.name === 'stance') return [{ name: 'boat', parent: 'root' }, { ...bone, parent: 'boat', y: 6 }];
      // The rod gets -62 - 54 = -116, and the `line` bone turns back by the same `LEAN`, so a
      // different lean does not tilt the line.
      return bone.name === 'weapon' ? { ...bone, rotation: -62 - LEAN } : bone;
    }).concat(
      { name: 'line', parent: 'weapon', y: ROD, rotation: LEAN },
      { name: 'lure', parent: 'line', y: -294 },
      { name: 'soul', parent: 'root', x: 280, y: 10 },
      { name: 'lamp', parent: 'boat', x: -228, y: 182 },
    ),
    slots: {
      glow: { bone: 'lamp', part: light, glow: true },
      stern: { bone: 'boat', part: stern },
      rod: { bone: 'weapon', part: rod },
      ...body,
      hull: { bone: 'boat', part: hull },
      line: { bone: 'line', part: line, alpha: 0 },
      lure: { bone: 'lure', part: lure, glow: true, alpha: 0 },
      soul: { bone: 'soul', part: soul, alpha: 0 },
    },
    motions: {
      idle1: { tracks: { ...breath, ...rock(1.6), 'weapon.turn': [[0, 44], [0.85, 48], [1.6, 44]] } },
      idle2: {
        tracks: {
          ...breath, ...rock(1.6),
          'weapon.turn': [[0, 0], [0.8, 4], [1.6, 0]],
          'line.turn': [[0, 0], [0.8, -4], [1.6, 0]],
          'line.alpha': [[0, 1]],
          'lure.alpha': [[0, 0.6], [0.8, 1], [1.6, 0.6]],
          'lure.wide': [[0, 0.8], [0.8, 1.2], [1.6, 0.8]],
          'lure.tall': [[0, 0.8], [0.8, 1.2], [1.6, 0.8]],
        },
      },
      idle3: {
        tracks: {
          ...rock(1.6),
          'hip.turn': [[0, 0], [0.2, -8, 'in'], [0.45, 12, 'out'], [1.6, 0]],
          'weapon.turn': [[0, 0], [0.2, -8, 'in'], [0.5, 70, 'spring'], [1.6, 44]],
          'line.alpha': [[0, 1, 'hold'], [0.4, 1], [0.6, 0]],
          'soul.alpha': [[0, 0, 'hold'], [0.25, 0, 'line'], [0.35, 1, 'hold'], [1.3, 1], [1.6, 0]],
          'soul.x': [[0.25, 0, 'out'], [0.9, -130], [1.5, -180]],
          'soul.y': [[0.25, 0, 'out'], [0.8, 430], [1.5, 380]],
          'soul.wide': [[0.25, 0.4, 'spring'], [0.8, 1.3], [1.5, 1.1]],
          'soul.tall': [[0.25, 0.4, 'spring'], [0.8, 1.3], [1.5, 1.1]],
        },
      },
    },
  };
}
