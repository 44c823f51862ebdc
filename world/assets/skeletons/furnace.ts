// biome-ignore-all format: a key is a pair, and a track reads best in one line
import { fade, line, type Part, stroke } from '../characters/brush';
import { circleRig } from './effect';
import type { Key, Motion } from './motion';
import type { Rig } from './rig';

/**
 * Attributes shared by the cauldron and its lid; the `metal` gradient they name is added to the
 * paints in `furnaceRig`.
 */
const metal = `fill="url(#metal)" ${stroke}`;

/** On three legs, with two ears and a window to the fire in it. */
const cauldron: Part = {
  box: [-136, -186, 272, 206],
  art: [
    `<path d="M-66 -34L-92 14H-62L-38 -22Z" ${metal}/><path d="M66 -34L92 14H62L38 -22Z" ${metal}/><path d="M-13 -22H13L9 18H-9Z" ${metal}/>`,
    `<path d="M-100 -126Q-142 -126 -132 -182H-108Q-112 -152 -92 -150Z" ${metal}/><path d="M100 -126Q142 -126 132 -182H108Q112 -152 92 -150Z" ${metal}/>`,
    `<path d="M-98 -128Q-112 -18 0 -16Q112 -18 98 -128Z" ${metal}/><path d="M-108 -148H108V-122H-108Z" ${metal}/>`,
    `<path d="M-94 -104Q0 -92 94 -104" fill="none" stroke="${line}" stroke-opacity=".5" stroke-width="5"/>`,
    `<g fill="none" stroke="${line}" stroke-opacity=".55" stroke-width="5"><path id="curl" d="M-88 -58q4 -26 24 -22q14 6 6 18q-8 6 -12 -2"/><use href="#curl" transform="scale(-1 1)"/></g>`,
    `<path d="M-34 -56Q-34 -86 0 -86Q34 -86 34 -56Q34 -34 0 -34Q-34 -34 -34 -56Z" fill="url(#ember)" ${stroke}/>`,
  ].join(''),
};
/**
 * Its lower edge lies on y 0, so it lifts and tilts about the middle of that edge. The bone at 146
 * sets it 2 below the top of the rim, which is drawn at -148, and leaves no gap.
 */
const lid: Part = {
  box: [-106, -74, 212, 82],
  art: `<path d="M-98 0Q-84 -48 0 -50Q84 -48 98 0Z" ${metal}/><circle cy="-56" r="14" ${metal}/><path d="M-70 -16Q-50 -34 -10 -38" fill="none" stroke="#fff" stroke-opacity=".45" stroke-width="6" stroke-linecap="round"/>`,
};
/**
 * The foot lies near the origin, so stretching `flames.tall` makes the fire grow upwards instead
 * of in both directions.
 */
const flames: Part = {
  box: [-70, -52, 140, 58],
  art: '<path d="M-66 4Q-62 -22 -46 -34Q-46 -16 -32 -14Q-30 -42 -8 -50Q-12 -26 6 -22Q14 -38 28 -40Q24 -20 40 -16Q46 -24 52 -26Q48 -8 66 4Z" fill="url(#fire)"/>',
};

/**
 * Lasts 2 and returns to 1. `rests` plays it twice to fill the 4 of the resting circle, and drops
 * the first key of the second round so that time 2 does not occur twice.
 */
const flicker: Key[] = [[0, 1], [0.3, 1.18], [0.6, 0.94], [1.1, 1.22], [1.5, 0.96], [2, 1]];
/**
 * Keys stand 0.08 apart and alternate in sign, starting with `-reach`. The count is rounded, so
 * the last key can miss `to` slightly: `shake(0.3, 1, 6)` makes 10 keys and ends at 1.02, and the
 * key that follows in a track must come later than that. For the lid, `works` turns -6 and 6 into
 * 2 and 10 with `Math.abs(value + 4)`, so it rattles above the rim and never sinks into it.
 */
const shake = (from: number, to: number, reach: number): Key[] =>
  Array.from({ length: Math.round((to - from) / 0.08) + 1 }, (_, i) => [from + i * 0.08, i % 2 ? reach : -reach, 'line']);

/** The circle below it moves as where heroes are summoned. */
const rests = ({ tracks }: Motion): Motion => ({
  tracks: { ...tracks, 'flames.tall': [...flicker, ...flicker.slice(1).map(([time, value]): Key => [time + 2, value])], 'lid.y': [[0, 0], [2.6, 0], [2.7, 6], [2.8, 0], [2.9, 4], [3, 0], [4, 0]] },
});
/** It boils over, and its lid makes way for the light. */
const works = ({ tracks, events }: Motion): Motion => ({
  events,
  tracks: {
    ...tracks,
    'flames.tall': [[0, 1, 'in'], [1.1, 2, 'out'], [2, 1]],
    'cauldron.turn': [[0, 0], ...shake(0.3, 1.1, 2), [1.2, 0], [2, 0]],
    'lid.y': [[0, 0], ...shake(0.3, 1, 6).map(([time, value]): Key => [time, Math.abs(value + 4), 'line']), [1.1, 4, 'out'], [1.3, 90, 'smooth'], [1.7, 80, 'in'], [1.95, 0]],
    'lid.turn': [[1.1, 0, 'out'], [1.35, 16], [1.95, 0]],
  },
});

/** A bronze furnace. Like the circle it stands on, it rests in `idle1` and works in `idle2`. */
export function furnaceRig(): Rig {
  // Supplies the floor circle, its light and both motions. `rests` and `works` copy the tracks
  // into new objects, so the motions that other circles share stay unchanged.
  const circle = circleRig('orange');
  // The paints of the circle stay in front because its slots still need them; `metal`, `fire` and
  // `ember` clash with none of its ids. `works` keeps the `hit` at 1.2, while the lid is on its
  // way up from 4 at 1.1 to 90 at 1.3. Flames and lid are children of `cauldron`, so they shake
  // with it.
  return {
    paints: `${circle.paints}${fade('metal', '#f0b866', '#6b3a1c')}${fade('fire', '#ffd34d', '#e2451c')}${fade('ember', '#ff8a2b', '#fff0a8')}`,
    bones: [
      ...circle.bones,
      { name: 'cauldron', parent: 'root', y: -46 },
      { name: 'flames', parent: 'cauldron', y: -6 },
      { name: 'lid', parent: 'cauldron', y: 146 },
    ],
    slots: {
      ...circle.slots,
      flames: { bone: 'flames', part: flames },
      lid: { bone: 'lid', part: lid },
      cauldron: { bone: 'cauldron', part: cauldron },
    },
    motions: { ...circle.motions, idle1: rests(circle.motions['idle1']!), idle2: works(circle.motions['idle2']!) },
  };
}
