/*
 * Draws a burial chamber and the things that belong to it as SVG text, largely in the colours of
 * `stone`. `tomb` paints from back to front: wall, floor, a veil of darkness, then the pillars
 * with their torches. Wall, floor and pillars all take their height from one value, `floor`. Slab,
 * pit and stairs are pictures of their own with one cell size, so one can take another's place.
 */
import type { AssetName } from '../assetName';
import { Chance } from '../chance';
import { iconShape } from './iconSet';
import { gold } from './palette';
import { circle, group, inner, type Picture, path, radial, rect, round, vertical } from './svg';

const WIDTH = 720;
const HEIGHT = 1280;
/**
 * Can't be changed alone: the grooves at 20, 52 and 84 and the torch around 52, half of it, are
 * fixed numbers in `pillar`.
 */
const PILLAR = 104;

const stone = { light: '#8f8799', mid: '#5f586c', deep: '#3b3547', edge: '#17131f' };

/** Rows of blocks, each a little lighter or darker than its neighbours. */
function wall(chance: Chance, floor: number): string {
  const [width, height] = [120, 74];
  // Rounded up, so the last row may reach below the floor's edge: 1010 needs 14 rows, which end at
  // 1036. `tomb` paints the floor afterwards and covers the rest. Odd rows start half a block to
  // the left, so a row has 7 blocks where 6 would fill the width.
  const rows = Array.from({ length: Math.ceil(floor / height) }, (_, row) =>
    Array.from({ length: WIDTH / width + 1 }, (_, i) => {
      const shade = chance.between(0, 0.16);
      const x = i * width - (row % 2 ? width / 2 : 0);
      const block = rect(x + 2, row * height + 2, width - 4, height - 4, 5, 'fill="url(#block)"');
      return (
        block + rect(x + 2, row * height + 2, width - 4, height - 4, 5, `fill="#000" fill-opacity="${round(shade)}"`)
      );
    }).join(''),
  );
  return rows.join('');
}

/** With a torch on it. */
const pillar = (floor: number): string =>
  [
    rect(0, 0, PILLAR, floor + 36, 0, 'fill="url(#pillar)"'),
    ...[20, 52, 84].map(x => rect(x - 4, 120, 8, floor - 190, 4, 'fill="#000" fill-opacity=".25"')),
    ...[70, floor - 50].map(y =>
      rect(-8, y, PILLAR + 22, 44, 8, `fill="url(#block)" stroke="${stone.edge}" stroke-width="3"`),
    ),
    circle(PILLAR / 2, 300, 230, 'fill="url(#torch)"'),
    path(`M34 330H70L60 420H44Z`, `fill="${gold.deep}" stroke="${stone.edge}" stroke-width="4"`),
    path('M52 222Q86 290 68 334H36Q16 292 52 222Z', 'fill="#ff9a2e"'),
    path('M52 262Q70 302 61 332H43Q32 304 52 262Z', 'fill="#fff2a8"'),
  ].join('');

/**
 * A burial chamber under the ground: torches on two pillars, and between them room for what stands before the wall. Of a
 * `ground`, where a team stands, more is seen.
 */
export function tomb({ path: address, own }: AssetName): Picture {
  // Where the wall ends and the floor begins. A `ground` keeps 780 of the 1280 for the floor,
  // other tombs 270.
  const floor = own.includes('ground') ? 500 : 1010;
  const chance = new Chance(address);
  const slabs = Array.from({ length: 9 }, (_, i) => {
    const [top, foot] = [(i - 4) * 96, (i - 4) * 190];
    return path(`M${360 + top} ${floor}L${360 + foot} ${HEIGHT}`, `stroke="${stone.edge}" stroke-width="4"`);
  });
  // The gaps grow from 46 to 70 to 94, so that nearer slabs look deeper.
  const joints = [46, 116, 210].map(y => rect(0, floor + y, WIDTH, 4, 0, `fill="${stone.edge}"`));
  // The first two strings belong together, since `<defs>` opens in one and closes in the other.
  // The darkness comes after the floor's lines but before the pillars, so it dims the room and
  // leaves the torches bright. The right pillar is the left one mirrored.
  const body = [
    `<defs>${vertical('block', '#57506a', '#3d374c')}${vertical('floor', '#2a2536', '#4c4558')}${vertical('dark', '#0a0812/0.85', '#0a0812/0.25@0.35', '#0a0812/0.1@0.8', '#0a0812/0.6')}`,
    `<linearGradient id="pillar"><stop stop-color="${stone.deep}"/><stop offset=".4" stop-color="${stone.light}"/><stop offset="1" stop-color="${stone.deep}"/></linearGradient>${radial('torch', '#ffb04a/0.6', '#ff7a1e/0.2@0.45', '#ff7a1e/0')}</defs>`,
    rect(0, 0, WIDTH, HEIGHT, 0, `fill="${stone.edge}"`),
    wall(chance, floor),
    rect(0, floor, WIDTH, HEIGHT - floor, 0, 'fill="url(#floor)"'),
    ...slabs,
    ...joints,
    rect(0, 0, WIDTH, HEIGHT, 0, 'fill="url(#dark)"'),
    pillar(floor),
    group(`translate(${WIDTH} 0) scale(-1 1)`, pillar(floor)),
  ];
  return { width: WIDTH, height: HEIGHT, body: body.join('') };
}

const CELL = [124, 106] as const;

/** What time has left on the slabs. */
const wear = [
  'M22 30L44 44L38 62L58 74',
  'M96 16L82 36L92 52',
  'M30 78Q44 58 62 66T98 60',
  'M62 22V70M44 38L62 30L80 38',
  'M88 74L70 60L76 44L60 30',
  'M40 30H84V66H40ZM52 42H72V54H52Z',
];

/** Covers a cell of the floor. */
export function tombSlab({ id = 0 }: AssetName): Picture {
  const [width, height] = CELL;
  // The darker block ends at 102 and the lighter top at 90, so 12 of the block shows below as the
  // slab's thickness. Ids start at 0 here, and 6 has the same cracks as 0.
  return {
    width,
    height,
    body: [
      `<defs>${vertical('top', '#b3a9b4', '#8a8092')}</defs>`,
      inner(width, height, 1, 12, `fill="${stone.edge}"`),
      rect(4, 14, width - 8, height - 18, 9, `fill="${stone.deep}"`),
      rect(4, 4, width - 8, height - 20, 9, 'fill="url(#top)"'),
      rect(8, 7, width - 16, 3, 1.5, 'fill="#fff" fill-opacity=".45"'),
      path(
        wear[id % wear.length]!,
        'fill="none" stroke="#4b4356" stroke-opacity=".7" stroke-width="3.500" stroke-linecap="round" stroke-linejoin="round"',
      ),
    ].join(''),
  };
}

/** What is below a slab, also as the ground for something. */
export function tombPit(): Picture {
  const [width, height] = CELL;
  return {
    width,
    height,
    body: [
      `<defs>${vertical('pit', '#0d0a14', '#2c2539')}</defs>`,
      inner(width, height, 1, 12, `fill="${stone.edge}" fill-opacity=".9"`),
      inner(width, height, 5, 9, 'fill="url(#pit)"'),
      rect(8, height - 10, width - 16, 3, 1.5, `fill="${stone.light}" fill-opacity=".35"`),
    ].join(''),
  };
}

/** Leads down to the next floor, into the dark. */
export function tombStairs(): Picture {
  const [width, height] = CELL;
  // From the first step to the last the inset falls from 40 to 16 and the opacity rises from .15
  // to .87, so the lowest is the widest and brightest. There is no ground behind them.
  const steps = Array.from({ length: 5 }, (_, i) => {
    const inset = 40 - i * 6;
    const light = `fill="#ffd98a" fill-opacity="${round(0.15 + i * 0.18)}" stroke="${stone.edge}" stroke-width="2.500"`;
    return rect(inset, 12 + i * 16, width - 2 * inset, 16, 2, light);
  });
  return { width, height, body: steps.join('') };
}

/** The way into a tomb: an arch in the wall, with the first steps behind it. */
export function tombGate(): Picture {
  const [width, height] = [320, 420];
  // The radii shrink with the inset, so the top lies exactly `inset` below the upper edge. At 46
  // the legs stand at 46 and 274, and between this arch and the one at 4 remains a frame 42 wide.
  const arch = (inset: number) =>
    `M${inset} ${height}V150A${160 - inset} ${150 - inset} 0 0 1 ${width - inset} 150V${height}Z`;
  // Grows by 9 on both sides with each step, so all stay centred on 160; the last, from 55 to 265,
  // still fits the opening.
  const steps = Array.from({ length: 6 }, (_, i) =>
    rect(100 - i * 9, 262 + i * 26, 120 + i * 18, 26, 2, `fill="#b98a4c" fill-opacity="${round(0.12 + i * 0.13)}"`),
  );
  return {
    width,
    height,
    body: [
      `<defs>${vertical('frame', stone.light, stone.mid, stone.deep)}${vertical('depth', '#000', '#1c1422')}${radial('glow', '#ffb04a/0.4', '#ffb04a/0')}</defs>`,
      path(arch(4), `fill="url(#frame)" stroke="${stone.edge}" stroke-width="6"`),
      path(arch(46), `fill="url(#depth)" stroke="${stone.edge}" stroke-width="6"`),
      ...steps,
      circle(width / 2, height, 170, 'fill="url(#glow)"'),
      path('M136 8H184L176 62H144Z', `fill="${gold.mid}" stroke="${stone.edge}" stroke-width="5"`),
    ].join(''),
  };
}

/** A small skull for whom the floor belongs to. */
export function bossSign(): Picture {
  const side = 44;
  return {
    width: side,
    height: side,
    body: [
      circle(side / 2, side / 2, 21, `fill="#7c1f1a" stroke="${gold.bright}" stroke-width="2.500"`),
      group('translate(7 7) scale(.0586)', iconShape('daemon-skull', '#ffe9c4')),
    ].join(''),
  };
}
