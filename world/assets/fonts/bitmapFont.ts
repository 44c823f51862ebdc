import type { Part } from '../characters/brush';
import { lettering } from '../pictures/lettering';
import { drawPage, packParts } from '../pictures/partPage';
import { type Picture, round } from '../pictures/svg';

/** How the characters of a font look. */
export interface Lettering {
  /** Colours from the top of a letter to its foot. */
  fill: readonly string[];
  /** Around the letters; a dark line follows it. Without one they are bare. */
  edge?: string;
  /** Pixels that they are drawn high, and the font size at which they are shown in that size. */
  drawn?: number;
  size?: number;
}

const fightWords =
  '万亿兆暴击闪避格挡免疫治疗回复伤害吸收反弹连护盾眩晕冰冻灼烧中毒流血沉默无敌怒气战力得分经验等级星第关层波倍秒次名胜败';
const characters = [...Array.from({ length: 94 }, (_, i) => String.fromCharCode(33 + i)), '×', ...new Set(fightWords)];

/** From the baseline up to the line's top, and what hangs below: shares of the letters' height. */
const above = 0.88;
const below = 0.26;

interface Glyph {
  part: Part;
  advance: number;
}

function glyphsOf({ edge, drawn = 48 }: Lettering): Map<string, Glyph> {
  const rim = edge ? Math.ceil(drawn * 0.11) : 1;
  const glyph = (character: string): Glyph => {
    const { d, width } = lettering(character, drawn);
    const left = -Math.ceil(width / 2) - rim;
    const top = -Math.ceil(above * drawn) - rim;
    const outline = (colour: string, thick: number) =>
      `<path d="${d}" fill="${colour}" stroke="${colour}" stroke-width="${round(thick)}" stroke-linejoin="round"/>`;
    return {
      part: {
        box: [left, top, -2 * left, Math.ceil(below * drawn) + rim - top],
        art: `${edge ? outline('#1c0b08', rim * 2) + outline(edge, rim * 1.2) : ''}<path d="${d}" fill="url(#letters)"/>`,
      },
      advance: round(width + rim * 0.2),
    };
  };
  return new Map(characters.map(character => [character, glyph(character)]));
}

const pageOf = (glyphs: Map<string, Glyph>) => packParts([...glyphs.values()].map(({ part }) => part));

export function fontPage(look: Lettering): Picture {
  const { fill, drawn = 48 } = look;
  const stops = fill.map((colour, i) => `<stop offset="${i / (fill.length - 1)}" stop-color="${colour}"/>`).join('');
  const paint = `<linearGradient id="letters" gradientUnits="userSpaceOnUse" x1="0" y1="${-0.78 * drawn}" x2="0" y2="${0.04 * drawn}">${stops}</linearGradient>`;
  return drawPage(pageOf(glyphsOf(look)), paint);
}

/** The characters' places on the page, as the client reads them. */
export function fontText(look: Lettering, pageName: string): string {
  const { drawn = 48, size = drawn } = look;
  const glyphs = glyphsOf(look);
  const { at, width, height } = pageOf(glyphs);
  const lines = [...glyphs].map(([character, { part, advance }]) => {
    const [x, y] = at.get(part)!;
    const [left, top, wide, high] = part.box;
    const offset = `xoffset=${round(advance / 2 + left)} yoffset=${round(top + above * drawn)}`;
    return `char id=${character.codePointAt(0)} x=${x} y=${y} width=${wide} height=${high} ${offset} xadvance=${advance} page=0`;
  });
  return [
    `info face="${pageName.replace(/\.\w+$/, '')}" size=${size}`,
    `common lineHeight=${drawn} base=${round(above * drawn)} scaleW=${width} scaleH=${height} pages=1`,
    `page id=0 file="${pageName}"`,
    `chars count=${lines.length + 1}`,
    `char id=32 x=0 y=0 width=0 height=0 xoffset=0 yoffset=0 xadvance=${round(drawn * 0.28)} page=0`,
    ...lines,
    '',
  ].join('\n');
}
