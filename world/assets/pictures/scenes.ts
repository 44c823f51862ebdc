/*
 * Paints landscapes that can scroll sideways without a seam. `moodOf` chooses a mood from the
 * words of an address or, failing that, from its seed; `scene` takes that mood's colours and piles
 * up sky, sun, clouds, four ranges, ground, trees and weather from back to front. One `Chance`
 * goes through the helpers, so the same seed, size and skyline give the same picture, and an added
 * or moved draw alters what follows. Ridges and ground end at the height they began, and `around`
 * repeats at both sides what crosses an edge.
 */
import { Chance, placeOf } from '../chance';
import { blend } from './palette';
import { type Picture, path, radial, round, vertical } from './svg';

/**
 * The colours and extras of one landscape. The optional fields choose between ways of painting:
 * without `weather` nothing floats in the air, and `water` puts sunlit ripples where the meadow
 * would be.
 */
interface Mood {
  /** From the zenith down to the horizon. */
  sky: string[];
  sun: string;
  /** Farthest range, nearest range: the ones between fade from one to the other. */
  far: string;
  near: string;
  mist: string;
  /**
   * Top and bottom of the ground. The first one also tints the grass, path and stones of the
   * meadow.
   */
  ground: string[];
  trees: string;
  weather?: 'snow' | 'embers' | 'fireflies' | 'petals' | 'stars';
  water?: boolean;
}

// biome-ignore format: one mood a line
const moods = {
  dawn: { sky: ['#3d5a8a', '#8f8fb4', '#f0b894', '#ffe2ad'], sun: '#fff3c9', far: '#b99bb0', near: '#3f3a55', mist: '#ffe0b8', ground: ['#8f8f5c', '#3f462b'], trees: '#2a2c33', weather: 'petals' },
  noon: { sky: ['#2f7fc0', '#74b8dd', '#c6e6e4', '#f4f3d6'], sun: '#fffbe0', far: '#a4c8cf', near: '#3c6a5c', mist: '#eef6e6', ground: ['#7fa94c', '#35602f'], trees: '#24493a', weather: 'petals' },
  dusk: { sky: ['#2c2149', '#7a3358', '#d9643f', '#ffc46b'], sun: '#ffe7a3', far: '#a8546a', near: '#33203c', mist: '#ffb073', ground: ['#7c4c3c', '#33202a'], trees: '#1d1320' },
  night: { sky: ['#0b1030', '#1b2c5c', '#3b5a8c', '#7f9dbb'], sun: '#eef6ff', far: '#4f6f9a', near: '#131c38', mist: '#8fb2d6', ground: ['#24344c', '#0d1424'], trees: '#0b1122', weather: 'stars' },
  forest: { sky: ['#2f5d57', '#6b9c7a', '#c3d894', '#f2efb4'], sun: '#fbffd0', far: '#8fb58c', near: '#1f4a3c', mist: '#e2efb6', ground: ['#4f7a3a', '#1b3a25'], trees: '#12301f', weather: 'fireflies' },
  autumn: { sky: ['#5b6f8c', '#b9a48f', '#f0c67c', '#fff0c0'], sun: '#fff7d6', far: '#c79a7c', near: '#6a3524', mist: '#ffe3ac', ground: ['#b0702f', '#4b2517'], trees: '#5a2115', weather: 'petals' },
  snow: { sky: ['#4a6d96', '#8fb2cc', '#d3e4ea', '#fdf6ea'], sun: '#ffffff', far: '#c6d8e4', near: '#56789a', mist: '#ffffff', ground: ['#eef5fa', '#9db9cf'], trees: '#3a5872', weather: 'snow' },
  lava: { sky: ['#1d0d16', '#5a1a1e', '#b23a1c', '#ffa03c'], sun: '#ffd27a', far: '#7c2b26', near: '#1e0f14', mist: '#ff7a35', ground: ['#4a1c18', '#160a0c'], trees: '#12080b', weather: 'embers' },
  lake: { sky: ['#34689c', '#7fb2c9', '#d5dfc9', '#ffe9bd'], sun: '#fffbe0', far: '#9dbac4', near: '#33596a', mist: '#f5efd2', ground: ['#5f9fb5', '#1f4a68'], trees: '#1d3d46', water: true },
  cave: { sky: ['#0d0b1c', '#221b42', '#3f3a78', '#5f7bb0'], sun: '#a6e3ff', far: '#3d3c74', near: '#120f26', mist: '#6f8fd0', ground: ['#2b2850', '#0c0a18'], trees: '#0b0918', weather: 'fireflies' },
} satisfies Record<string, Mood>;

/**
 * Taken from the keys of `moods`, so the word list below can only point to moods that exist.
 */
export type MoodName = keyof typeof moods;

// biome-ignore format: a word list
const moodWords: Record<string, MoodName> = {
  snow: 'snow', xue: 'snow', ice: 'snow', bing: 'snow', winter: 'snow', fire: 'lava', lava: 'lava', huo: 'lava', hell: 'lava', boss: 'lava', war: 'dusk', dusk: 'dusk',
  forest: 'forest', lin: 'forest', wood: 'forest', night: 'night', ye: 'night', moon: 'night', sea: 'lake', lake: 'lake', water: 'lake', fish: 'lake',
  fishing: 'lake', shui: 'lake', yu: 'lake', cave: 'cave', dungeon: 'cave', migong: 'cave', maze: 'cave', tomb: 'cave', abyss: 'cave', underworld: 'cave',
  autumn: 'autumn', qiu: 'autumn', login: 'dawn', denglu: 'dawn', main: 'dawn', spring: 'noon', home: 'noon', battle: 'dusk', zhandou: 'dusk', arena: 'autumn',
};

export function moodOf(words: readonly string[], seed: string): MoodName {
  // The first known word wins: `night`, `battle` gives night.
  for (const word of words) if (Object.hasOwn(moodWords, word)) return moodWords[word]!;
  const names = Object.keys(moods) as MoodName[];
  // The remainder keeps the place inside the list: with ten moods, 23 gives index 3, night. Adding
  // or reordering moods therefore gives other landscapes to addresses without a known word.
  return names[placeOf(seed) % names.length]!;
}

/** Heights of a ridge, which ends as it begins: a few steep peaks as in ink paintings, roughened by small teeth. */
function ridge(chance: Chance, points: number, peaks: number, steep: number): number[] {
  // Places run from 0 to 1 along the ridge, one peak to each equal share. More peaks or a greater
  // `steep` make each one narrower.
  const tops = Array.from({ length: peaks }, (_, i) => ({
    at: (i + chance.between(0.1, 0.9)) / peaks,
    height: chance.between(0.45, 1),
    wide: chance.between(0.5, 1) / (peaks * steep),
  }));
  const heights = Array.from({ length: points + 1 }, (_, i) => {
    const peaks = tops.map(({ at, height, wide }) => {
      // Distance is measured the shorter way round, so a peak at 0.95 also lifts the point at
      // 0.05: 0.9 away becomes 0.1. At a distance of `wide` the peak has fallen to half its
      // height.
      const away = Math.abs(i / points - at);
      return height / (1 + (Math.min(away, 1 - away) / wide) ** 2);
    });
    // The highest peak counts, not the sum, which keeps heights near 1 at most before the small
    // teeth are added.
    return Math.max(...peaks) + chance.between(-0.035, 0.035);
  });
  // The teeth are drawn separately for both ends, so the last point is replaced by the first;
  // otherwise a step would show at the seam.
  return heights.with(points, heights[0]!);
}

function range(
  chance: Chance,
  width: number,
  base: number,
  height: number,
  colour: string,
  mist: string,
  id: string,
  lit: string,
): { art: string; top: [number, number] } {
  // 64 steps, so `heights` holds 65 values, the last for the right edge.
  const points = 64;
  const heights = ridge(chance, points, Math.round(chance.between(2, 4)), chance.between(1.1, 1.9));
  // From a step and its height to picture units. Heights grow upwards while y grows downwards,
  // hence the minus.
  const at = (i: number): [number, number] => [round((i / points) * width), round(base - heights[i]! * height)];
  const outline = heights.map((_, i) => at(i).join(' ')).join('L');
  // Strokes run down from the ridge: light on the sun's side, dark on the other, as a brush would set them.
  let bright = '';
  let dark = '';
  // The two end points are left out, so no stroke starts on the seam.
  for (let i = 1; i < points; i++) {
    const [x, y] = at(i);
    // Between 15 and 60 percent of the ridge's height at this point, so low places get short
    // strokes.
    const length = heights[i]! * height * chance.between(0.15, 0.6);
    const lean = chance.between(4, 16);
    const rising = heights[i]! > heights[i - 1]!;
    // Runs down from the ridge, leaning left where it rises and right where it falls, then back up
    // to a point 5 to the right of its start. Each stroke is thus a thin wedge, 5 wide at the top.
    const stroke = `M${x} ${y}q${round(rising ? -lean * 0.3 : lean * 0.3)} ${round(length * 0.5)} ${round(rising ? -lean : lean)} ${round(length)}q${round(rising ? 5 : -2)} ${round(-length * 0.5)} ${round((rising ? lean : -lean) + 5)} ${round(-length)}Z`;
    if (rising) bright += stroke;
    else dark += stroke;
  }
  // The gradient's id comes from the caller, because several ranges share one document and would
  // otherwise take each other's colours. The body goes 60 below `base`, so its foot is covered by
  // what stands in front.
  const art = [
    `<defs>${vertical(id, colour, `${blend(colour, mist, 0.25)}@0.5`, blend(colour, mist, 0.8))}</defs>`,
    path(`M0 ${base + 60}L${outline}L${width} ${base + 60}Z`, `fill="url(#${id})"`),
    path(bright, `fill="${lit}" fill-opacity=".22"`),
    path(dark, 'fill="#000" fill-opacity=".13"'),
  ].join('');
  // Leaves out ten steps at both ends, so at a width of 720 the reported top keeps at least 112
  // from the sides and what is built on it stands well in view. The 10 is added back because the
  // index counts within the slice.
  const inside = heights.slice(10, -10);
  return { art, top: at(10 + inside.indexOf(Math.max(...inside))) };
}

/** A bank of cloud with a flat foot, lit from above. */
function cloud(chance: Chance, x: number, y: number, size: number, colour: string, opacity: number): string {
  // Six puffs from left to right, the middle ones up to three times as large as the outer ones,
  // whose radius is 0.1 of `size`.
  const puffs = Array.from({ length: 6 }, (_, i) => {
    const along = (i - 2.5) / 2.5;
    const radius = size * (0.1 + (1 - along * along) * chance.between(0.09, 0.2));
    return `<circle cx="${round(x + along * size * 0.75)}" cy="${round(y - radius * 0.55)}" r="${round(radius)}"/>`;
  }).join('');
  const foot = `<rect x="${round(x - size)}" y="${round(y - size * 0.07)}" width="${round(size * 2)}" height="${round(size * 0.11)}" rx="${round(size * 0.055)}"/>`;
  // The opacity is set on the group, not on the shapes, so overlapping puffs do not show as
  // brighter patches.
  return `<g fill="${colour}" opacity="${round(opacity)}">${puffs}${foot}</g>`;
}

function pine(x: number, y: number, height: number): string {
  // Three skirts from top to bottom, each lower and wider than the last. For a height of 100 their
  // tips are at 100, 78 and 57 above the foot and their half widths are 14, 20 and 26, so each
  // tucks under the one above.
  const tiers = [0, 0.24, 0.48].map(at => {
    const top = y - height * (1 - at * 0.9);
    const half = height * (0.14 + at * 0.24);
    const low = top + height * 0.42;
    return `M${round(x)} ${round(top)}Q${round(x + half * 0.4)} ${round(low - half * 0.6)} ${round(x + half)} ${round(low)}Q${round(x)} ${round(low - half * 0.3)} ${round(x - half)} ${round(low)}Q${round(x - half * 0.4)} ${round(low - half * 0.6)} ${round(x)} ${round(top)}Z`;
  });
  // The trunk goes 2 percent below the foot, into the ground. Only path data is returned, so that
  // a whole wood can be filled as one shape.
  return `${tiers.join('')}M${round(x - height * 0.03)} ${round(y - height * 0.2)}h${round(height * 0.06)}v${round(height * 0.22)}h${round(-height * 0.06)}Z`;
}

/** A hall with curved eaves, one to three floors high. */
function pagoda(x: number, y: number, size: number, floors: number): { walls: string; windows: string } {
  let d = '';
  let windows = '';
  let base = y;
  let wide = size;
  // Builds upwards: `base` is the foot of the current floor. With a size of 100 the wall takes 34
  // and the roof 30, of which 24 count, so the next floor, 72 wide, starts at 58 and sinks a
  // little into the roof.
  for (let i = 0; i < floors; i++) {
    const wall = wide * 0.34;
    const roof = wide * 0.3;
    d += `M${round(x - wide * 0.36)} ${round(base)}v${round(-wall)}h${round(wide * 0.72)}v${round(wall)}Z`;
    // Three windows per floor, collected apart from the walls because they get another colour.
    for (const side of [-0.2, 0, 0.2])
      windows += `M${round(x + (side - 0.045) * wide)} ${round(base - wall * 0.2)}v${round(-wall * 0.42)}h${round(wide * 0.09)}v${round(wall * 0.42)}Z`;
    base -= wall;
    d += `M${round(x - wide * 0.68)} ${round(base - roof * 0.12)}Q${round(x - wide * 0.36)} ${round(base - roof * 0.1)} ${round(x - wide * 0.2)} ${round(base - roof)}H${round(x + wide * 0.2)}Q${round(x + wide * 0.36)} ${round(base - roof * 0.1)} ${round(x + wide * 0.68)} ${round(base - roof * 0.12)}Q${round(x + wide * 0.4)} ${round(base + roof * 0.22)} ${round(x)} ${round(base + roof * 0.12)}Q${round(x - wide * 0.4)} ${round(base + roof * 0.22)} ${round(x - wide * 0.68)} ${round(base - roof * 0.12)}Z`;
    base -= roof * 0.8;
    wide *= 0.72;
  }
  // A thin spire closes the top. It is measured by the first `size`, not by the narrowed floor, so
  // it stays as tall on any number of floors.
  return {
    walls: `${d}M${round(x - 2)} ${round(base)}L${round(x)} ${round(base - size * 0.22)}L${round(x + 2)} ${round(base)}Z`,
    windows,
  };
}

/**
 * `size` is the range of the radius and `down` the share of the height over which the flakes are
 * spread: stars stay in the upper half.
 */
const flakes: Record<
  NonNullable<Mood['weather']>,
  { colour: string; size: [number, number]; count: number; down: number }
> = {
  snow: { colour: '#ffffff', size: [1.5, 5], count: 70, down: 1 },
  embers: { colour: '#ffb347', size: [1, 3.5], count: 50, down: 1 },
  fireflies: { colour: '#f4ff9c', size: [1.5, 3.5], count: 36, down: 1 },
  petals: { colour: '#ffd9dc', size: [2, 4.5], count: 26, down: 1 },
  stars: { colour: '#ffffff', size: [0.7, 2.2], count: 80, down: 0.5 },
};

/**
 * A painted landscape: sky, ranges that fade into mist, a hall on a hill, ground to stand on. `skyline` is the share of
 * the height above the horizon. It goes on in itself, so that grounds can scroll.
 */
export function scene(mood: MoodName, seed: string, width = 720, height = 1280, skyline?: number): Picture {
  // The type is widened to `Mood` because not every entry has `weather` or `water`, and reading
  // them from the narrow types would not compile.
  const { sky, sun, far, near, mist, ground, trees, weather, water }: Mood = moods[mood];
  const chance = new Chance(seed);
  // A given skyline also saves one draw, so the same seed makes another landscape with it than
  // without.
  const horizon = height * (skyline ?? chance.between(0.52, 0.6));
  // Full size at 720 by 900 and the smaller side decides: 360 by 1280 gives 0.5. Above 1.2 things
  // stop growing.
  const scale = Math.min(width / 720, height / 900, 1.2);
  const sunX = width * chance.between(0.2, 0.8);
  const sunY = horizon * chance.between(0.25, 0.62);
  // The definitions must stay the first part, since the last line leaves just that one unrepeated.
  const parts: string[] = [
    `<defs>${vertical('sky', ...sky)}${radial('halo', `${sun}/0.95`, `${sun}/0.45@0.22`, `${sun}/0`)}${vertical('mist', `${mist}/0`, `${mist}/0.75@0.6`, `${mist}/0`)}${vertical('ground', ...ground)}${vertical('shade', '#000/0', '#000/0.38')}</defs>`,
    `<rect width="${width}" height="${height}" fill="url(#sky)"/>`,
    `<circle cx="${round(sunX)}" cy="${round(sunY)}" r="${round(330 * scale)}" fill="url(#halo)"/>`,
    `<circle cx="${round(sunX)}" cy="${round(sunY)}" r="${round(46 * scale)}" fill="${sun}"/>`,
  ];
  for (let i = 0; i < 5; i++) {
    const size = chance.between(70, 190) * scale;
    parts.push(
      cloud(
        chance,
        chance.between(0, width),
        horizon * chance.between(0.08, 0.7),
        size,
        i % 2 ? mist : '#ffffff',
        chance.between(0.16, 0.4),
      ),
    );
  }
  const ranges = 4;
  // With a height of 1280 and a skyline of 0.3 the horizon is at 384. The farthest range then
  // reaches up about 0.36 × 768 = 276; reckoned from the full height it would be 461 and cover the
  // sky.
  const reach = Math.min(height, horizon * 2); // under a low sky they stay low, or only a patch of it would be left
  for (let i = 0; i < ranges; i++) {
    // From 0 for the farthest range to 1 for the nearest. Nearer ranges start lower, are less high
    // and take on more of the near colour.
    const depth = i / (ranges - 1);
    const base = horizon + height * 0.075 * i;
    const colour = blend(far, near, depth * 0.85);
    const { art, top } = range(chance, width, base, reach * (0.36 - depth * 0.2), colour, mist, `range${i}`, sun);
    parts.push(art);
    // The hall stands on the last range but one, so the nearest may rise in front of it. It is set
    // down by 0.16 of its size, so that its foot sinks into the peak and does not hover on the
    // tip.
    if (i === ranges - 2) {
      const size = chance.between(64, 96) * scale;
      const { walls, windows } = pagoda(top[0], top[1] + size * 0.16, size, Math.floor(chance.between(2, 4)));
      parts.push(path(walls, `fill="${blend(near, trees, 0.5)}"`), path(windows, 'fill="#ffd98a" fill-opacity=".85"'));
    }
    // Painted after each range, so the next one stands out against a pale band.
    parts.push(
      `<ellipse cx="${round(width * chance.between(0.2, 0.8))}" cy="${round(base - height * 0.02)}" rx="${round(width * 0.8)}" ry="${round(height * 0.045)}" fill="url(#mist)" fill-opacity=".8"/>`,
    );
  }
  // Above the foot of the nearest range, which lies at 0.225 of the height below the horizon, so
  // the ground covers the lower end of the mountains.
  const shore = horizon + height * 0.17;
  // Used at both ends of the ground's edge, which is what makes the sides meet.
  const swell = chance.between(-24, 24);
  parts.push(
    path(
      `M0 ${round(shore + swell)}Q${round(width * 0.3)} ${round(shore - 26)} ${round(width * 0.55)} ${round(shore)}T${width} ${round(shore + swell)}V${height}H0Z`,
      'fill="url(#ground)"',
    ),
  );
  parts.push(
    water ? ripples(chance, width, height, shore, sunX, sun) : meadow(chance, width, height, shore, ground[0]!, mist),
  );
  let wood = '';
  for (let i = 0; i < 16; i++) {
    const side = i % 2;
    // At most 0.34 of the width from either side, and mostly less because of the power, so the
    // middle third stays open. Trees farther in are smaller.
    const inward = chance.next() ** 1.6 * 0.34;
    const size = chance.between(70, 170) * scale * (1 - inward);
    wood += pine(width * (side ? 1 - inward : inward), shore + chance.between(4, 46), size);
  }
  // One path for the wood: with separate ones the overlaps would show through as darker spots.
  parts.push(path(wood, `fill="${trees}" fill-opacity=".88"`));
  if (weather) {
    const { colour, size, count, down } = flakes[weather];
    const dots = Array.from(
      { length: count },
      () =>
        `<circle cx="${round(chance.between(0, width))}" cy="${round(chance.between(0, height * down))}" r="${round(chance.between(...size))}" fill-opacity="${round(chance.between(0.25, 0.9))}"/>`,
    );
    parts.push(`<g fill="${colour}">${dots.join('')}</g>`);
  }
  parts.push(
    `<rect y="${round(height * 0.68)}" width="${width}" height="${round(height * 0.32)}" fill="url(#shade)"/>`,
  );
  // Each part is repeated on its own, not the picture as a whole, so that the copies stay in their
  // layer: a cloud coming in from the side passes behind the trees. In a width of 720, a cloud at
  // 700 with a size of 100 ends at 800, and the copy shifted left shows its last 80 units at the
  // left edge.
  return { width, height, body: parts.map((part, i) => (i ? around(part, `part${i}`, width) : part)).join('') };
}

/** What reaches beyond one edge comes in at the other. */
const around = (art: string, id: string, width: number) =>
  `<g id="${id}">${art}</g><use href="#${id}" x="${-width}"/><use href="#${id}" x="${width}"/>`;

/** Soft swells of light and dark, a worn path up to the hills, grass and stones that grow with nearness. */
function meadow(chance: Chance, width: number, height: number, shore: number, grass: string, light: string): string {
  // The depth of the ground from the shore to the lower edge; positions below are shares of it.
  const deep = height - shore;
  const bend = chance.between(0.3, 0.7) * width;
  // The path is 0.6 of the width at the bottom. With its middle between 0.3 and 0.7 it cannot
  // leave the picture there.
  const foot = chance.between(0.3, 0.7) * width;
  const swells = Array.from({ length: 7 }, (_, i) => {
    const y = shore + deep * (0.1 + i * 0.14);
    const x = chance.between(0, width);
    return `<ellipse cx="${round(x)}" cy="${round(y)}" rx="${round(width * chance.between(0.3, 0.6))}" ry="${round(16 + i * 9)}" fill="${i % 2 ? '#000' : light}" fill-opacity="${i % 2 ? 0.1 : 0.09}"/>`;
  });
  // Two bend points and an end for one side of the path, going down; `side` is -1 for left and 1
  // for right. The numbers are parted by single spaces, which the next step relies on.
  const edge = (side: number) => {
    const low = foot + side * width * 0.3;
    return `${round(bend + side * 70 + 40)} ${round(shore + deep * 0.25)} ${round(low - side * 60 - 60)} ${round(shore + deep * 0.5)} ${round(low)} ${height}`;
  };
  // Down the left side, across the bottom, and up the right. A curve walked backwards needs its
  // two bend points swapped, so the text for the right side is split and put together as second,
  // first, start. At the shore the path is just 10 wide.
  const track = `M${round(bend - 5)} ${round(shore + 1)}C${edge(-1)}H${round(foot + width * 0.3)}C${edge(1).split(' ').slice(2, 4).join(' ')} ${edge(1).split(' ').slice(0, 2).join(' ')} ${round(bend + 5)} ${round(shore + 1)}Z`;
  let dark = '';
  let bright = '';
  let stones = '';
  for (let i = 0; i < 150; i++) {
    // The power moves the tufts towards the shore, where they are small, so the grass looks denser
    // far away.
    const depth = chance.next() ** 1.2;
    const y = shore + 22 + depth * deep;
    const x = chance.between(-20, width + 20);
    const size = 6 + depth * 30;
    const blade = (lean: number, tall: number) =>
      `M${round(x + lean * size * 0.4)} ${round(y)}q${round(lean * size * 0.1)} ${round(-size * tall * 0.6)} ${round(lean * size * 0.5)} ${round(-size * tall)}q${round(-lean * size * 0.15)} ${round(size * tall * 0.5)} ${round(-lean * size * 0.3 + size * 0.14)} ${round(size * tall)}Z`;
    // Blades use no chance, so a tuft left undrawn because a stone takes its place does not
    // disturb the sequence.
    const tuft = blade(-1, 0.8) + blade(0.1, 1.15) + blade(1, 0.75);
    // Every twelfth place holds a stone, 13 in all. The others alternate between dark and bright
    // tufts, gathered by colour so that each kind is a single path.
    if (i % 12 === 0)
      stones += `M${round(x - size)} ${round(y)}q${round(size * 0.1)} ${round(-size * 0.7)} ${round(size * 0.9)} ${round(-size * 0.75)}t${round(size * 1.1)} ${round(size * 0.75)}Z`;
    else if (i % 2) dark += tuft;
    else bright += tuft;
  }
  return [
    ...swells,
    path(track, `fill="${blend(grass, light, 0.5)}" fill-opacity=".38"`),
    path(dark, 'fill="#000" fill-opacity=".2"'),
    path(stones, `fill="${blend(grass, '#3a3636', 0.6)}" stroke="${light}" stroke-opacity=".3" stroke-width="2"`),
    path(bright, `fill="${blend(grass, light, 0.3)}" fill-opacity=".5"`),
  ].join('');
}

/** The light of the sun broken on the water. */
function ripples(chance: Chance, width: number, height: number, shore: number, sunX: number, sun: string): string {
  let d = '';
  for (let i = 0; i < 90; i++) {
    const depth = chance.next() ** 1.3;
    // Between 18 below the shore and 2 above the lower edge, so the middle line of a streak stays
    // in the picture.
    const y = shore + 18 + depth * (height - shore - 20);
    // About six in ten streaks lie under the sun, in a track that widens from 30 to 160 on each
    // side towards the viewer. The rest are spread over the whole width and start out shorter.
    const near = chance.next() < 0.6;
    const x = near ? sunX + chance.between(-1, 1) * (30 + depth * 130) : chance.between(0, width);
    const half = (near ? 16 : 9) + depth * 46 * chance.next();
    const thick = 1.5 + depth * 3.5;
    d += `M${round(x - half)} ${round(y)}Q${round(x)} ${round(y - thick)} ${round(x + half)} ${round(y)}Q${round(x)} ${round(y + thick)} ${round(x - half)} ${round(y)}Z`;
  }
  return path(d, `fill="${sun}" fill-opacity=".4"`);
}
