/*
 * Builds the battlefield as one SVG string, from fixed coordinates for lanes, stream and bridges
 * and from random spots for the plants. Field points have their origin in the middle with y
 * rising, and `place` turns them into picture pixels just before drawing. `distance` works on the
 * untransformed points and keeps trees off lanes, stream and castles. The random draws all come
 * from one `Chance` seeded with the asset's path. In the body, later strings paint over earlier
 * ones, so its order is part of the picture.
 */
import type { AssetName } from '../assetName';
import { Chance } from '../chance';
import { group, type Picture, path, radial, rect, round, vertical } from './svg';

/**
 * Holds field points as well as pixels, so the compiler does not notice a point that is placed
 * twice or not at all.
 */
type Point = readonly [x: number, y: number];

/** Higher than any phone's screen, for the lanes keep their size. */
const [WIDTH, HEIGHT] = [720, 1760];

/** From the castle on the lower left to the one on the upper right; the middle of the field is the origin, and y rises. */
const lanes: readonly (readonly Point[])[] = [
  [
    [-278, -240],
    [-286, 62],
    [-280, 240],
    [-170, 256],
    [109, 252],
    [274, 226],
  ],
  [
    [-278, -240],
    [-113, -77],
    [-50, -35],
    [35, 15],
    [88, 92],
    [274, 226],
  ],
  [
    [-278, -240],
    [5, -272],
    [230, -275],
    [290, -255],
    [294, -8],
    [274, 226],
  ],
];
/** It parts the two guilds. */
const stream: readonly Point[] = [
  [-420, 520],
  [-300, 390],
  [-225, 250],
  [-130, 130],
  [-8, -10],
  [110, -120],
  [260, -265],
  [330, -400],
  [440, -520],
];
/** Where a lane crosses it, and the lane's direction. */
const bridges: readonly (readonly [...Point, turn: number])[] = [
  [-225, 249, -8],
  [-8, -10, -31],
  [260, -266, -18],
];

/**
 * The castle at [-278, -240] lands on pixel [82, 1120]: 360 - 278 and 880 + 240.
 */
const place = ([x, y]: Point): Point => [WIDTH / 2 + x, HEIGHT / 2 - y];

/** Smooth through all points but the first and last, which it leaves and reaches. */
function course(points: readonly Point[]): string {
  const [first, ...rest] = points.map(place) as [Point, ...Point[]];
  // The points between the ends serve as control points, and each curve stops halfway to the next
  // one, so neighbouring curves meet without a kink. In the second lane the first curve bends at
  // [247, 957] and ends midway to [310, 915], at [278.5, 936] before rounding. It takes three
  // points to get a curve at all.
  const middles = rest.slice(0, -1).map(([x, y], i) => {
    const [nextX, nextY] = rest[i + 1]!;
    const isLast = i === rest.length - 2;
    return `Q${x} ${y} ${isLast ? `${nextX} ${nextY}` : `${round((x + nextX) / 2)} ${round((y + nextY) / 2)}`}`;
  });
  return `M${first.join(' ')}${middles.join('')}`;
}

const drawn = (colour: string, width: number, more = '') =>
  `fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}`;

/** The shortest way to any of the lines between the points. */
function distance([x, y]: Point, points: readonly Point[]): number {
  return Math.min(
    ...points.slice(1).map(([endX, endY], i) => {
      // `slice(1)` shifts the index by one, so `points[i]` is the start of the segment that ends
      // here.
      const [startX, startY] = points[i]!;
      const [alongX, alongY] = [endX - startX, endY - startY];
      // Neighbouring points must differ, since a segment without length would divide zero by zero.
      const ratio = ((x - startX) * alongX + (y - startY) * alongY) / (alongX ** 2 + alongY ** 2);
      // Clamped, so that a point beyond an end is measured to that end: a ratio of 1.5 becomes 1.
      const at = Math.min(1, Math.max(0, ratio));
      return Math.hypot(x - startX - at * alongX, y - startY - at * alongY);
    }),
  );
}

const bridge = ([x, y, turn]: readonly [...Point, turn: number]) => {
  // Planks 10 wide at steps of 11 reach from -44 to 43, just within the rails' -48 to 48.
  const planks = Array.from({ length: 8 }, (_, i) =>
    rect(i * 11 - 44, -24, 10, 48, 2, 'fill="#a9713f" stroke="#3b2312" stroke-width="2"'),
  );
  const rails = [-27, 21].map(rail => rect(-48, rail, 96, 6, 3, 'fill="#6d3f20" stroke="#2b1712" stroke-width="2"'));
  const [left, top] = place([x, y]);
  return group(`translate(${left} ${top}) rotate(${turn})`, ...planks, ...rails);
};

/**
 * Takes a point already in pixels. The three crowns shrink as they climb: at size 20 the dark one
 * lies 10 up with radius 19, the light one 19 up with radius 8.4.
 */
const tree = ([x, y]: Point, size: number, shade: number) => {
  const crown = (lift: number, radius: number, colour: string) =>
    `<ellipse cx="${round(x)}" cy="${round(y - lift * size)}" rx="${round(radius * size)}" ry="${round(radius * size * 0.86)}" fill="${colour}"/>`;
  const [dark, mid, light] = shade > 0.5 ? ['#2c4a26', '#3f6a31', '#6a9a45'] : ['#25452f', '#33623c', '#568e55'];
  return [
    `<ellipse cx="${round(x + 0.2 * size)}" cy="${round(y + 0.2 * size)}" rx="${round(size)}" ry="${round(size * 0.4)}" fill="#000" fill-opacity=".3"/>`,
    crown(0.5, 0.95, dark),
    crown(0.7, 0.76, mid),
    crown(0.95, 0.42, light),
  ].join('');
};

/** Seen from above: three lanes between two castles, and a stream with bridges, where the guilds meet. */
export function warField({ path: seed }: AssetName): Picture {
  const chance = new Chance(seed);
  // `room` counts from the middle of a line, not its painted edge. With 58, a tree's centre stays
  // 28 off the widest road stroke and 21 off the stream's.
  const isFree = (point: Point, room: number) =>
    [...lanes, stream].every(points => distance(point, points) > room) &&
    [
      [-278, -170],
      [274, 300],
    ].every(([x, y]) => Math.hypot(point[0] - x!, point[1] - y!) > 130);
  const spots = Array.from(
    { length: 900 },
    (): Point => [chance.between(-370, 370), chance.between(-HEIGHT / 2, HEIGHT / 2)],
  );
  // Beyond 330 from the middle every free spot gets a tree, nearer about four in ten. Sorting by
  // falling y paints the upper trees first, so that lower ones overlap them.
  const trees = spots
    .filter(([x, y]) => isFree([x, y], 58) && (Math.abs(y) > 330 || chance.next() < 0.4))
    .sort((a, b) => b[1] - a[1])
    .map(point => tree(place(point), chance.between(15, 27), chance.next()));
  // The same spots serve again with their axes swapped and stretched, up to about 370 sideways and
  // 851 upwards, so tufts do not sit under the trees in a visible pattern.
  const tufts = spots.map(point => {
    const [x, y] = place([point[1] * 0.42, point[0] * 2.3]);
    return `M${round(x)} ${round(y)}l-3 -9l5 6l3 -10l2 10l5 -5l-3 8Z`;
  });
  const tint = (at: Point, colour: string) => {
    const [x, y] = place(at);
    return `<circle cx="${x}" cy="${y}" r="330" fill="url(#${colour})"/>`;
  };
  const roads = lanes.map(course);
  const water = course(stream);
  // Each road layer is drawn for all lanes before the next layer begins; otherwise the dark border
  // of one lane would cut across the light middle of another where they join. Bridges come after
  // the roads, and the dusk covers everything.
  return {
    width: WIDTH,
    height: HEIGHT,
    body: [
      `<defs>${vertical('grass', '#4f7436', '#86a653@0.35', '#86a653@0.65', '#4f7436')}${radial('own', '#5aa7f0/0.5', '#5aa7f0/0')}${radial('other', '#f0603a/0.5', '#f0603a/0')}${vertical('dusk', '#0d1a12/0.7', '#0d1a12/0@0.3', '#0d1a12/0@0.7', '#0d1a12/0.7')}</defs>`,
      rect(0, 0, WIDTH, HEIGHT, 0, 'fill="url(#grass)"'),
      path(tufts.join(''), 'fill="#2f5423" fill-opacity=".35"'),
      tint([-278, -200], 'own'),
      tint([274, 260], 'other'),
      path(water, drawn('#5f6d43', 74)),
      path(water, drawn('#2f6f92', 60)),
      path(water, drawn('#4b9abb', 42)),
      path(water, drawn('#d9f2fa', 3, 'stroke-dasharray="30 46" stroke-opacity=".6"')),
      ...roads.map(road => path(road, drawn('#5d5230', 60, 'stroke-opacity=".55"'))),
      ...roads.map(road => path(road, drawn('#cdb482', 48))),
      ...roads.map(road => path(road, drawn('#e3cfa2', 26, 'stroke-opacity=".7"'))),
      ...roads.map(road => path(road, drawn('#8a7548', 40, 'stroke-dasharray="3 37" stroke-opacity=".25"'))),
      ...bridges.map(bridge),
      ...trees,
      rect(0, 0, WIDTH, HEIGHT, 0, 'fill="url(#dusk)"'),
    ].join(''),
  };
}
