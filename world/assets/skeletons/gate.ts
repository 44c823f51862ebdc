// biome-ignore-all format: a key is a pair, and a track reads best in one line
import { fade, line, type Part, stroke } from '../characters/brush';
import { effectRig, lightPaints } from './effect';
import { burst, steadyGlow } from './effectMotions';
import type { Key, Motion } from './motion';
import { emblem } from './result';
import type { Rig } from './rig';

/** Three lines each, broken or whole, as the eight signs have them. */
const signs = ['111', '011', '101', '001', '000', '100', '010', '110'].map((lines, i) => {
  const bars = [...lines].map((whole, row) => {
    const y = -172 + row * 11;
    return whole === '1' ? `M-24 ${y}H24` : `M-24 ${y}H-5M5 ${y}H24`;
  });
  return `<path d="${bars.join('')}" transform="rotate(${i * 45})"/>`;
}).join('');

const wheel: Part = {
  box: [-200, -200, 400, 400],
  art: [
    `<path fill-rule="evenodd" d="M0 -192A192 192 0 1 1 -1 -192ZM0 -136A136 136 0 1 0 1 -136Z" fill="url(#metal)" ${stroke}/>`,
    `<circle r="184" fill="none" stroke="#fff" stroke-opacity=".35" stroke-width="3"/><circle r="143" fill="none" stroke="${line}" stroke-opacity=".6" stroke-width="3"/>`,
    `<g fill="none" stroke="${line}" stroke-width="7">${signs}</g>`,
  ].join(''),
};
const well: Part = {
  box: [-140, -140, 280, 280],
  art: '<circle r="139" fill="url(#well)"/><g fill="none" stroke="#b58cff" stroke-opacity=".35" stroke-width="5"><path d="M0 -120A120 120 0 0 1 104 60A70 70 0 0 1 0 20"/><path d="M0 -120A120 120 0 0 1 104 60A70 70 0 0 1 0 20" transform="rotate(120)"/><path d="M0 -120A120 120 0 0 1 104 60A70 70 0 0 1 0 20" transform="rotate(240)"/></g>',
};

/** What stands in the gate, for each thing that it leads to. */
const emblems = ['two-coins', 'enlightenment', 'anvil-impact', 'dragon-head', 'polar-star'].map(icon => emblem(icon, 150));

const shows = (i: number, keys: Key[]): Motion['tracks'] => ({ [`emblem${i + 1}.alpha`]: keys });

/** One eighth of a turn brings the signs back to where they were. */
const waits = (i: number): Motion => ({
  tracks: {
    ...steadyGlow.tracks,
    'wheel.turn': [[0, 0, 'line'], [2, 45]],
    'well.turn': [[0, 0, 'line'], [2, -120]],
    'emblems.y': [[0, 0], [1, 8], [2, 0]],
    ...shows(i, [[0, 1]]),
  },
});

/** It spins faster and faster, takes in what stands in it, and throws out its light. */
function opens(i: number): Motion {
  const late = Object.entries(burst.tracks).map(([name, keys]) => [
    name,
    keys.map(([time, value, ease]): Key => [time + 0.6, value, ease]),
  ]);
  const shrink: Key[] = [[0, 1, 'in'], [0.25, 1.2, 'in'], [0.65, 0]];
  return {
    events: { hit: 0.7 },
    tracks: {
      ...Object.fromEntries(late),
      'wheel.turn': [[0, 0, 'in'], [0.8, 360, 'out'], [1.5, 405]],
      'well.turn': [[0, 0, 'in'], [0.8, -480, 'out'], [1.5, -600]],
      'emblems.wide': shrink,
      'emblems.tall': shrink,
      ...shows(i, [[0, 1]]),
    },
  };
}

/** A round gate with the eight signs on its rim. `idle1_1` to `idle5_1` wait, `idle1_2` to `idle5_2` open it; or it is a way up. */
export function gateRig(): Rig {
  const light = effectRig('burst', 'purple');
  return {
    paints:
      lightPaints('purple') + fade('metal', '#f6d27a', '#8b5c22') +
      '<radialGradient id="well"><stop stop-color="#7a4bd0"/><stop offset=".6" stop-color="#35206e"/><stop offset="1" stop-color="#130b2c"/></radialGradient>',
    bones: [...light.bones, ...['well', 'wheel', 'emblems'].map(name => ({ name, parent: 'root' }))],
    slots: {
      well: { bone: 'well', part: well },
      ...light.slots,
      wheel: { bone: 'wheel', part: wheel },
      ...Object.fromEntries(emblems.map((part, i) => [`emblem${i + 1}`, { bone: 'emblems', part, alpha: 0 }])),
    },
    motions: {
      ...Object.fromEntries(emblems.flatMap((_, i) => [[`idle${i + 1}_1`, waits(i)], [`idle${i + 1}_2`, opens(i)]])),
      guanbi2: waits(4),
      dakai: opens(4),
      dakai2: steadyGlow,
    },
  };
}
