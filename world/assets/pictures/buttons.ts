/*
 * Draws the controls that are pressed: buttons, round buttons, tabs and toggle boxes. Each is a
 * stack of shapes painted from the outside in, a dark line, then a rim, then the coloured body, so
 * the order in `body` decides what stays visible. The gold rim gradient is shared by all four,
 * while the tone's colours fill the inside of the two kinds of button.
 */
import { gold, ink, type ToneName, tones } from './palette';
import { group, inner, type Picture, path, rect, vertical } from './svg';

/**
 * The number after `@` is where a colour stands between top (0) and bottom (1). Ending on the
 * middle gold after the deep one at 0.8 lets the lower edge catch some light again.
 */
const rim = (id: string) => vertical(id, gold.light, `${gold.bright}@0.25`, `${gold.deep}@0.8`, gold.mid);

/** Enamel in a gold rim. `small` is the flat one for list rows. */
export function button(name: ToneName, small = false): Picture {
  const { light, mid, deep, edge } = tones[name];
  const [width, height] = small ? [140, 60] : [220, 84];
  // The layers take up to 8 off this radius as they go inwards, so it has to stay above 8: the
  // gloss of the small button still gets 14 - 8 = 6.
  const radius = small ? 14 : 20;
  return {
    width,
    height,
    borders: small ? [30, 24, 30, 24] : [44, 34, 44, 34],
    body: [
      `<defs>${rim('rim')}${vertical('body', light, `${mid}@0.42`, `${mid}@0.62`, deep)}${vertical('gloss', '#fff/0.42', '#fff/0.04')}</defs>`,
      rect(1, 3, width - 2, height - 3, radius, `fill="${ink.line}" fill-opacity=".55"`),
      rect(1, 0.5, width - 2, height - 4, radius, `fill="${ink.line}"`),
      rect(2.5, 2, width - 5, height - 7, radius - 1.5, 'fill="url(#rim)"'),
      rect(6, 5.5, width - 12, height - 14, radius - 4, `fill="${edge}"`),
      rect(7.5, 7, width - 15, height - 17, radius - 5.5, 'fill="url(#body)"'),
      rect(11, 8.5, width - 22, (height - 20) * 0.4, radius - 8, 'fill="url(#gloss)"'),
      rect(14, height - 14, width - 28, 2, 1, `fill="${light}" fill-opacity=".55"`),
      rect(
        9.5,
        9,
        width - 19,
        height - 21,
        radius - 7,
        'fill="none" stroke="#fff" stroke-opacity=".22" stroke-width="1.5"',
      ),
    ].join(''),
  };
}

/** A round button with a sign on it, drawn for a box of 64 x 64 around its middle. */
export function roundButton(name: ToneName, sign: string, size = 72): Picture {
  const { light, mid, deep, edge } = tones[name];
  // The rings have fixed widths and do not grow with the size; only the sign is scaled. At 72 the
  // body's radius is 36 - 8.5 = 27.5, at 64 it is 23.5 and the sign shrinks to 64 / 72. A size of
  // 17 or less would leave no body.
  const middle = size / 2;
  const ring = (radius: number, fill: string) => `<circle cx="${middle}" cy="${middle}" r="${radius}" fill="${fill}"/>`;
  return {
    width: size,
    height: size,
    body: [
      `<defs>${rim('rim')}${vertical('body', light, `${mid}@0.45`, deep)}${vertical('gloss', '#fff/0.5', '#fff/0.02')}</defs>`,
      ring(middle - 1, ink.line),
      ring(middle - 2.5, 'url(#rim)'),
      ring(middle - 7, edge),
      ring(middle - 8.5, 'url(#body)'),
      `<ellipse cx="${middle}" cy="${middle * 0.62}" rx="${middle * 0.55}" ry="${middle * 0.3}" fill="url(#gloss)"/>`,
      group(`translate(${middle} ${middle}) scale(${size / 72})`, sign),
    ].join(''),
  };
}

/** Tabs stand on the panel below them: the selected one is lit gold, the others stay in the dark. */
export function tab(selected: boolean): Picture {
  const [width, height] = [160, 72];
  // The outline starts 3 from the side because its widest stroke is 5: half of it reaches outwards
  // to 0.5, still within the picture.
  const shape = `M3 ${height}V20Q3 4 19 4H${width - 19}Q${width - 3} 4 ${width - 3} 20V${height}Z`;
  // Unlike the outline this one is not closed, so no line runs along the foot, where the tab meets
  // its panel.
  const inset = `M10 ${height}V22Q10 11 21 11H${width - 21}Q${width - 10} 11 ${width - 10} 22V${height}`;
  const fill = selected ? [gold.light, '#f3c05a@0.35', '#c98330'] : ['#5b4233', '#3d2a21@0.5', '#2b1c16'];
  return {
    width,
    height,
    borders: [40, 34, 40, 20],
    body: [
      `<defs>${rim('rim')}${vertical('body', ...fill)}</defs>`,
      path(shape, `fill="url(#body)" stroke="${ink.line}" stroke-width="5"`),
      path(shape, `fill="none" stroke="${selected ? 'url(#rim)' : '#8a6238'}" stroke-width="2.5"`),
      path(
        inset,
        `fill="none" stroke="${selected ? '#fff' : '#8a6238'}" stroke-opacity="${selected ? 0.55 : 0.4}" stroke-width="1.3"`,
      ),
      selected ? rect(30, height - 5, width - 60, 3, 1.5, `fill="${gold.light}"`) : '',
    ].join(''),
  };
}

/** A toggle's box; its tick is a picture of its own. */
export function checkBox(): Picture {
  return {
    width: 44,
    height: 44,
    body: [
      `<defs>${rim('rim')}${vertical('body', '#150d0b', '#38271f')}</defs>`,
      inner(44, 44, 1, 10, `fill="${ink.line}"`),
      inner(44, 44, 2.5, 9, 'fill="url(#rim)"'),
      inner(44, 44, 6, 6, 'fill="url(#body)"'),
    ].join(''),
  };
}
