/*
 * Builds one skeleton that holds a medal for each row of `tiers`, with a motion to show each.
 * `medal` draws the art and refers to a gradient by number, and the rig defines the gradients
 * under the same numbers. An effect rig brings the light behind it all: its bones, slots and
 * tracks. Names, paints, slots and motions follow from a row's position, so reordering rows
 * renames them.
 */
import { fade, type Part, shade, stroke } from '../characters/brush';
import { effectRig } from './effect';
import type { Key, Motion } from './motion';
import { emblem } from './result';
import type { Rig } from './rig';

/** From the lowest tier to the highest: "idle1", "idle2" … */
// biome-ignore format: a table
const tiers: readonly [icon: string, metal: string, cloth: string][] = [
  ['sprout', '#b98a5c', '#4d6b35'],
  ['yin-yang', '#cdd6e0', '#2f4a63'],
  ['lotus-flower', '#8fe0c4', '#1f5a55'],
  ['mountaintop', '#a8b6ff', '#2d2f73'],
  ['falling-star', '#ffb0d8', '#6b1f55'],
  ['dragon-head', '#ffc46b', '#7a2c17'],
  ['imperial-crown', '#ffe07a', '#6a1c62'],
  ['barbed-sun', '#fff0a8', '#a3261b'],
];

const turned = (count: number, shape: (degrees: number) => string) =>
  Array.from({ length: count }, (_, i) => shape((i * 360) / count)).join('');

/** A disc with its sign, on a wreath of petals that grows with the tier. */
function medal([icon, metal, cloth]: (typeof tiers)[number], tier: number): Part {
  // Tier 1 gets 9 petals, 40 degrees apart, and tier 8 gets 16. Steps of 22.5 are rounded, so
  // those run 0, 23, 45, 68.
  const petals = turned(
    8 + tier,
    degrees =>
      `<path d="M-26 -70Q0 -142 26 -70Z" fill="url(#metal${tier})" ${stroke} transform="rotate(${Math.round(degrees)})"/>`,
  );
  return {
    box: [-124, -124, 248, 248],
    art: [
      petals,
      `<circle r="90" fill="url(#metal${tier})" ${stroke}/><circle r="74" fill="${shade(cloth, -0.25)}"/>`,
      `<circle r="70" fill="${cloth}"/><circle r="64" fill="none" stroke="${metal}" stroke-width="2" opacity=".6"/>`,
      emblem(icon, 100, `url(#metal${tier})`).art,
    ].join(''),
  };
}

const pop: Key[] = [
  [0, 0.3, 'spring'],
  [0.5, 1],
];

/** All emblems in one skeleton. Each comes in once and stays; the highest shines as long as it is shown. */
export function tierEmblemRig(): Rig {
  const light = effectRig('shine', 'gold');
  const names = tiers.map((_, i) => `tier${i + 1}`);
  // Sets the alpha of every medal, not just the one shown, so that a change of motion hides the
  // one before. Spread after the light, these tracks win where names are equal.
  const motionOf = (shown: string, isHighest: boolean): Motion => ({
    tracks: {
      ...light.motions[isHighest ? 'idle2' : 'idle1']!.tracks,
      ...Object.fromEntries(names.map(name => [`${name}.alpha`, [[0, name === shown ? 1 : 0]] as Key[]])),
      ...(isHighest ? {} : { 'medal.wide': pop, 'medal.tall': pop }),
    },
  });
  return {
    paints:
      light.paints +
      tiers.map(([, metal], i) => fade(`metal${i + 1}`, shade(metal, 0.4), shade(metal, -0.35))).join(''),
    bones: [...light.bones, { name: 'medal', parent: 'root' }],
    slots: {
      ...light.slots,
      ...Object.fromEntries(tiers.map((tier, i) => [names[i], { bone: 'medal', part: medal(tier, i + 1), alpha: 0 }])),
    },
    motions: Object.fromEntries(names.map((name, i) => [`idle${i + 1}`, motionOf(name, i === tiers.length - 1)])),
  };
}
