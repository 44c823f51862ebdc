/*
 * Shows the river from afar: one small island under its own sky, and a map of the whole river seen
 * from above. `islet` borrows colours, buildings and lilies from river.ts, so a shore changed
 * there changes here too. `riverMap` is made to repeat downwards: its curves have whole periods
 * over the height, and its scattered pieces are drawn three times so that what leaves one edge
 * enters at the other. Both take their accidents from a `Chance` seeded by the path.
 */
import type { AssetName } from '../assetName';
import { Chance } from '../chance';
import { blend } from './palette';
import { landmarks, lily, shores } from './river';
import { group, type Picture, path, radial, round, vertical } from './svg';

/**
 * Tied to the keys of `shores`, so a new shore does not compile until it has a view here.
 */
type ShoreName = keyof typeof shores;

/** Brings each landmark to the middle of its islet. */
const views: Record<ShoreName, string> = {
  ferry: 'translate(-232 -196) scale(.7)',
  lilies: 'translate(-226 -206) scale(.72)',
  stones: 'translate(-232 -206) scale(.72)',
  bridge: 'translate(38 10) scale(.34)',
  terrace: 'translate(-249 -206) scale(.72)',
  cauldron: 'translate(-249 -208) scale(.72)',
};

/** An island as travellers see it from afar, under its own sky: `islet_ferry`. */
export function islet({ own, path: seed }: AssetName): Picture {
  // The same choice as in `river`: first known word, else the ferry.
  const name = own.find((word): word is ShoreName => Object.hasOwn(shores, word)) ?? 'ferry';
  const { sky, moon, hills, water, bank, flowers } = shores[name];
  const chance = new Chance(seed);
  // Thirteen lilies 16.5 apart, shaken by up to 6, stand between 56 and 266 across. They are
  // sorted so that lower ones are painted over higher ones.
  const meadow = Array.from({ length: 13 }, (_, i) => ({
    x: 62 + i * 16.5 + chance.between(-6, 6),
    y: chance.between(190, 212),
  })).sort((a, b) => a.y - b.y);
  const land = 'M30 190Q60 168 118 172Q170 160 216 172Q276 170 292 192Q288 214 236 226Q160 242 84 226Q36 214 30 190Z';
  // `glow` has to be defined here because the lamps of the landmarks use it. A view scales first
  // and then shifts: the ferry's middle at 560 goes to 0.7 × 560 - 232 = 160, half of the width.
  return {
    width: 320,
    height: 260,
    body: [
      `<defs>${radial('halo', `${moon}/0.95`, `${sky[3]}/0.8@0.4`, `${sky[2]}/0.45@0.72`, `${sky[2]}/0`)}${radial('glow', '#ffd98a/0.75', '#ff9d5c/0.25@0.5', '#ff9d5c/0')}${vertical('land', blend(hills, moon, 0.55), blend(hills, moon, 0.15), bank)}</defs>`,
      '<ellipse cx="160" cy="118" rx="158" ry="118" fill="url(#halo)"/>',
      `<ellipse cx="160" cy="212" rx="154" ry="40" fill="${water[0]}" fill-opacity=".55"/>`,
      group(views[name], landmarks[name](blend(bank, hills, 0.3))),
      path(land, `fill="url(#land)" stroke="${moon}" stroke-opacity=".5" stroke-width="1.5"`),
      ...meadow.map(({ x, y }) => lily(chance, x, y, chance.between(7, 11), flowers)),
      path(
        'M22 226Q90 252 160 250T298 226M52 244Q110 258 160 257T268 244',
        `fill="none" stroke="${moon}" stroke-opacity=".5" stroke-width="2" stroke-linecap="round"`,
      ),
    ].join(''),
  };
}

const WIDTH = 720;
/** The map goes on below with the same picture. */
const HEIGHT = 1000;

/**
 * One full swing over the height, so the value at 1000 equals the value at 0 and the map joins
 * itself. A factor on `y` must be a whole number, as in `wave(y * 3)`, or the seam would show.
 */
const wave = (y: number, phase = 0) => Math.sin((2 * Math.PI * y) / HEIGHT + phase);

/** Down the map, along what `x` tells for each height. */
const course = (x: (y: number) => number): string =>
  Array.from({ length: 41 }, (_, i) => `${round(x(i * 25))} ${i * 25}`).join('L');

/** The river of forgetting from above, by night: dark water between banks full of lilies. */
export function riverMap({ path: seed }: AssetName): Picture {
  const chance = new Chance(seed);
  /** What reaches over the upper or lower edge comes in again at the other one. */
  const again = (art: string) => [-HEIGHT, 0, HEIGHT].map(y => group(`translate(0 ${y})`, art)).join('');
  const currents = Array.from({ length: 9 }, (_, i) => {
    const line = `M${course(y => 360 + (i - 4) * 46 + 70 * wave(y, i * 0.12))}`;
    return path(
      line,
      `fill="none" stroke="#8fb4ea" stroke-opacity="${round(0.05 + 0.05 * (i % 3))}" stroke-width="${6 + ((i * 7) % 17)}"`,
    );
  });
  // The strokes are gathered in one path and so cost one element, or three after `again`.
  const ripples = Array.from({ length: 70 }, () => {
    const [x, y, half] = [chance.between(90, 630), chance.between(0, HEIGHT), chance.between(8, 30)];
    return `M${round(x - half)} ${round(y)}q${round(half)} ${round(-half * 0.4)} ${round(half * 2)} 0`;
  }).join('');
  const mist = Array.from({ length: 9 }, () => {
    const [x, y] = [chance.between(0, WIDTH), chance.between(0, HEIGHT)];
    return `<ellipse cx="${round(x)}" cy="${round(y)}" rx="${round(chance.between(120, 260))}" ry="${round(chance.between(24, 60))}" fill="url(#mist)"/>`;
  }).join('');
  const bank = (mirror: boolean) => {
    // The bank is between 20 and 84 wide. The mirrored one starts its slow swing at another phase,
    // so the two sides are not twins.
    const edge = (y: number) => 52 + 22 * wave(y, mirror ? 2 : 0) + 10 * wave(y * 3);
    const shore = course(edge);
    const land =
      path(`M-10 0L${shore}L-10 ${HEIGHT}Z`, 'fill="#0b1026"') +
      path(`M${shore}`, 'fill="none" stroke="#7f9bd6" stroke-opacity=".35" stroke-width="3"');
    // One lily in each of 24 strips, and at least 8 units in from the shoreline. Heights rise with
    // `i`, so the painting order is right without sorting. A lily of 18 is about 62 tall, so those
    // near the top cross the edge and need `again`.
    const flowers = Array.from({ length: 24 }, (_, i) => {
      const y = (i + chance.next()) * (HEIGHT / 24);
      return lily(chance, chance.between(0, edge(y) - 8), y, chance.between(10, 18), '#d8402f');
    }).join('');
    return group(mirror ? `translate(${WIDTH} 0) scale(-1 1)` : 'translate(0 0)', land, again(flowers));
  };
  // The water's gradient is written out because it runs from left to right. A vertical one would
  // begin and end in the picture and could show a seam where the map repeats.
  return {
    width: WIDTH,
    height: HEIGHT,
    body: [
      `<defs><linearGradient id="water"><stop stop-color="#0d1534"/><stop offset=".5" stop-color="#2a4580"/><stop offset="1" stop-color="#0d1534"/></linearGradient>${radial('mist', '#cfdcff/0.22', '#cfdcff/0')}</defs>`,
      `<rect width="${WIDTH}" height="${HEIGHT}" fill="url(#water)"/>`,
      ...currents,
      again(path(ripples, 'fill="none" stroke="#dbe7ff" stroke-opacity=".35" stroke-width="2" stroke-linecap="round"')),
      again(mist),
      bank(false),
      bank(true),
    ].join(''),
  };
}
