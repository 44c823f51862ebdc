/*
 * Draws a tower or a castle, standing or in ruins, as an SVG picture. The words of the asset's
 * name choose the building, its state and the colour tone. `warTower` defines the gradients, and
 * the drawing functions refer to them by id, so their art shows properly only beside those
 * definitions. The functions return strings in coordinates of their own, joined from back to
 * front, and a final group moves the art into the picture's frame.
 */
import { type AssetName, says } from '../assetName';
import { blend, gold, ink, toneOf, tones } from './palette';
import { circle, group, type Picture, path, radial, rect, round, vertical } from './svg';

type Point = readonly [x: number, y: number];

const line = (width = 4) => `stroke="${ink.line}" stroke-width="${width}" stroke-linejoin="round"`;
const shape = (points: readonly Point[]) => `M${points.map(point => point.join(' ')).join('L')}Z`;

/** Joints of rough stones between two heights; `half` tells how far the wall reaches there. */
function courses(x: number, top: number, foot: number, half: (y: number) => number): string {
  // For the tower, with top 74 and foot 154, the level joints lie at 90, 106, 122 and 138; a line
  // on the foot itself is left out, as the wall's outline is there.
  let joints = '';
  for (let y = top + 16, row = 0; y < foot; y += 16, row++) {
    joints += `M${round(x - half(y))} ${y}H${round(x + half(y))}`;
    for (let i = -2; i <= 2; i++) {
      // Odd rows shift by 11, half a stone, so that upright joints do not run on from row to row.
      const at = i * 22 + (row % 2) * 11;
      // Keeps upright joints more than 8 from the wall's edge. A turret, 20 to each side, gets one
      // in the middle or two at 11 from it; the wide castle wall gets five or four.
      if (Math.abs(at) < half(y) - 8) joints += `M${x + at} ${y - 16}v16`;
    }
  }
  return path(joints, `stroke="${ink.line}" stroke-opacity=".3" stroke-width="2.500"`);
}

/** Its corners rise; `y` is the eaves' height, and the ridge lies `high` above it. */
const roof = (x: number, y: number, half: number, ridge: number, high: number) =>
  path(
    `M${x - half} ${y - 8}Q${x - ridge - 6} ${y - 6} ${x - ridge} ${y - high}H${x + ridge}Q${x + ridge + 6} ${y - 6} ${x + half} ${y - 8}Q${x} ${y + 14} ${x - half} ${y - 8}Z`,
    `fill="url(#tiles)" ${line()}`,
  ) +
  path(
    `M${x - half} ${y - 8}Q${x} ${y + 14} ${x + half} ${y - 8}`,
    `fill="none" stroke="${gold.bright}" stroke-width="4" stroke-linecap="round"`,
  ) +
  path(
    `M${x - ridge - 4} ${y - high}H${x + ridge + 4}`,
    `stroke="url(#metal)" stroke-width="7" stroke-linecap="round"`,
  );

/**
 * The foot of the pole is at `y` and its top 40 above. The cloth shares the roof's gradient and so
 * follows the guild's tone.
 */
const flag = (x: number, y: number) =>
  path(`M${x} ${y}V${y - 40}`, `stroke="${ink.line}" stroke-width="5" stroke-linecap="round"`) +
  path(
    `M${x + 2} ${y - 39}Q${x + 16} ${y - 46} ${x + 32} ${y - 37}L${x + 24} ${y - 28}L${x + 32} ${y - 17}Q${x + 16} ${y - 25} ${x + 2} ${y - 18}Z`,
    `fill="url(#tiles)" ${line(3)}`,
  );

/**
 * The point is the middle of the pane, which is 18 wide and 26 high at size 1. The glow comes
 * first, to lie behind the pane.
 */
const window = (x: number, y: number, size = 1) =>
  circle(x, y, 26 * size, 'fill="url(#glow)"') +
  path(
    `M${x - 9 * size} ${y + 13 * size}V${y - 4 * size}a${9 * size} ${9 * size} 0 0 1 ${18 * size} 0V${y + 13 * size}Z`,
    `fill="#ffe3a0" ${line(3)}`,
  );

const stones = (places: readonly (readonly [x: number, y: number, size: number])[]) =>
  places
    .map(([x, y, size]) =>
      path(
        `M${x - size} ${y}L${round(x - size * 0.7)} ${round(y - size * 0.8)}L${round(x + size * 0.2)} ${round(y - size)}L${x + size} ${round(y - size * 0.3)}L${round(x + size * 0.8)} ${y}Z`,
        `fill="url(#wall)" ${line(3)}`,
      ),
    )
    .join('');

/**
 * The beam starts at the given point and turns about that end; a negative turn lifts the far end.
 */
const beam = (x: number, y: number, length: number, turn: number) =>
  group(`translate(${x} ${y}) rotate(${turn})`, rect(0, -4, length, 8, 2, `fill="url(#wood)" ${line(3)}`));

const ground = (x: number, y: number, half: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="${half}" ry="${round(half * 0.2)}" fill="#000" fill-opacity=".35"/>`;

/** Half of the tower's wall at each height. */
const towerWall = (y: number) => 27 + (y - 70) * 0.12;
/**
 * Here the wall reaches 37.08 to each side, against 27 at height 70. The ruin uses the same foot,
 * so both states stand on equal ground.
 */
const towerFoot = 154;

/**
 * The posts are painted before the roof, which hides their upper ends. The ridge lies at 48 - 22 =
 * 26, and the flag's foot 4 below it, so no gap shows between them.
 */
const tower = () =>
  [
    ground(56, 156, 52),
    path(
      shape([
        [56 - towerWall(70), 70],
        [56 + towerWall(70), 70],
        [56 + towerWall(towerFoot), towerFoot],
        [56 - towerWall(towerFoot), towerFoot],
      ]),
      `fill="url(#wall)" ${line()}`,
    ),
    courses(56, 74, towerFoot, towerWall),
    window(56, 112),
    rect(18, 66, 76, 12, 3, `fill="url(#wood)" ${line(3)}`),
    ...[24, 44, 62, 82].map(x => rect(x, 46, 6, 22, 1, `fill="url(#wood)" ${line(2.5)}`)),
    roof(56, 48, 50, 16, 22),
    flag(56, 26 + 4),
  ].join('');

/**
 * The broken edge begins at 92 instead of 70. Its joints are written out, because `courses` would
 * draw them evenly to both sides of a middle, which this outline lacks.
 */
const fallenTower = () =>
  [
    ground(56, 156, 54),
    path(
      shape([
        [26, 112],
        [36, 96],
        [44, 106],
        [54, 92],
        [64, 112],
        [76, 104],
        [84, 126],
        [56 + towerWall(towerFoot), towerFoot],
        [56 - towerWall(towerFoot), towerFoot],
      ]),
      `fill="url(#wall)" ${line()}`,
    ),
    path('M54 94L48 112L58 124L50 142', `fill="none" stroke="${ink.line}" stroke-width="4"`),
    path('M30 130h14M66 138h16M34 144h10', `stroke="${ink.line}" stroke-opacity=".35" stroke-width="2.500"`),
    beam(14, 150, 52, -34),
    beam(58, 128, 46, 26),
    stones([
      [12, 160, 11],
      [94, 160, 14],
      [76, 164, 9],
      [34, 164, 8],
    ]),
    path('M86 150l18 -10l4 16l-20 4Z', `fill="url(#tiles)" ${line(3)}`),
  ].join('');

/**
 * `x` is the turret's middle. The constant half of 20 makes its joints span the whole width of 40.
 */
const turret = (x: number) =>
  rect(x - 20, 92, 40, 88, 2, `fill="url(#wall)" ${line()}`) +
  courses(x, 96, 180, () => 20) +
  window(x, 126, 0.7) +
  roof(x, 92, 32, 8, 24);

/**
 * The arch has radius 20 about height 150, so its top is at 130. The bars in `castle` are fitted
 * to it: 12 from the middle the arch is 16 high, hence their start at 134. Changing the arch means
 * changing the bars.
 */
const gateway = (y: number) => `M80 ${y}V150a20 20 0 0 1 40 0V${y}Z`;

/**
 * The keep is drawn first, down to 112, and the front wall from 108 covers its lower edge. The
 * turrets come last and overlap both ends of that wall.
 */
const castle = () =>
  [
    ground(100, 182, 98),
    rect(64, 62, 72, 50, 2, `fill="url(#plaster)" ${line()}`),
    ...[66, 90, 106, 128].map(x => rect(x, 62, 6, 50, 1, `fill="url(#wood)" ${line(2)}`)),
    window(81, 88, 0.8),
    window(119, 88, 0.8),
    roof(100, 62, 58, 24, 26),
    flag(100, 40),
    rect(34, 108, 132, 74, 2, `fill="url(#wall)" ${line()}`),
    courses(100, 108, 180, () => 62),
    path([40, 64, 88, 112, 136].map(x => `M${x} 108v-10h14v10`).join(''), `fill="url(#wall)" ${line(3)}`),
    path(gateway(182), `fill="${ink.deep}" ${line()}`),
    path('M80 152h40M88 134v48M100 130v52M112 134v48', `stroke="${gold.deep}" stroke-width="3"`),
    turret(26),
    turret(174),
  ].join('');

/**
 * The ruin spans 6 to 194 and stands on 182, like the outer sides and the front wall of the
 * standing castle, so one frame fits both.
 */
const fallenCastle = () =>
  [
    ground(100, 182, 98),
    path(
      shape([
        [6, 182],
        [6, 130],
        [16, 118],
        [24, 128],
        [34, 112],
        [46, 140],
        [62, 130],
        [76, 150],
        [92, 138],
        [112, 152],
        [128, 128],
        [140, 146],
        [152, 104],
        [164, 92],
        [172, 108],
        [184, 100],
        [194, 128],
        [194, 182],
      ]),
      `fill="url(#wall)" ${line()}`,
    ),
    path(
      'M10 150H46M12 166H72M128 160H190M150 144H192M152 126H190M22 150v16M60 150v14M160 126v18M176 144v16M146 160v18',
      `stroke="${ink.line}" stroke-opacity=".3" stroke-width="2.500"`,
    ),
    path('M80 182V158L92 150L100 158L112 150L120 162V182Z', `fill="${ink.deep}" ${line()}`),
    path('M152 106l-6 18l10 12l-8 18M36 114l6 20l-8 14', `fill="none" stroke="${ink.line}" stroke-width="4"`),
    beam(44, 178, 74, -42),
    beam(98, 132, 60, 30),
    path('M52 176q20 -26 52 -16l10 20q-30 -8 -54 8Z', `fill="url(#tiles)" ${line()}`),
    stones([
      [14, 190, 13],
      [50, 192, 10],
      [128, 190, 15],
      [158, 192, 10],
      [186, 190, 13],
    ]),
  ].join('');

/** What two guilds fight for, in the colours of one: `war_tower_blue`, `war_castle_red`, and what is left of it, `…_broken`. */
export function warTower({ own }: AssetName): Picture {
  // A name without a known tone falls back to blue.
  const { light, mid, deep, edge } = tones[toneOf(own) ?? 'blue'];
  const isBroken = says(own, 'broken');
  // Darkens the paints that the ruins use: tiles, wall and wood. Plaster, metal and glow appear
  // only on standing buildings and stay as they are.
  const soot = (colour: string) => (isBroken ? blend(colour, ink.dark, 0.35) : colour);
  const paints = [
    vertical('tiles', soot(light), soot(mid), soot(deep), soot(edge)),
    vertical('wall', soot('#d8cdb9'), soot('#a39581'), soot('#6d6155')),
    vertical('plaster', '#fbeecb', '#d9bd8c'),
    vertical('wood', soot('#a8542f'), soot('#5e2716')),
    vertical('metal', gold.light, gold.mid, gold.deep),
    radial('glow', `${light}/0.9`, `${light}/0.35@0.5`, `${light}/0`),
  ].join('');
  const isCastle = says(own, 'castle');
  // Any name without `castle` gives a tower; `war_castle_red_broken` gives the fallen castle in
  // red.
  const art = isCastle ? (isBroken ? fallenCastle() : castle()) : isBroken ? fallenTower() : tower();
  // Both shifts bring the top of the flagpole to 8 below the upper edge: the tower's from -10 by
  // 18, the castle's from 0, where scaling changes nothing, by 8.
  return {
    ...(isCastle ? { width: 164, height: 168 } : { width: 112, height: 184 }),
    // The flags need room above.
    body: `<defs>${paints}</defs>${group(isCastle ? 'translate(2 8) scale(.8)' : 'translate(0 18)', art)}`,
  };
}
