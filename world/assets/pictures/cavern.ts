/*
 * Paints a full-screen cave background from an asset's address. The address picks one of three
 * moods, and its path goes into a single `Chance` from which teeth, walls, crystals and sparks
 * take their sizes and places. The entries of `body` run from the farthest layer to the nearest,
 * and each helper draws its numbers as it is called. Moving or adding a call therefore changes
 * both what covers what and the numbers that later shapes get.
 */
import type { AssetName } from '../assetName';
import { says } from '../assetName';
import { Chance } from '../chance';
import { circle, type Picture, path, radial, rect, round, vertical } from './svg';

const WIDTH = 720;
const HEIGHT = 1280;

interface Mood {
  depth: string[];
  far: string;
  near: string;
  /** Of lights and crystals. */
  glow: string;
}

/**
 * `satisfies` checks the entries but keeps the three keys in the type, so `moods.cave` is known to
 * exist.
 */
const moods = {
  underworld: { depth: ['#081522', '#12394a', '#1f6a70', '#0a2430'], far: '#123646', near: '#071520', glow: '#7dffe0' },
  demon: { depth: ['#16070f', '#43142a', '#8c2f2c', '#260b14'], far: '#3c1426', near: '#15070f', glow: '#ffb057' },
  cave: { depth: ['#0d0b1c', '#241d46', '#4a4690', '#15112c'], far: '#262050', near: '#0c0a1c', glow: '#a6d8ff' },
} satisfies Record<string, Mood>;

/**
 * The order decides for an address with both words: underworld wins over demon. Any other address
 * gets the plain cave.
 */
export const cavernMood = ({ all }: AssetName): Mood =>
  says(all, 'underworld') ? moods.underworld : says(all, 'demon') ? moods.demon : moods.cave;

/** Stones that hang from above, or with -1 stand on the ground: a row of long and short teeth. */
function teeth(chance: Chance, base: number, long: number, down: 1 | -1): string {
  // The flat side lies 400 beyond the base, outside the picture: with base 120 and teeth pointing
  // down it is at -280, with base 1120 and teeth pointing up at 1520.
  let d = `M-20 ${base - down * 400}V${base}`;
  for (let x = -20; x < WIDTH + 20; ) {
    const wide = chance.between(40, 120);
    // 0 in the middle of the screen and 1 at its edges.
    const side = Math.abs(x + wide / 2 - WIDTH / 2) / (WIDTH / 2); // the middle stays free
    // With `long` 420 a tooth in the middle is 420 x 0.15 = 63 at most, while one at the edge has
    // between 210 and 420.
    const length = long * (0.15 + 0.85 * side ** 1.5) * chance.between(0.5, 1);
    d += `Q${round(x + wide * 0.38)} ${round(base + down * length * 0.2)} ${round(x + wide / 2)} ${round(base + down * length)}Q${round(x + wide * 0.62)} ${round(base + down * length * 0.2)} ${round(x + wide)} ${base}`;
    x += wide;
  }
  return `${d}V${base - down * 400}Z`;
}

/** A wall of rock along one side, with a rough edge. */
function wall(chance: Chance, side: 0 | 1, reach: number): string {
  // Measures from the wall's own side, so one outline serves both: 170 inwards is x = 170 on the
  // left and 550 on the right.
  const x = (inward: number) => round(side ? WIDTH - inward : inward);
  let d = `M${x(-20)} -20L${x(reach)} -20`;
  // Points are 70 apart and move by 20 at most, so two neighbours stay at least 30 apart and the
  // edge never folds back.
  for (let y = 40; y <= HEIGHT + 40; y += 70) {
    d += `L${x(reach * chance.between(0.45, 1))} ${round(y + chance.between(-20, 20))}`;
  }
  return `${d}L${x(-20)} ${HEIGHT + 40}Z`;
}

/**
 * Fills its halo with the gradient `glow`, which `cavern` has to define in the same picture.
 */
function crystals(chance: Chance, x: number, y: number, size: number, glow: string): string {
  const shards = [-0.5, 0.05, 0.55].map(lean => {
    const [tall, half] = [size * chance.between(0.7, 1.2), size * 0.16];
    // The foot moves by only 0.4 of the lean, so the three shards fan out from a narrow base.
    const [tipX, foot] = [x + lean * size, x + lean * size * 0.4];
    return `M${round(foot - half)} ${y}L${round(tipX - half)} ${round(y - tall * 0.8)}L${round(tipX)} ${round(y - tall)}L${round(tipX + half)} ${round(y - tall * 0.75)}L${round(foot + half)} ${y}Z`;
  });
  return (
    circle(x, y - size * 0.4, size * 1.6, 'fill="url(#glow)"') +
    path(shards.join(''), `fill="${glow}" fill-opacity=".55" stroke="${glow}" stroke-width="1.5"`)
  );
}

/** A large cave deep under ground: light comes up from the abyss, and from crystals in the walls. */
export function cavern(name: AssetName): Picture {
  const chance = new Chance(name.path);
  const { depth, far, near, glow } = cavernMood(name);
  const many = (num: number, draw: (i: number) => string) => Array.from({ length: num }, (_, i) => draw(i)).join('');
  const spark = () =>
    circle(
      chance.between(60, WIDTH - 60),
      chance.between(200, HEIGHT - 60),
      chance.between(1.5, 4.5),
      `fill="${glow}" fill-opacity="${round(chance.between(0.25, 0.85))}"`,
    );
  const body = [
    `<defs>${vertical('depth', ...depth)}${radial('abyss', `${glow}/0.5`, `${glow}/0.14@0.5`, `${glow}/0`)}${radial('glow', `${glow}/0.4`, `${glow}/0`)}${vertical('floor', `${near}/0`, near)}</defs>`,
    rect(0, 0, WIDTH, HEIGHT, 0, 'fill="url(#depth)"'),
    `<ellipse cx="360" cy="800" rx="430" ry="520" fill="url(#abyss)"/>`,
    path(teeth(chance, 120, 420, 1), `fill="${far}" fill-opacity=".7"`),
    path(teeth(chance, 1120, 300, -1), `fill="${far}" fill-opacity=".7"`),
    path(wall(chance, 0, 170) + wall(chance, 1, 170), `fill="${far}"`),
    many(4, i => crystals(chance, i % 2 ? 610 : 110, 380 + 210 * i, chance.between(36, 62), glow)),
    path(teeth(chance, 20, 330, 1), `fill="${near}"`),
    path(wall(chance, 0, 84) + wall(chance, 1, 84), `fill="${near}"`),
    path(teeth(chance, 1250, 190, -1), `fill="${near}"`),
    many(44, spark),
    rect(0, 980, WIDTH, 300, 0, 'fill="url(#floor)" fill-opacity=".8"'),
  ];
  return { width: WIDTH, height: HEIGHT, body: body.join('') };
}
