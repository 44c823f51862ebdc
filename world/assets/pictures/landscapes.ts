/*
 * Turns seeded scenes into framed banners and blurred backdrops, and draws a parchment map of its
 * own. A banner asks for a scene that may be taller than its frame, then shows a window of it
 * under a dark gradient and gold lines. Gradients, filters and clips are found by id, and ids hold
 * for a whole document, so a picture set inside another must not define the outer one's ids
 * differently. The map takes its places from one seeded Chance, so the order of its draws shapes
 * the result.
 */
import { Chance } from '../chance';
import { gold, ink, paper } from './palette';
import { type MoodName, scene } from './scenes';
import { inner, type Picture, path, radial, round, toSvg, vertical } from './svg';

/** A scene in a gold frame, darker on the left where texts stand; as large as its name says: `banner_night_656x560`. */
export function banner(mood: MoodName, seed: string): Picture {
  // The size is read from the end of the seed; a seed that doesn't end in one gets 640 by 220.
  const [width, height] = (/(\d+)x(\d+)$/.exec(seed)?.slice(1).map(Number) ?? [640, 220]) as [number, number];
  // Even a flat banner gets a scene about two thirds as high as wide, so that the scene isn't
  // squeezed: 640 by 220 asks for a height of about 429, while 656 by 560 keeps its 560.
  const whole = Math.max(height, round(width * 0.67));
  // Three tenths are cut off above, but no more than the frame leaves over, or the window would
  // run past the scene's lower end. At 640 by 220 that is about 129 of 209 spare pixels; at 656 by
  // 560 it is 0.
  return framed(scene(mood, seed, width, whole), Math.min(round(whole * 0.3), whole - height), width, height);
}

/** So many pixels of the picture are cut off above. */
export function framed(picture: Picture, above: number, width = 640, height = 220): Picture {
  // The picture stays an svg element of its own, moved up by a negative y. Only the first match is
  // replaced, so elements nested deeper keep their places. The picture must reach down to `above`
  // plus `height`, or the gold ground shows below it.
  const view = toSvg(picture).replace('<svg ', `<svg y="${-above}" `);
  return {
    width,
    height,
    body: [
      `<defs>${vertical('rim', gold.light, gold.mid, gold.deep)}<linearGradient id="dim"><stop stop-color="${ink.line}" stop-opacity=".62"/><stop offset=".7" stop-color="${ink.line}" stop-opacity="0"/></linearGradient><clipPath id="frame">${inner(width, height, 6, 14, '')}</clipPath></defs>`,
      inner(width, height, 0.5, 19, `fill="${ink.line}"`),
      inner(width, height, 2, 18, 'fill="url(#rim)"'),
      `<g clip-path="url(#frame)">${view}<rect width="${width}" height="${height}" fill="url(#dim)"/></g>`,
      inner(width, height, 6, 14, `fill="none" stroke="${ink.line}" stroke-width="2"`),
      inner(width, height, 10, 11, `fill="none" stroke="${gold.bright}" stroke-opacity=".65" stroke-width="1.5"`),
    ].join(''),
  };
}

/** A wide scene in the distance: soft and dim, so that the eye stays on what stands before it. */
export function surroundings(mood: MoodName, seed: string): Picture {
  const [width, height] = [1024, 640];
  // The flag g is needed to take off both the opening and the closing tag; the rest is drawn in
  // the same 1024 by 640 units.
  const view = toSvg(scene(mood, seed, width, height)).replace(/^<svg [^>]*>|<\/svg>$/g, '');
  // The filter's region is held to the group's own box, and the border colours are carried on
  // beyond it, so that the blur doesn't fade out at the edges.
  return {
    width,
    height,
    body: [
      '<defs><filter id="far" x="0" y="0" width="1" height="1"><feGaussianBlur stdDeviation="5" edgeMode="duplicate"/></filter></defs>',
      `<g filter="url(#far)">${view}</g>`,
      `<rect width="${width}" height="${height}" fill="${ink.line}" fill-opacity=".5"/>`,
    ].join(''),
  };
}

/**
 * The foot is twice `size` wide and the ridge leans right: at (100, 200) with size 40 the line
 * runs from (60, 200) up to (94, 156), over to (110, 164) and down to (140, 200).
 */
const hill = (x: number, y: number, size: number) =>
  `M${round(x - size)} ${round(y)}Q${round(x - size * 0.5)} ${round(y - size * 0.3)} ${round(x - size * 0.15)} ${round(y - size * 1.1)}Q${round(x + size * 0.1)} ${round(y - size * 1.25)} ${round(x + size * 0.25)} ${round(y - size * 0.9)}Q${round(x + size * 0.55)} ${round(y - size * 0.3)} ${round(x + size)} ${round(y)}Z`;

/** An old map on parchment: hills and woods in ink, a river, the road of the chapter. */
export function chapterMap(seed: string): Picture {
  const [width, height] = [720, 1280];
  const chance = new Chance(seed);
  const bend = () => round(chance.between(130, 590));
  // Both ends lie outside the picture, so the round caps of the stroke aren't seen.
  const river = `M${bend()} -10C${bend()} 260 ${bend()} 420 ${bend()} 640S${bend()} 1050 ${bend()} 1290`;
  const road = `M${bend()} 1240C${bend()} 1060 ${bend()} 980 ${bend()} 840S${bend()} 600 ${bend()} 460S${bend()} 200 ${bend()} 90`;
  const things: { x: number; y: number; art: string }[] = [];
  // Sixty tries, not sixty things: a place too near an earlier one is dropped without another
  // attempt.
  for (let i = 0; i < 60; i++) {
    const [x, y] = [chance.between(40, 680), chance.between(90, 1250)];
    // Drawn before the test for room and also for woods, which don't use it; moving this draw
    // would change what follows for the same seed.
    const size = chance.between(26, 62);
    // Height counts one and a half times, so things side by side need 74 pixels between them, but
    // only about 49 when one stands above the other.
    if (things.some(other => Math.hypot(other.x - x, (other.y - y) * 1.5) < 74)) continue;
    const wood = chance.next() < 0.4;
    const art = wood
      ? Array.from({ length: 4 }, (_, k) => {
          // Four trees, 15 apart and centred on x at -22.5, -7.5, 7.5 and 22.5, with the second
          // and fourth 9 lower.
          const [tx, ty] = [x + (k - 1.5) * 15, y + (k % 2) * 9];
          return (
            path(`M${round(tx)} ${round(ty)}v-8`, 'stroke="#6b4a2c" stroke-width="3"') +
            `<ellipse cx="${round(tx)}" cy="${round(ty - 20)}" rx="10" ry="14" fill="#9aa05c" stroke="#5d4a2a" stroke-width="2"/>`
          );
        }).join('')
      : path(hill(x, y, size), 'fill="url(#hill)" stroke="#6b4a2c" stroke-width="2.500"') +
        path(
          `M${round(x + size * 0.1)} ${round(y - size * 1.05)}q${round(size * 0.1)} ${round(size * 0.4)} ${round(size * 0.02)} ${round(size * 0.8)}M${round(x + size * 0.28)} ${round(y - size * 0.7)}q${round(size * 0.1)} ${round(size * 0.3)} ${round(size * 0.08)} ${round(size * 0.5)}`,
          'fill="none" stroke="#6b4a2c" stroke-opacity=".55" stroke-width="3"',
        );
    things.push({ x, y, art });
  }
  // What stands lower is nearer and must be painted later, over the feet of what lies behind it.
  things.sort((a, b) => a.y - b.y);
  const stains = Array.from(
    { length: 9 },
    () =>
      `<ellipse cx="${round(chance.between(0, width))}" cy="${round(chance.between(0, height))}" rx="${round(chance.between(90, 240))}" ry="${round(chance.between(60, 190))}" fill="#b98a4c" fill-opacity=".13"/>`,
  );
  return {
    width,
    height,
    body: [
      `<defs>${vertical('paper', paper.mid, '#e6cd97', '#d9b878')}${vertical('hill', '#d8bf86', '#b79a63')}${radial('edge', '#7a4a1e/0', '#7a4a1e/0@0.62', '#5a3014/0.55')}</defs>`,
      `<rect width="${width}" height="${height}" fill="url(#paper)"/>${stains.join('')}`,
      path(river, 'fill="none" stroke="#6f9a9c" stroke-width="34" stroke-opacity=".5" stroke-linecap="round"'),
      path(river, 'fill="none" stroke="#a9cbc4" stroke-width="22" stroke-opacity=".8" stroke-linecap="round"'),
      ...things.map(thing => thing.art),
      path(road, 'fill="none" stroke="#f7ead0" stroke-width="13" stroke-linecap="round" stroke-opacity=".85"'),
      path(road, 'fill="none" stroke="#a8432a" stroke-width="6" stroke-linecap="round" stroke-dasharray="2 18"'),
      `<rect width="${width}" height="${height}" fill="url(#edge)"/>`,
    ].join(''),
  };
}
