// biome-ignore-all format: a key is a pair, and a track reads best in one line
import type { Part } from '../characters/brush';
import { fade, line, stroke } from '../characters/brush';
import { type ToneName, tones } from '../pictures/palette';
import { effectRig, lightPaints } from './effect';
import { burst, steadyGlow } from './effectMotions';
import type { Key, Motion } from './motion';
import type { Rig } from './rig';

/**
 * Drawn upwards from y 0, so the chest stands on its bone and squashes towards the ground. Art
 * counts y downwards, whereas bones count it upwards: the lid's bone at 90 meets the upper rim,
 * drawn near -90.
 */
const box: Part = {
  box: [-98, -96, 196, 102],
  art: [
    `<path d="M-88 -84H88L80 0H-80Z" fill="url(#wood)" ${stroke}/><path d="M-86 -56H86M-83 -28H83" stroke="${line}" stroke-opacity=".4" stroke-width="4"/>`,
    `<path d="M-90 -88H-62L-58 2H-82Z" fill="url(#metal)" ${stroke}/><path d="M90 -88H62L58 2H82Z" fill="url(#metal)" ${stroke}/><path d="M-92 -92H92V-72H-92Z" fill="url(#metal)" ${stroke}/>`,
    `<path d="M-22 -96H22V-58Q0 -38 -22 -58Z" fill="url(#metal)" ${stroke}/><path d="M0 -80a7 7 0 0 1 4 12l2 10h-12l2 -10a7 7 0 0 1 4 -12Z" fill="${line}"/>`,
  ].join(''),
};
/**
 * The lower rim lies on the bone, so squeezing `lid.tall` to 0.6 lowers the top from 76 to about
 * 46 and leaves the rim in place, as if the lid tipped back.
 */
const lid: Part = {
  box: [-100, -84, 200, 90],
  art: [
    `<path d="M-90 0Q-94 -76 -40 -76H40Q94 -76 90 0Z" fill="url(#wood)" ${stroke}/><path d="M-82 -30Q0 -40 82 -30" fill="none" stroke="${line}" stroke-opacity=".4" stroke-width="4"/>`,
    `<path d="M-86 -10Q-90 -66 -52 -76L-30 -78Q-62 -62 -58 -10Z" fill="url(#metal)" ${stroke}/><path d="M86 -10Q90 -66 52 -76L30 -78Q62 -62 58 -10Z" fill="url(#metal)" ${stroke}/><path d="M-94 -16H94V2H-94Z" fill="url(#metal)" ${stroke}/>`,
    '<path d="M-34 -66Q0 -72 40 -66" fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="6" stroke-linecap="round"/>',
  ].join(''),
};
/** Seen only while the lid is up: the dark inside, heaped with gold. */
const hoard: Part = {
  box: [-94, -140, 188, 64],
  art: `<path d="M-86 -80V-132H86V-80Z" fill="#3a1a10" ${stroke}/><path d="M-78 -80Q-60 -112 -34 -104Q-16 -130 12 -112Q40 -124 76 -80Z" fill="url(#metal)" ${stroke}/><circle cx="-36" cy="-94" r="9" fill="#fff3c4" stroke="#a8691f" stroke-width="3"/><circle cx="14" cy="-100" r="9" fill="#fff3c4" stroke="#a8691f" stroke-width="3"/><path d="M40 -104l9 9l-9 9l-9 -9Z" fill="#ff8a6b" stroke="#5e1310" stroke-width="3"/>`,
};

/**
 * Rests for the first second, shakes until 1.48 and rests again. Each track ends on the value it
 * started with, so it can repeat without a jump.
 */
const rattle: Motion = {
  tracks: {
    'chest.turn': [[0, 0, 'hold'], [1, 0], [1.08, 5], [1.18, -5], [1.28, 4], [1.38, -3], [1.48, 0], [2, 0]],
    'lid.y': [[1, 0], [1.1, 7], [1.2, 0], [1.3, 6], [1.4, 0]],
    'glow.alpha': [[0, 0.25], [1, 0.5], [2, 0.25]],
  },
};

/**
 * Gives the height; `opening` takes 2 minus it for the width, so 0.82 tall goes with 1.18 wide and
 * the chest seems to keep its bulk.
 */
const squash: Key[] = [[0, 1], [0.25, 0.82, 'in'], [0.38, 1.12, 'spring'], [0.7, 1]];

/** Crouches, springs open and throws its light out. */
function opening(): Motion {
  // Delays the light by 0.3, so that it breaks out while the lid is rising. The keys are built
  // anew, because `burst` is shared and must keep its own times.
  const late = Object.entries(burst.tracks).map(([name, keys]) => [
    name,
    keys.map(([time, value, ease]): Key => [time + 0.3, value, ease]),
  ]);
  // The lid starts up at 0.25 and is highest at 0.4, with the event in between. The last keys, 40,
  // 0.6 and 1, have to equal those in `openLid`, or the chest would jump when the opened motion
  // takes over.
  return {
    events: { hit: 0.35 },
    tracks: {
      ...Object.fromEntries(late),
      'chest.tall': squash,
      'chest.wide': squash.map(([time, value, ease]): Key => [time, 2 - value, ease]),
      'lid.y': [[0, 0], [0.25, 0, 'out'], [0.4, 46, 'spring'], [0.6, 40]],
      'lid.tall': [[0, 1], [0.25, 1, 'out'], [0.4, 0.55], [0.6, 0.6]],
      'hoard.alpha': [[0.25, 0, 'line'], [0.3, 1]],
    },
  };
}

/**
 * Single keys hold the open state for as long as the motion runs.
 */
const openLid: Motion['tracks'] = { 'lid.y': [[0, 40]], 'lid.tall': [[0, 0.6]], 'hoard.alpha': [[0, 1]] };

/** For each quality of what was caught: it opens, and stays open. */
const catches = (open: Motion, opened: Motion): Record<string, Motion> =>
  Object.fromEntries([1, 2, 3, 4, 5, 6, 7, 8].flatMap(quality => [[`box${quality}_1`, open], [`box${quality}_2`, opened]]));

/** A chest that rattles, opens and stays open. It stands on the origin. */
export function chestRig(tone: ToneName): Rig {
  // Besides the light, this rig has to supply the `root` bone that the chest hangs on. Its
  // `centre` is lifted to 96 below, so the light comes from the chest's mouth and not from the
  // ground.
  const light = effectRig('burst', 'gold');
  const opened = { tracks: { ...steadyGlow.tracks, ...openLid } };
  const open = opening();
  // Starts from the values in `openLid` and returns to those of the closed chest, so it fits only
  // after an opened motion.
  const closing: Motion = { tracks: { 'lid.y': [[0, 40, 'in'], [0.25, 0]], 'lid.tall': [[0, 0.6, 'in'], [0.25, 1]], 'hoard.alpha': [[0, 1, 'line'], [0.25, 0]] } };
  // The tone colours just the wood; metal and light are golden for all chests. Many motion names
  // share a few motion objects, so a change to one of these shows under all its names.
  return {
    paints: lightPaints('gold') + fade('wood', tones[tone].mid, tones[tone].edge) + fade('metal', '#fff3c4', '#a8691f'),
    bones: [
      ...light.bones.map(bone => (bone.name === 'centre' ? { ...bone, y: 96 } : bone)),
      { name: 'chest', parent: 'root' },
      { name: 'lid', parent: 'chest', y: 90 },
    ],
    slots: {
      lid: { bone: 'lid', part: lid },
      hoard: { bone: 'chest', part: hoard, alpha: 0 },
      ...light.slots,
      box: { bone: 'chest', part: box },
    },
    motions: {
      ...catches(open, opened),
      daiji: rattle, idle: rattle, idle1: rattle, animation: open, start: open, kaiqi: open, dakai: open, open, chuxian: open, jineng: open,
      loop: opened, idle2: opened, daiji2: opened, jingzhi: { tracks: { 'lid.y': [[0, 0], [1, 0]] } }, end: closing, guanbi: closing,
    },
  };
}
