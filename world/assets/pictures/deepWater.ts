/*
 * Paints a full-screen view under water, with `Chance` made from the address supplying the sizes
 * and places of weeds, stones and bubbles. Water, moonlight and rays come first, then the far
 * weeds and stones, whose feet the dark ground covers. The lighter weeds and the bubbles are
 * painted last, in front of it.
 */
import type { AssetName } from '../assetName';
import { Chance } from '../chance';
import { circle, type Picture, path, radial, rect, round, vertical } from './svg';

const WIDTH = 720;
const HEIGHT = 1280;
const BED = 1130;

/**
 * A slanted beam, 46 wide at the surface and 116 at the bottom. With x 120 and spread -150 it runs
 * from 120..166 down to -100..16, so it leaves the screen on the left.
 */
const ray = (x: number, spread: number, light: number): string =>
  path(`M${x} 0H${x + 46}L${x + 46 + spread} ${HEIGHT}H${x + spread - 70}Z`, `fill="url(#ray)" opacity="${light}"`);

/** It sways from its foot to its tip. */
function weed(chance: Chance, x: number, colour: string): string {
  const height = chance.between(140, 380);
  const lean = chance.between(-46, 46);
  const foot = BED + 60;
  // The control points lie on the side away from the tip, which bends the stalk: at x 300 with
  // lean 40 it bulges towards 260 and ends at 340.
  const [midX, midY] = [x - lean, foot - height / 2];
  const [tipX, tipY] = [x + lean, foot - height];
  return path(
    `M${round(x - 11)} ${foot}Q${round(midX - 9)} ${round(midY)} ${round(tipX)} ${round(tipY)}Q${round(midX + 15)} ${round(midY)} ${round(x + 13)} ${foot}Z`,
    `fill="${colour}"`,
  );
}

function bubble(chance: Chance): string {
  const [x, y, size] = [chance.between(20, WIDTH - 20), chance.between(120, BED), chance.between(3, 13)];
  return (
    circle(x, y, size, 'fill="#bdf6ff" fill-opacity=".1" stroke="#d8fbff" stroke-opacity=".5" stroke-width="2"') +
    circle(x - size * 0.35, y - size * 0.35, size * 0.22, 'fill="#fff" fill-opacity=".8"')
  );
}

/** Light falls from above through still water, down to weeds and stones. */
export function deepWater({ path: address }: AssetName): Picture {
  // `path` is the drawing helper here, which is why the address goes by another name.
  const chance = new Chance(address);
  const many = <T>(num: number, draw: (i: number) => T) => Array.from({ length: num }, (_, i) => draw(i));
  const stone = (x: number) => {
    const width = chance.between(60, 150);
    return `<ellipse cx="${round(x)}" cy="${BED + 66}" rx="${round(width)}" ry="${round(width * 0.42)}" fill="#0a2230"/>`;
  };
  const body = [
    `<defs>${vertical('water', '#2f8f9e', '#17607c@0.3', '#0c3552@0.68', '#071c30')}${vertical('ray', '#dffcff/0.5', '#dffcff/0')}${radial('moon', '#e9ffff/0.75', '#8fe6ea/0')}</defs>`,
    rect(0, 0, WIDTH, HEIGHT, 0, 'fill="url(#water)"'),
    circle(360, -40, 460, 'fill="url(#moon)"'),
    ray(120, -150, 0.32),
    ray(270, -60, 0.45),
    ray(400, 70, 0.4),
    ray(540, 190, 0.28),
    ...many(9, i => weed(chance, 30 + i * 84, '#0e4650')),
    ...many(7, i => stone(i * 120)),
    path(`M0 ${BED + 60}Q180 ${BED + 20} 360 ${BED + 56}T720 ${BED + 44}V${HEIGHT}H0Z`, 'fill="#061623"'),
    ...many(6, i => weed(chance, i < 3 ? 20 + i * 46 : 560 + (i - 3) * 58, '#15655f')),
    ...many(34, () => bubble(chance)),
  ];
  return { width: WIDTH, height: HEIGHT, body: body.join('') };
}
