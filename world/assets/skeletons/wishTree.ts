// biome-ignore-all format: a key is a pair, and a track reads best in one line
import { fade, line, type Part, stroke } from '../characters/brush';
import type { Key, Motion } from './motion';
import type { Rig } from './rig';

const trunk: Part = {
  box: [-150, -330, 300, 340],
  art: `<path d="M-44 -320Q-30 -150 -58 -70Q-84 -20 -140 0Q-60 -8 -34 2Q0 -12 36 4Q70 -10 142 0Q84 -20 60 -70Q30 -150 48 -320Z" fill="url(#bark)" ${stroke}/><path d="M-14 -260Q-4 -140 -22 -50M20 -230Q12 -140 26 -60" fill="none" stroke="${line}" stroke-opacity=".4" stroke-width="6" stroke-linecap="round"/>`,
};

const clouds: readonly [x: number, y: number, radius: number][] = [
  [-190, -330, 128], [190, -330, 128], [-70, -270, 120], [84, -266, 118], [-150, -460, 130], [156, -456, 132], [0, -540, 140], [0, -400, 150],
];
/**
 * The 46 blossoms go round the eight clouds in turn, so the first six get six each and the last
 * two get five.
 */
const blossoms = Array.from({ length: 46 }, (_, i) => {
  const [x, y, radius] = clouds[i % clouds.length]!;
  const turn = i * 2.4;
  const away = radius * (0.25 + (i % 5) * 0.14);
  return `<circle cx="${Math.round(x + Math.cos(turn) * away)}" cy="${Math.round(y + Math.sin(turn) * away)}" r="${5 + (i % 4) * 2}" fill="${i % 3 ? '#ffd3e2' : '#fff1c9'}" fill-opacity=".85"/>`;
}).join('');
const circles = (paint: string) => clouds.map(([x, y, radius]) => `<circle cx="${x}" cy="${y}" r="${radius}" ${paint}/>`).join('');
/**
 * The wide outlines come first, and the filled circles then cover their inner halves and the lines
 * where clouds overlap, so only the edge of the whole crown stays outlined. The box must hold that
 * edge: 190 + 128 + 6 is 324, within 330.
 */
const crown: Part = {
  box: [-330, -690, 660, 550],
  art: circles(`fill="none" ${stroke.replace('"5"', '"12"')}`) + circles('fill="url(#leaves)"') + blossoms,
};

/**
 * Swings to either side by less each time, and starts and ends at 0. With `by` 5 and 8 keys the
 * values are 0, 4.5, -4, 3.5, -3, 2.5, -2, 1.5, 0.
 */
const sway = (by: number, keys: number, seconds: number): Key[] =>
  Array.from({ length: keys + 1 }, (_, i) => [(i * seconds) / keys, i % keys ? (i % 2 ? by : -by) * (1 - i / (keys + 2)) : 0]);

const idle: Motion = { tracks: { 'crown.turn': [[0, -0.6], [2, 0.6], [4, -0.6]] } };
/**
 * The crown hangs from the root, not from the trunk, so it needs tracks of its own.
 */
const shake: Motion = { tracks: { 'crown.turn': sway(5, 8, 1.1), 'crown.x': sway(16, 8, 1.1), 'trunk.turn': sway(1.5, 8, 1.1) } };

/** A tree in blossom, in which wishes hang. It stands on the origin. */
export const wishTreeRig = (): Rig => ({
  paints: fade('bark', '#a9744c', '#4b2a1c') + fade('leaves', '#f29ab8', '#8f3f74'),
  bones: [{ name: 'root' }, { name: 'trunk', parent: 'root' }, { name: 'crown', parent: 'root' }],
  slots: { trunk: { bone: 'trunk', part: trunk }, crown: { bone: 'crown', part: crown } },
  motions: { idle, shake },
});
