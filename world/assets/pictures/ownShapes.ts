/*
 * Builds icon shapes as single paths, mostly from hand-written outlines, with helpers for circles,
 * scalloped rims and petals. The outlines of a shape are joined into one path under the even-odd
 * rule, so an outline inside another cuts a hole, and one inside that hole is filled again. Parts
 * that merely overlap would also cut each other.
 */
import { round } from './svg';

/** Points of a circle around the middle of the box: `steps` of them, `turn` of a step on. */
const around = (radius: number, steps: number, turn = 0) =>
  Array.from({ length: steps }, (_, i) => {
    // Angle 0 points straight up and the points go clockwise.
    const angle = ((i + turn) / steps) * 2 * Math.PI;
    return `${round(256 + radius * Math.sin(angle))} ${round(256 - radius * Math.cos(angle))}`;
  });
/**
 * Two half circles, because one arc that ends where it began draws nothing.
 */
const disc = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${radius * 2} 0a${radius} ${radius} 0 1 0 ${-radius * 2} 0Z`;
const scallops = (radius: number, count: number, bulge: number) => {
  // Half a step on, so that a bulge and not a notch is at the top.
  const [first, ...rest] = around(radius, count, 0.5);
  // The first point is repeated to close the rim. With 12 points at radius 196 neighbours lie
  // about 101 apart, so a bulge needs a radius of at least 51; 54 makes nearly half circles.
  return `M${first}${[...rest, first].map(point => `A${bulge} ${bulge} 0 0 1 ${point}`).join('')}Z`;
};
/**
 * Their centres end up about 69 from the middle, so petals of radius 27 touch neither each other
 * nor the central disc of 20.
 */
const petals = around(112, 6).map(point => {
  const [x, y] = point.split(' ').map(Number) as [number, number];
  return disc(round(256 + (x - 256) * 0.62), round(256 + (y - 256) * 0.62), 27);
});

const filled = (...outlines: string[]) => `<path fill="currentColor" fill-rule="evenodd" d="${outlines.join('')}"/>`;

/** What the open set lacks, in its manner: one colour, for a box of 512 x 512. */
export const ownShapes: Record<string, string> = {
  'moon-cake': filled(scallops(196, 12, 54), disc(256, 256, 158), disc(256, 256, 130), ...petals, disc(256, 256, 20)),
  'rice-dumpling': filled(
    'M232 52Q256 22 280 52L332 140Q256 176 180 140Z',
    'M166 166Q256 206 346 166L392 244L238 330L122 242Z',
    'M108 268L214 348L92 424Q40 424 52 372Z',
    'M406 268L462 368Q478 424 424 428L126 436L256 350Z',
  ),
  'sweet-dumplings': filled(
    disc(122, 170, 56),
    disc(390, 170, 56),
    disc(256, 140, 64),
    'M30 238H482Q478 372 350 424V452H162V424Q34 372 30 238Z',
    'M84 276Q96 340 148 372L162 350Q124 320 116 276Z',
  ),
  ingot: filled(
    'M256 96Q352 96 384 206Q330 250 256 250Q182 250 128 206Q160 96 256 96Z',
    'M22 176Q60 172 96 206Q150 282 256 282Q362 282 416 206Q452 172 490 176Q476 330 410 400Q392 418 360 418H152Q120 418 102 400Q36 330 22 176Z',
  ),
  'sealed-jar': filled(
    'M176 40Q256 16 336 40L360 126Q256 154 152 126Z',
    'M160 158Q256 180 352 158Q446 214 446 318Q446 420 356 480H156Q66 420 66 318Q66 214 160 158Z',
    'M256 222L344 318L256 414L168 318Z',
    'M256 256L313 318L256 380L199 318Z',
  ),
  'lucky-packet': filled(
    'M104 40H408Q424 40 424 56V146Q256 186 88 146V56Q88 40 104 40Z',
    'M88 182Q150 212 194 221A64 64 0 0 0 318 221Q362 212 424 182V456Q424 472 408 472H104Q88 472 88 456Z',
    disc(256, 222, 40),
  ),
  'fire-crackers': filled(
    'M244 16H268V486H244Z',
    ...[60, 160, 260, 360].flatMap(y => [
      `M226 ${y + 22}L206 ${y + 84}L96 ${y + 48}L116 ${y - 14}Z`,
      `M286 ${y + 22}L306 ${y + 84}L416 ${y + 48}L396 ${y - 14}Z`,
    ]),
  ),
};
