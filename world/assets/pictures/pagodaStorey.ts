/*
 * Draws a tower in pieces of one size that can be stacked, or a small view of the whole. The entry
 * picks a tone from the name, defines the gradients once, and chooses the art; the drawing
 * functions refer to those gradients by id and work only together with them. Most parts are drawn
 * for the right half and mirrored around the middle. Within each piece, later parts cover earlier
 * ones.
 */
import type { AssetName } from '../assetName';
import { says } from '../assetName';
import { blend, gold, ink, toneOf, tones } from './palette';
import { circle, group, type Picture, path, radial, rect, round, vertical } from './svg';

/** All parts are this large, so that any of them can stand on any other. */
const [WIDTH, HEIGHT] = [720, 322];
/**
 * The whole tower has a canvas of its own, narrower and taller than a piece.
 */
const PAGODA = [360, 480] as const;
const MIDDLE = WIDTH / 2;
/** Half of the wall, and of the eaves. */
const WALL = 232;
/**
 * Leaves 14 pixels on each side of the piece, room for the outline.
 */
const EAVES = 346;

const line = (width: number) => `stroke="${ink.line}" stroke-width="${width}" stroke-linejoin="round"`;
/** Drawn for the right half. */
const mirrored = (art: string) => art + group(`translate(${WIDTH} 0) scale(-1 1)`, art);

/** A curved roof with its tiles; `y` is where its corners rise to. */
function eaves(y: number): string {
  // The ridge lies 62 above the corners and the lower edge sags to about 34 below them, so `y`
  // must be at least 62 for the roof to stay inside.
  const [left, right] = [MIDDLE - EAVES, MIDDLE + EAVES];
  const outline = `M${left} ${y}Q${left + 96} ${y + 8} ${left + 150} ${y - 62}H${right - 150}Q${right - 96} ${y + 8} ${right} ${y}Q${right - 120} ${y + 44} ${MIDDLE} ${y + 34}Q${left + 120} ${y + 44} ${left} ${y}Z`;
  const tiles = Array.from({ length: 19 }, (_, i) => {
    // Runs from -1 at the left to 1 at the right. The lines spread from 190 to 296 on each side
    // and end 10 higher at the outside, to follow the curved lower edge: with y 64 the last one
    // goes from (550, 4) to (656, 86).
    const along = (i - 9) / 9;
    return `M${round(MIDDLE + along * 190)} ${y - 60}Q${round(MIDDLE + along * 226)} ${y - 12} ${round(MIDDLE + along * 296)} ${round(y + 32 - along ** 2 * 10)}`;
  }).join('');
  // Hangs from a short cord just inside the corner; mirroring gives the bell at x 692 its twin at
  // 28.
  const bell = (x: number) =>
    path(`M${x} ${y + 4}v16`, `stroke="${gold.deep}" stroke-width="3"`) +
    path(`M${x - 9} ${y + 40}q1 -20 9 -20t9 20Z`, `fill="url(#metal)" ${line(2.5)}`);
  return [
    path(outline, `fill="url(#tiles)" ${line(6)}`),
    path(tiles, `fill="none" stroke="${ink.line}" stroke-opacity=".35" stroke-width="4"`),
    path(`M${left + 148} ${y - 62}H${right - 148}`, `stroke="url(#metal)" stroke-width="12" stroke-linecap="round"`),
    path(
      `M${left} ${y}Q${left + 120} ${y + 44} ${MIDDLE} ${y + 34}Q${right - 120} ${y + 44} ${right} ${y}`,
      `fill="none" stroke="url(#metal)" stroke-width="6" stroke-linecap="round"`,
    ),
    mirrored(bell(right - 14)),
  ].join('');
}

/**
 * `x` is the middle of the shaft. The metal ends are wider and painted over it, within the same
 * top and bottom.
 */
const pillar = (x: number, top: number, bottom: number) =>
  rect(x - 14, top, 28, bottom - top, 3, `fill="url(#wood)" ${line(4)}`) +
  rect(x - 19, top, 38, 14, 3, `fill="url(#metal)" ${line(3)}`) +
  rect(x - 19, bottom - 16, 38, 16, 3, `fill="url(#metal)" ${line(3)}`);

/** Where those stand who climb and those who wait, with a low rail beside the wall. */
function balcony(): string {
  // Posts at 618, 650 and 682, beneath a rail from 610 to 696; they stand outside the wall, which
  // ends at 592.
  const posts = [0, 1, 2].map(i => rect(MIDDLE + WALL + 26 + i * 32, 266, 9, 36, 2, `fill="url(#wood)" ${line(2.5)}`));
  return (
    mirrored(posts.join('') + rect(MIDDLE + WALL + 18, 264, 86, 9, 3, `fill="url(#wood)" ${line(2.5)}`)) +
    rect(MIDDLE - EAVES + 8, 296, 2 * EAVES - 16, 24, 5, `fill="url(#wood)" ${line(5)}`) +
    path(`M${MIDDLE - EAVES + 16} 303H${MIDDLE + EAVES - 16}`, `stroke="${gold.bright}" stroke-width="4"`)
  );
}

/**
 * The halo is painted first, so that the light lies behind the body. `colour` is a plain colour,
 * while the halo takes the gradient `glow`.
 */
const lantern = (x: number, colour: string) =>
  circle(x, 152, 56, 'fill="url(#glow)"') +
  path(`M${x} 108v22`, `stroke="${gold.deep}" stroke-width="3"`) +
  `<ellipse cx="${x}" cy="150" rx="19" ry="22" fill="${colour}" ${line(3)}/>` +
  path(`M${x - 12} 130h24M${x - 12} 171h24M${x} 173v18`, `stroke="url(#metal)" stroke-width="5"`);

/** The doors stand open, and whoever waits there is seen in the light; or they are shut, and the lights are out. */
function storey(isPassed: boolean, glow: string): string {
  // Always painted, even behind shut doors, which then cover most of it.
  const hall = rect(MIDDLE - 166, 100, 332, 200, 0, `fill="url(#hall)" ${line(5)}`);
  // Each entry holds one upright and one crossbar: uprights from x 384 to 486, bars from y 132 to
  // 216.
  const lattice = Array.from(
    { length: 4 },
    (_, i) => `M${MIDDLE + 24 + i * 34} 124V226M${MIDDLE + 14} ${132 + i * 28}H${MIDDLE + 146}`,
  );
  // One wing, from 2 right of the middle; its mirror image leaves a narrow gap of 4 between the
  // two.
  const door =
    rect(MIDDLE + 2, 108, 158, 190, 4, `fill="url(#wood)" ${line(4)}`) +
    rect(MIDDLE + 14, 122, 132, 106, 2, `fill="${ink.deep}" fill-opacity=".55"`) +
    path(lattice.join(''), `stroke="${gold.deep}" stroke-width="4"`) +
    rect(MIDDLE + 14, 242, 132, 44, 2, `fill="none" stroke="${gold.deep}" stroke-width="4"`) +
    circle(MIDDLE + 20, 236, 9, `fill="url(#metal)" ${line(2.5)}`);
  const light =
    `<ellipse cx="${MIDDLE}" cy="210" rx="168" ry="110" fill="url(#glow)"/>` +
    `<ellipse cx="${MIDDLE}" cy="290" rx="140" ry="12" fill="${glow}" fill-opacity=".3"/>`;
  // The balcony covers the feet of the wall and the pillars, and the eaves come last to hide their
  // tops. Moving either forward would lay those ends bare.
  return [
    rect(MIDDLE - WALL, 84, 2 * WALL, 214, 0, `fill="url(#wall)" ${line(5)}`),
    hall,
    isPassed ? mirrored(door) : light,
    mirrored(pillar(MIDDLE + 182, 84, 298) + pillar(MIDDLE + WALL, 84, 298)),
    isPassed ? '' : mirrored(lantern(MIDDLE + 284, glow)),
    balcony(),
    eaves(64),
  ].join('');
}

/** The end of a stretch, under the open sky: a stone for the box. */
function terrace(): string {
  const stone = `M${MIDDLE - 128} 292L${MIDDLE - 108} 246H${MIDDLE + 108}L${MIDDLE + 128} 292Z`;
  // Centred at 186 from the middle and resting at y 130, exactly on top of the pillar.
  const knob = path(`M${MIDDLE + 166} 130q20 -50 40 0Z`, `fill="url(#metal)" ${line(4)}`);
  return [
    `<ellipse cx="${MIDDLE}" cy="190" rx="300" ry="130" fill="url(#glow)"/>`,
    mirrored(pillar(MIDDLE + 186, 130, 292) + knob),
    path(stone, `fill="url(#stone)" ${line(5)}`),
    rect(MIDDLE - 116, 232, 232, 18, 4, `fill="url(#metal)" ${line(4)}`),
    rect(MIDDLE - WALL, 290, 2 * WALL, 32, 4, `fill="url(#stone)" ${line(5)}`),
  ].join('');
}

/** The stairs to the first floor of a stretch, between two lamps. */
function plinth(): string {
  // Half the width at the top and its growth per pixel downwards: 262 becomes about 346 at the
  // foot, as wide as the eaves.
  const [top, slope] = [WALL + 30, 0.26];
  const half = (y: number) => round(top + y * slope);
  // Joints at 50, 104, 158, 212 and 266; each is as long as the wall is wide at that height.
  const joints = Array.from({ length: 5 }, (_, i) => 50 + i * 54);
  // Each step is 34 high but only 32 below the last, so that no gap shows between them. They widen
  // by 12 on each side, from 192 to 384.
  const steps = Array.from({ length: 9 }, (_, i) =>
    rect(MIDDLE - 96 - i * 12, 34 + i * 32, 192 + i * 24, 34, 3, `fill="url(#stone)" ${line(3)}`),
  );
  return [
    path(
      `M${MIDDLE - top} 0H${MIDDLE + top}L${MIDDLE + half(HEIGHT)} ${HEIGHT}H${MIDDLE - half(HEIGHT)}Z`,
      `fill="url(#wall)" ${line(6)}`,
    ),
    path(
      joints.map(y => `M${MIDDLE - half(y)} ${y}H${MIDDLE + half(y)}`).join(''),
      `stroke="${ink.line}" stroke-opacity=".35" stroke-width="4"`,
    ),
    ...steps,
    rect(MIDDLE - 112, 4, 224, 32, 4, `fill="url(#metal)" ${line(4)}`),
    mirrored(lantern(MIDDLE + 284, gold.bright) + pillar(MIDDLE + 284, 176, HEIGHT)),
  ].join('');
}

/** All of it, from far away. */
function pagoda(glow: string): string {
  // From the bottom up: the loop below moves `y` as it goes, so this order also stacks the
  // storeys.
  const scales = [0.5, 0.42, 0.34];
  let y = PAGODA[1];
  const storeys = scales.map(scale => {
    // Each storey sinks 2 pixels into the one below, to hide the seam. The upper edges come to
    // 321, then about 188, then about 80.
    y -= HEIGHT * scale - 2;
    // Centres the scaled storey: at 0.5 it fills the whole 360 and starts at 0, at 0.42 it starts
    // at 28.8.
    return group(
      `translate(${round((PAGODA[0] - WIDTH * scale) / 2)} ${round(y)}) scale(${scale})`,
      storey(false, glow),
    );
  });
  // After the loop `y` is the top of the highest storey, where the spire stands.
  const [x, top] = [PAGODA[0] / 2, round(y)];
  const spire = path(
    `M${x - 16} ${top + 4}q4 -18 10 -20q-12 -10 0 -22q-8 -8 2 -16L${x} ${top - 84}L${x + 4} ${top - 54}q10 8 2 16q12 12 0 22q6 2 10 20Z`,
    `fill="url(#metal)" ${line(3)}`,
  );
  return storeys.join('') + spire;
}

/** A tower, piece by piece: `storey_blue`, `storey_blue_passed`, `terrace_blue` above and `plinth_blue` below; or as a whole, `pagoda_blue`. */
export function pagodaStorey({ own }: AssetName): Picture {
  // A name without a tone is drawn in purple.
  const { light, mid, deep, edge } = tones[toneOf(own) ?? 'purple'];
  // Matters only for a storey; the other pieces have no doors to shut.
  const isPassed = says(own, 'passed');
  const paints = [
    vertical('tiles', mid, deep, edge),
    vertical('wall', blend(deep, '#8d7866', 0.55), blend(edge, ink.soft, 0.5)),
    vertical('stone', '#cbbfae', '#8b8074', '#5a5048'),
    vertical('wood', '#a8432a', '#7a2618', '#4d150f'),
    vertical('metal', gold.light, gold.mid, gold.deep),
    vertical('hall', ink.line, blend(edge, ink.line, 0.35)),
    radial('glow', `${light}/0.75`, `${light}/0.28@0.5`, `${light}/0`),
  ].join('');
  const defs = `<defs>${paints}</defs>`;
  // Asked first, because the whole tower needs another size; a name that says neither this,
  // terrace nor plinth is drawn as a storey.
  if (says(own, 'pagoda')) return { width: PAGODA[0], height: PAGODA[1], body: defs + pagoda(light) };
  const art = says(own, 'terrace') ? terrace() : says(own, 'plinth') ? plinth() : storey(isPassed, light);
  return { width: WIDTH, height: HEIGHT, body: defs + art };
}
