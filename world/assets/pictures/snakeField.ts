/*
 * Draws the pictures of a snake game as SVG text: the field, its scenery, the snake, the cannon
 * that shoots at it and the joystick. Each function picks its variant from words in the asset's
 * name, and a name that matches none still gets a picture. Field and scenery share the colours and
 * signs of `places`, so both change together between meadow and snow. Later elements cover earlier
 * ones, so the order in each body matters.
 */
import { type AssetName, says } from '../assetName';
import { Chance } from '../chance';
import { iconShape } from './iconSet';
import { blend, gold, ink, type ToneName, toneOf, tones } from './palette';
import { circle, group, type Picture, path, radial, round, vertical } from './svg';

const line = (width: number) => `stroke="${ink.line}" stroke-width="${width}" stroke-linejoin="round"`;

const places = {
  meadow: { ground: '#7fae4a', shade: '#6d9c3e', hedge: tones.green, signs: ['grass', 'daisy', 'mushroom-gills'] },
  snow: { ground: '#dfeaf2', shade: '#c6d8e6', hedge: tones.blue, signs: ['snowflake-1', 'pine-tree', 'ice-cube'] },
};
/**
 * Whatever doesn't have `snow` in its name is a meadow.
 */
const placeOf = ({ own }: AssetName) => places[own.includes('snow') ? 'snow' : 'meadow'];

/** Seen from above, with a hedge around it. Half as large as it is shown. */
export function snakeField(name: AssetName): Picture {
  const [width, height] = [910, 1040];
  const { ground, shade, hedge } = placeOf(name);
  const chance = new Chance(name.path);
  const spots = Array.from({ length: 46 }, () => {
    const [x, y, size] = [chance.between(0, width), chance.between(0, height), chance.between(18, 76)];
    return `<ellipse cx="${round(x)}" cy="${round(y)}" rx="${round(size)}" ry="${round(size * 0.6)}" fill="${shade}" fill-opacity=".55"/>`;
  });
  // Three blades grow from one foot. All tufts are joined into a single path, so where
  // half-transparent blades cross they don't get darker, as separate paths would.
  const tufts = Array.from({ length: 150 }, () => {
    const [x, y] = [round(chance.between(20, width - 20)), round(chance.between(20, height - 20))];
    return `M${x} ${y}q-1 -6 -4 -8M${x} ${y}q0 -7 1 -10M${x} ${y}q1 -6 5 -8`;
  });
  // Divides both sides without a rest, 910 into 35 steps and 1040 into 40, so that the rows of
  // bushes reach all four corners. With another size or step the hedge may end short of one.
  const STEP = 26;
  const bushes: string[] = [];
  const bush = (x: number, y: number) =>
    bushes.push(circle(x, y, chance.between(13, 17), `fill="${chance.pick([hedge.mid, hedge.deep])}" ${line(2.5)}`));
  // The centres lie 3 inside the edge, so the picture's border cuts off the outer part of the
  // bushes. Radii start at 13, half a step, which lets neighbours meet without a gap.
  for (let x = 0; x <= width; x += STEP) for (const y of [3, height - 3]) bush(x, y);
  for (let y = 0; y <= height; y += STEP) for (const x of [3, width - 3]) bush(x, y);
  return {
    width,
    height,
    body: [
      `<rect width="${width}" height="${height}" fill="${ground}"/>`,
      ...spots,
      path(
        tufts.join(''),
        `fill="none" stroke="${blend(shade, ink.line, 0.3)}" stroke-opacity=".5" stroke-width="1.6"`,
      ),
      ...bushes,
    ].join(''),
  };
}

/** Flat, so that nobody takes it for food. */
export function snakeScenery(name: AssetName): Picture {
  const { shade, signs } = placeOf(name);
  // Ids count from 1 and go round: in the meadow 1 is `grass`, 3 is `mushroom-gills` and 4 is
  // `grass` again.
  const sign = signs[((name.id ?? 1) - 1) % signs.length]!;
  const art = iconShape(sign, blend(shade, ink.line, 0.35));
  return { width: 100, height: 100, body: `<g opacity=".6">${group('translate(8 8) scale(.164)', art)}</g>` };
}

/** A head that looks up, or a piece of the body. */
export function snakePiece({ own }: AssetName): Picture {
  const { light, mid, deep } = tones[toneOf(own) ?? 'green'];
  const size = own.includes('head') ? 76 : 60;
  const middle = size / 2;
  const paint = `<defs>${radial('skin', light, mid, deep)}</defs>`;
  const ball = circle(middle, middle, middle - 4, `fill="url(#skin)" ${line(4)}`);
  // The size also tells head from body here, so whoever changes the 60 above must change it here
  // too.
  if (size === 60) {
    const scale = `M18 30q12 -14 24 0q-12 14 -24 0Z`;
    return { width: size, height: size, body: paint + ball + path(scale, `fill="${deep}" fill-opacity=".35"`) };
  }
  // The pupil sits 3 above the middle of the white, which makes the head look up.
  const eye = (x: number) => circle(x, 26, 10, `fill="#fff" ${line(3)}`) + circle(x, 23, 5, `fill="${ink.line}"`);
  const tongue = path(
    'M38 12V2l-6 -6M38 2l6 -6',
    'fill="none" stroke="#d8402f" stroke-width="4" transform="translate(0 6)"',
  );
  return { width: size, height: size, body: paint + tongue + ball + eye(24) + eye(52) };
}

/** What shoots at the snake: `turret_base`, `turret_barrel` pointing to the right, and `cannon_ball`. */
export function cannon({ own }: AssetName): Picture {
  const { light, mid, deep } = tones.grey;
  const paint = `<defs>${radial('stone', light, mid, deep)}${vertical('iron', '#8c8f9c', '#3c3f4c', '#23252e')}</defs>`;
  // Ball and barrel are asked for by name; any other name ends at the base below.
  if (says(own, 'ball')) {
    const body =
      circle(18, 18, 15, `fill="url(#iron)" ${line(3)}`) + circle(13, 12, 4, 'fill="#fff" fill-opacity=".6"');
    return { width: 36, height: 36, body: paint + body };
  }
  if (says(own, 'barrel')) {
    // Runs from 12 to 48, so its axis is at 30, half the picture's height.
    const barrel = `M50 12H116q8 18 0 36H50q-18 -2 -18 -18t18 -18Z`;
    const body =
      path(barrel, `fill="url(#iron)" ${line(4)}`) + path('M104 11v38', `stroke="${gold.mid}" stroke-width="7"`);
    return { width: 130, height: 60, body: paint + body };
  }
  // One bolt every 45 degrees, 41 from the middle. With its radius of 4.5 it stays well inside the
  // plate's 51.
  const bolts = Array.from({ length: 8 }, (_, i) => {
    const angle = (i / 8) * 2 * Math.PI;
    return circle(55 + Math.cos(angle) * 41, 55 + Math.sin(angle) * 41, 4.5, `fill="${gold.mid}" ${line(1.5)}`);
  });
  return {
    width: 110,
    height: 110,
    body: paint + circle(55, 55, 51, `fill="url(#stone)" ${line(4)}`) + bolts.join(''),
  };
}

/** `joystick_ring` and the ball in it. */
export function joystick({ own }: AssetName): Picture {
  // The radius is 4 less than half the size, which leaves room for the outer half of the stroke,
  // 2.5.
  const size = own.includes('ball') ? 84 : 180;
  const tone: ToneName = 'white';
  const look = own.includes('ball')
    ? `fill="${tones[tone].light}" fill-opacity=".8" stroke="${ink.line}" stroke-opacity=".5"`
    : `fill="${ink.line}" fill-opacity=".28" stroke="${tones[tone].light}" stroke-opacity=".6"`;
  return { width: size, height: size, body: circle(size / 2, size / 2, size / 2 - 4, `${look} stroke-width="5"`) };
}
