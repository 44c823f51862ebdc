import { iconShape } from './iconSet';
import { gold, ink, type ToneName, tones } from './palette';
import { circle, group, inner, type Picture, radial, rect, round, vertical } from './svg';

/** A carved, lit icon: dark outline, shadow below, metal from light to deep. */
function emblem(icon: string, size: number, x: number, y: number, name: ToneName | 'cream', edge = 34): string {
  const colours =
    name === 'cream' ? ['#fffdf2', '#ffe9bd', '#e0ab62'] : [tones[name].light, tones[name].mid, tones[name].deep];
  const outline = iconShape(icon, ink.line);
  return [
    `<defs><linearGradient id="lit" gradientUnits="userSpaceOnUse" x1="140" y1="20" x2="330" y2="500">`,
    `<stop offset="0" stop-color="#fff"/><stop offset=".22" stop-color="${colours[0]}"/><stop offset=".6" stop-color="${colours[1]}"/><stop offset="1" stop-color="${colours[2]}"/></linearGradient></defs>`,
    group(
      `translate(${round(x - size / 2)} ${round(y - size / 2)}) scale(${round((size / 512) * 1000) / 1000})`,
      `<g stroke="${ink.line}" stroke-width="${edge}" stroke-linejoin="round"><g transform="translate(0 20)" opacity=".45">${outline}</g>${outline}</g>`,
      iconShape(icon, 'url(#lit)'),
    ),
  ].join('');
}

/** An item: the emblem in a glow that ends before the edge, so that it stands well without a quality frame too. */
export function itemIcon(icon: string, metal: ToneName | 'cream', tile: ToneName): Picture {
  const { light } = tones[tile];
  return {
    width: 110,
    height: 110,
    body: [
      `<defs>${radial('glow', `${light}/0.5`, `${light}/0.16@0.5`, `${light}/0`)}</defs>`,
      circle(55, 55, 43, 'fill="url(#glow)"'),
      emblem(icon, 80, 55, 55, metal),
    ].join(''),
  };
}

/** A skill: a square picture of its own, with light bursting behind the emblem. */
export function skillIcon(icon: string, tile: ToneName, seed: number): Picture {
  const { light, mid, deep, edge } = tones[tile];
  const turn = seed % 30;
  const rays = Array.from(
    { length: 12 },
    (_, i) => `<path d="M0 0L-7 -90L7 -90Z" transform="rotate(${turn + i * 30})"/>`,
  ).join('');
  return {
    width: 110,
    height: 110,
    body: [
      `<defs>${radial('tile', light, `${mid}@0.35`, `${deep}@0.75`, edge)}${vertical('rim', gold.light, gold.mid, gold.deep)}<clipPath id="cut">${inner(110, 110, 6, 11, '')}</clipPath></defs>`,
      inner(110, 110, 0.5, 16, `fill="${ink.line}"`),
      inner(110, 110, 2, 15, 'fill="url(#rim)"'),
      inner(110, 110, 5.5, 11.5, `fill="${ink.line}"`),
      `<g clip-path="url(#cut)">${inner(110, 110, 6, 11, 'fill="url(#tile)"')}<g transform="translate(55 55)" fill="#fff" fill-opacity=".14">${rays}</g></g>`,
      inner(110, 110, 7.5, 10, 'fill="none" stroke="#fff" stroke-opacity=".3" stroke-width="1.5"'),
      emblem(icon, 80, 55, 55, 'cream'),
    ].join(''),
  };
}

/** A feature on the main screen, an element, a class: a round medal. */
export function medal(icon: string, tile: ToneName, size = 96): Picture {
  const { light, mid, deep, edge } = tones[tile];
  const middle = size / 2;
  return {
    width: size,
    height: size,
    body: [
      `<defs>${radial('tile', light, `${mid}@0.45`, `${deep}@0.9`, edge)}${vertical('rim', gold.light, `${gold.bright}@0.3`, gold.deep)}</defs>`,
      circle(middle, middle, middle - 0.5, `fill="${ink.line}"`),
      circle(middle, middle, middle * 0.965, 'fill="url(#rim)"'),
      circle(middle, middle, middle * 0.86, `fill="${ink.line}"`),
      circle(middle, middle, middle * 0.83, 'fill="url(#tile)"'),
      `<ellipse cx="${middle}" cy="${round(size * 0.25)}" rx="${round(size * 0.25)}" ry="${round(size * 0.1)}" fill="#fff" fill-opacity=".28"/>`,
      emblem(icon, size * 0.64, middle, middle, 'cream'),
    ].join(''),
  };
}

/** An emblem alone: signs in a line of text, attributes, small marks. */
export function sign(icon: string, metal: ToneName | 'cream', size = 56): Picture {
  return { width: size, height: size, body: emblem(icon, size * 0.92, size / 2, size * 0.48, metal) };
}

/** A thing that stands in a scene, large and without a plate behind it. */
export function thing(icon: string, metal: ToneName | 'cream'): Picture {
  return { width: 320, height: 320, body: emblem(icon, 290, 160, 156, metal, 28) };
}

/** Money: a struck coin with the emblem on it. */
export function coin(icon: string, metal: ToneName): Picture {
  const { light, mid, deep, edge } = tones[metal];
  return {
    width: 56,
    height: 56,
    body: [
      `<defs>${vertical('rim', light, mid, deep)}${vertical('face', mid, light)}</defs>`,
      circle(28, 29.5, 25.5, `fill="${ink.line}" fill-opacity=".5"`),
      circle(28, 27.5, 26, `fill="${edge}"`),
      circle(28, 27.5, 24, 'fill="url(#rim)"'),
      circle(28, 27.5, 18.5, `fill="url(#face)" stroke="${deep}" stroke-width="1.5"`),
      group(
        'translate(15 14.5) scale(0.051)',
        `<g transform="translate(0 14)" opacity=".8">${iconShape(icon, '#fff')}</g>`,
        iconShape(icon, edge),
      ),
      '<path d="M10 22A19 19 0 0 1 28 7" fill="none" stroke="#fff" stroke-opacity=".75" stroke-width="3" stroke-linecap="round"/>',
    ].join(''),
  };
}

/** Copper money has a square hole, to be strung on a cord. */
export function copperCoin(): Picture {
  const { light, mid, deep, edge } = tones.orange;
  const around = (half: number, attributes: string) => rect(28 - half, 28 - half, half * 2, half * 2, 2, attributes);
  return {
    width: 56,
    height: 56,
    body: [
      `<defs>${vertical('rim', '#ffe0ae', light, mid, deep)}${radial('face', light, '#d98a3f@0.6', '#a85f24')}<mask id="hole"><path d="M0 0H56V56H0Z" fill="#fff"/>${around(6, 'fill="#000"')}</mask></defs>`,
      `<g mask="url(#hole)">${circle(28, 29.5, 25.5, `fill="${ink.line}" fill-opacity=".5"`)}${circle(28, 27.5, 26, `fill="${edge}"`)}`,
      circle(28, 27.5, 24, 'fill="url(#rim)"') +
        circle(28, 27.5, 19, `fill="url(#face)" stroke="${deep}" stroke-width="1.5"`),
      `${around(9.5, 'fill="url(#rim)"')}</g>`,
      around(6.5, `fill="none" stroke="${edge}" stroke-width="2"`),
      ...[0, 90, 180, 270].map(
        turn =>
          `<path d="M25 13h6M28 11v6" stroke="${edge}" stroke-opacity=".7" stroke-width="2.200" stroke-linecap="round" transform="rotate(${turn} 28 28)"/>`,
      ),
      '<path d="M10 22A19 19 0 0 1 28 7" fill="none" stroke="#fff" stroke-opacity=".75" stroke-width="3" stroke-linecap="round"/>',
    ].join(''),
  };
}

/** A cut stone, the dear currency. */
export function jewel(name: ToneName): Picture {
  const { light, mid, deep, edge } = tones[name];
  return {
    width: 56,
    height: 56,
    body: [
      `<path d="M15 8H41L52 22L28 51L4 22Z" fill="${deep}" stroke="${ink.line}" stroke-width="4" stroke-linejoin="round"/>`,
      `<path d="M15 8H41L52 22H4Z" fill="${mid}"/><path d="M15 8L19 22L28 8L37 22L41 8Z" fill="${light}"/>`,
      `<path d="M4 22H19L28 51Z" fill="${mid}"/><path d="M19 22H37L28 51Z" fill="${light}" fill-opacity=".75"/>`,
      `<path d="M37 22H52L28 51Z" fill="${edge}" fill-opacity=".55"/><path d="M16 10L20 10L15 20L8 20Z" fill="#fff" fill-opacity=".8"/>`,
    ].join(''),
  };
}

/** The back of a face-down card. */
export function cardBack(tone: ToneName): Picture {
  const { mid, deep, edge } = tones[tone];
  const [width, height] = [240, 360];
  const lattice = Array.from({ length: 14 }, (_, i) => `M${i * 48 - 300} 0l360 360M${i * 48 - 60} 0l-360 360`).join('');
  return {
    width,
    height,
    body: [
      `<defs>${vertical('rim', gold.light, gold.mid, gold.deep)}${radial('back', mid, deep, edge)}<clipPath id="cut">${inner(width, height, 8, 14, '')}</clipPath></defs>`,
      inner(width, height, 0.5, 20, `fill="${ink.line}"`),
      inner(width, height, 2, 19, 'fill="url(#rim)"'),
      `<g clip-path="url(#cut)">${inner(width, height, 8, 14, 'fill="url(#back)"')}<path d="${lattice}" stroke="${gold.bright}" stroke-opacity=".2" stroke-width="2"/></g>`,
      inner(width, height, 15, 10, `fill="none" stroke="${gold.bright}" stroke-width="2"`),
      circle(width / 2, height / 2, 66, `fill="${edge}" stroke="url(#rim)" stroke-width="5"`),
      emblem('yin-yang', 100, width / 2, height / 2, 'gold'),
    ].join(''),
  };
}
