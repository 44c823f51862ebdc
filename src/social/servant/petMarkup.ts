import { escapeMarkup } from '../../engine/text/markup';

// The texts of spirit servants as markup.

/** A colour as six digits. */
export function colorText(text: string, color?: string): string {
  return color ? `<color=#${color}>${text}</c>` : text;
}

export function outlineText(text: string, color: string, width?: number): string {
  return `<outline color=#${color}${width ? ` width=${width}` : ''}>${text}</outline>`;
}

/** As they are: they may hold anything. */
export interface PartyNames {
  masterName?: string;
  petName?: string;
  /** Of a third player. */
  otherName?: string;
}

interface TextLook {
  /** Spaces before the text. */
  indent?: number;
  nameColor?: string;
  textColor?: string;
  outlineColor?: string;
  outlineWidth?: number;
  /** Behind the text; a tap calls the handler. */
  link?: { text: string; handler: string; color?: string; param?: unknown };
}

/** Puts the names into a text of the data tables: `formatText('{1}释放了{2}', { masterName, petName })`. */
export function formatText(
  template: string,
  { masterName = '', petName = '', otherName = '' }: PartyNames = {},
  { indent = 0, nameColor = '83d5a2', textColor, outlineColor, outlineWidth, link }: TextLook = {},
): string {
  const names: Record<string, string> = { 1: masterName, 2: petName, 3: otherName, 4: otherName };
  const filled = template.replace(/\{(.)\}/gu, (_, party) => colorText(escapeMarkup(names[party] ?? ''), nameColor));
  let text = colorText(' '.repeat(indent) + filled, textColor);
  if (outlineColor) text = outlineText(text, outlineColor, outlineWidth);
  return link ? text + linkText(link) : text;
}

function linkText({ text, handler, color, param }: NonNullable<TextLook['link']>): string {
  const argument = param === undefined ? '' : ` param="${escapeMarkup(JSON.stringify(param))}"`;
  return `<u><on click="${handler}"${argument}>${colorText(text, color)}</on></u>`;
}

const widths: readonly (readonly [RegExp, number])[] = [
  [/[0-9]/, 0.61],
  [/[A-Z]/, 0.66],
  [/[a-z]/, 0.51],
  [/[ [\]:]/, 0.35],
];

/** In characters of full width. */
export const charWidth = (character: string): number => widths.find(([some]) => some.test(character))?.[1] ?? 1;

/** Tags, escaped characters, and all others one by one. */
const PIECE = /<[^>]*>|&(?:lt|gt|amp|quot|apos);|./gsu;

/** Breaks a marked-up text into lines of so many characters of full width. */
export function wrapText(text: string, limit: number): string {
  let width = 0;
  const wrapped = text.replace(PIECE, piece => {
    if (piece.startsWith('<')) return piece;
    width += piece.length > 2 ? 1 : charWidth(piece);
    if (Math.ceil(width) < limit) return piece;
    width = 0;
    return `${piece}\n`;
  });
  return wrapped.replace(/\n((?:<[^>]*>)*)$/, '$1');
}
