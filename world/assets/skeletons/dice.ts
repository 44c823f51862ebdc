// biome-ignore-all format: a key is a pair, and a track reads best in one line
import { fade, line, type Part, stroke } from '../characters/brush';
import type { Motion } from './motion';
import type { Rig, Slot } from './rig';

const shadow: Part = { box: [-74, -16, 148, 32], art: '<ellipse rx="72" ry="14" fill="#000" fill-opacity=".35"/>' };
const body: Part = {
  box: [-66, -66, 132, 132],
  art: `<rect x="-62" y="-62" width="124" height="124" rx="26" fill="url(#bone)" ${stroke}/><rect x="-52" y="-52" width="104" height="104" rx="20" fill="none" stroke="${line}" stroke-opacity=".15" stroke-width="4"/>`,
};

/**
 * With the smaller pip radius of 12, a corner pip reaches 30 + 12 = 42, which must stay within the
 * 48 that the box of `face` allows on each side.
 */
const far = 30;
/**
 * The index decides the slot name: `diceRig` turns entry i into `face${i + 1}`, so the entry at
 * index 3, with four pips, becomes `face4`. Reordering would put the wrong number on a face.
 */
const pips: readonly (readonly [x: number, y: number])[][] = [
  [[0, 0]],
  [[-far, -far], [far, far]],
  [[-far, -far], [0, 0], [far, far]],
  [[-far, -far], [far, -far], [-far, far], [far, far]],
  [[-far, -far], [far, -far], [0, 0], [-far, far], [far, far]],
  [[-far, -far], [far, -far], [-far, 0], [far, 0], [-far, far], [far, far]],
];
/**
 * A lone pip gets the larger radius. The remainder picks red for one and four pips, as 1 % 3 and 4
 * % 3 are both 1; the other faces use `line`.
 */
const face = (places: readonly (readonly [number, number])[]): Part => ({
  box: [-48, -48, 96, 96],
  art: places.map(([x, y]) => `<circle cx="${x}" cy="${y}" r="${places.length === 1 ? 18 : 12}" fill="${places.length % 3 === 1 ? '#b3261e' : line}"/>`).join(''),
});

/**
 * The turn falls from 540 to 0, one and a half turns, and ends upright just as x reaches 0. The
 * shadow repeats the die's x keys but has no y track, so it slides along the ground while the die
 * bounces to 70 and then 22.
 */
const roll: Motion = {
  tracks: {
    'die.x': [[0, -190, 'out'], [0.8, 0]],
    'die.y': [[0, 150, 'in'], [0.25, 0, 'out'], [0.4, 70, 'in'], [0.55, 0, 'out'], [0.65, 22, 'in'], [0.75, 0], [1.2, 0]],
    'die.turn': [[0, 540, 'out'], [0.8, 0]],
    'shadow.x': [[0, -190, 'out'], [0.8, 0]],
  },
};

/** It comes rolling. The game leaves one of its six faces, which are the slots from the third one on. */
export const diceRig = (): Rig => ({
  paints: fade('bone', '#fffaf0', '#d9c3a0'),
  bones: [{ name: 'root' }, { name: 'shadow', parent: 'root', y: -62 }, { name: 'die', parent: 'root' }],
  slots: {
    shadow: { bone: 'shadow', part: shadow },
    body: { bone: 'die', part: body },
    ...Object.fromEntries(pips.map((places, i): [string, Slot] => [`face${i + 1}`, { bone: 'die', part: face(places) }])),
  },
  motions: { idle: roll },
});
