// biome-ignore-all format: a key is a pair, and a track reads best in one line

import type { AssetName } from '../assetName';
import { fade } from '../characters/brush';
import * as art from '../characters/yokaiArt';
import { iconFor } from '../pictures/iconSet';
import type { Key, Motion } from './motion';
import { emblem } from './result';
import type { Rig } from './rig';

/**
 * Each track ends at the value it began with, so the motion can repeat without a jump. The sign
 * turns against the body that carries it, which keeps it almost upright: -3 + 3 is 0 at the start,
 * and 3 - 4 is -1 at 1.2 seconds. The eyes blink between 1.7 and 1.86.
 */
const float: Motion = {
  tracks: {
    'body.y': [[0, 0], [1.2, 14], [2.4, 0]],
    'body.turn': [[0, -3], [1.2, 3], [2.4, -3]],
    'tail.turn': [[0, -8], [0.6, 8], [1.2, -8], [1.8, 8], [2.4, -8]],
    'sign.turn': [[0, 3], [1.2, -4], [2.4, 3]],
    'eyes.tall': [[0, 1, 'hold'], [1.7, 1, 'out'], [1.76, 0.1, 'in'], [1.86, 1]],
    'halo.alpha': [[0, 0.6], [1.2, 1], [2.4, 0.6]],
  },
};

/** A spirit of the river: it floats, or swims. */
export function yokaiRig(look: art.YokaiLook): Rig {
  const isFish = look.form === 'fish';
  // `hit` and `top` carry no slot and only mark places. `float` moves tail, sign and eyes, so
  // these bones must exist for either form.
  return {
    paints: art.yokaiPaints(look),
    bones: [
      { name: 'root' },
      { name: 'hit', parent: 'root', y: 100 },
      { name: 'top', parent: 'root', y: 200 },
      { name: 'body', parent: 'root', y: 92 },
      { name: 'tail', parent: 'body', x: isFish ? -62 : 0, y: isFish ? 0 : -10 },
      { name: 'sign', parent: 'body', y: isFish ? 18 : 52 },
      { name: 'eyes', parent: 'body', x: isFish ? 20 : 0, y: 2 },
    ],
    slots: {
      halo: { bone: 'body', part: art.halo, glow: true },
      tail: { bone: 'tail', part: art.yokaiTail(look) },
      body: { bone: 'body', part: art.yokaiBody(look) },
      sign: { bone: 'sign', part: art.yokaiSign(look) },
      eyes: { bone: 'eyes', part: art.yokaiEyes },
    },
    motions: { idle: float, idle1: float, daiji: float },
  };
}

/** What else drifts in the river: `flotsam_sandal`. */
export function flotsamRig({ own, path }: AssetName): Rig {
  // Flotsam has no tail, sign or eyes, so only the two tracks of the body are taken over.
  const { 'body.y': bob, 'body.turn': turn } = float.tracks as Record<string, Key[]>;
  const drift: Motion = { tracks: { 'body.y': bob!, 'body.turn': turn! } };
  // The first word of the name is dropped, so `flotsam_sandal` finds its icon by `sandal`.
  return {
    paints: fade('metal', '#d9c3a0', '#6d5238'),
    bones: [{ name: 'root' }, { name: 'body', parent: 'root', y: 92 }],
    slots: { body: { bone: 'body', part: emblem(iconFor(own.slice(1), [], path), 130) } },
    motions: { idle: drift, idle1: drift, daiji: drift },
  };
}
