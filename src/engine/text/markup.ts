import { Color } from '../Color';

/** What a tap on a part of the text calls. */
export interface Click {
  handler: string;
  param: string;
}

/** What differs from the text's own style. */
export interface PartStyle {
  color?: Color;
  fontSize?: number;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  outline?: { color: Color; width: number };
  click?: Click;
}

export interface TextPart {
  text: string;
  style: PartStyle;
}

export interface ImagePart {
  src: string;
  /** Beside the text's line: at its top or its middle, else at its bottom. */
  align: string;
  width?: number;
  height?: number;
  /** Upwards, or to the right and upwards. */
  offset: { x: number; y: number };
  click?: Click;
}

interface Tag {
  at: number;
  end: number;
  name: string;
  isClosing: boolean;
  attributes: Attributes;
}

/** The value of `<color=..>` and `<size=..>` stands under "value". */
type Attributes = Record<string, string | undefined>;

/** A quoted value may hold ">" and the other kind of quotes. */
const TAG = /<(\/?)([a-z]+)((?:[\s=/](?:'[^']*'|"[^"]*"|[^'"<>])*)?)>/g;
const ATTRIBUTE = /([a-z]*)\s*=\s*(?:'([^']*)'|"([^"]*)"|([^\s'"]+))/g;

const styles: Record<string, (attributes: Attributes) => PartStyle> = {
  color: ({ value }) => (value ? { color: Color.fromHex(value) } : {}),
  size: ({ value }) => (positive(value) ? { fontSize: positive(value) } : {}),
  b: () => ({ bold: true }),
  i: () => ({ italic: true }),
  u: () => ({ underline: true }),
  outline: ({ color = '#000000', width }) => ({
    outline: { color: Color.fromHex(color), width: positive(width) ?? 1 },
  }),
  on: attributes => clickOf(attributes),
};

/** The parts of a marked-up text in their order. Unknown tags and those without an end are text. */
export function parseMarkup(markup: string): (TextPart | ImagePart)[] {
  const parts: (TextPart | ImagePart)[] = [];
  const open: Tag[] = [];
  let at = 0;
  const style = (): PartStyle => Object.assign({}, ...open.map(tag => styles[tag.name]!(tag.attributes)));
  const addText = (text: string) => {
    if (text) parts.push({ text: unescapeMarkup(text), style: style() });
  };
  for (const tag of findTags(markup)) {
    addText(markup.slice(at, tag.at));
    at = tag.end;
    if (tag.name === 'br') addText('\n');
    else if (tag.name === 'img') parts.push(imageOf(tag.attributes, style().click));
    else if (!tag.isClosing) open.push(tag);
    else removeLast(open, tag.name);
  }
  addText(markup.slice(at));
  return parts;
}

function findTags(markup: string): Tag[] {
  const tags: Tag[] = [];
  const unclosed: Tag[] = [];
  for (const match of markup.matchAll(TAG)) {
    const name = match[1] && match[2] === 'c' ? 'color' : match[2]!;
    if (!Object.hasOwn(styles, name) && name !== 'br' && name !== 'img') continue;
    const isClosing = match[1] === '/';
    const end = match.index + match[0].length;
    const tag = { at: match.index, end, name, isClosing, attributes: attributesOf(match[3]!) };
    tags.push(tag);
    if (isClosing) removeLast(unclosed, name);
    else if (Object.hasOwn(styles, name)) unclosed.push(tag);
  }
  return tags.filter(tag => !unclosed.includes(tag));
}

function removeLast(tags: Tag[], name: string): void {
  const at = tags.map(tag => tag.name).lastIndexOf(name);
  if (at >= 0) tags.splice(at, 1);
}

function attributesOf(text: string): Attributes {
  const attributes: Attributes = {};
  for (const [, name, single, double, plain] of text.replace(/\/$/, '').matchAll(ATTRIBUTE)) {
    attributes[name || 'value'] = unescapeMarkup(single ?? double ?? plain ?? '');
  }
  return attributes;
}

function clickOf({ click, param = '' }: Attributes): { click?: Click } {
  return click ? { click: { handler: click, param } } : {};
}

function imageOf(attributes: Attributes, outerClick: Click | undefined): ImagePart {
  const { src = '', align = '', width, height, offset } = attributes;
  const [first = 0, second] = (offset ?? '').split(',').map(Number);
  return {
    src,
    align,
    width: positive(width),
    height: positive(height),
    offset: second === undefined ? { x: 0, y: first || 0 } : { x: first || 0, y: second || 0 },
    click: clickOf(attributes).click ?? outerClick,
  };
}

function positive(text: string | undefined): number | undefined {
  return Number(text) > 0 ? Number(text) : undefined;
}

/** What a marked-up text says, without its look and its pictures. */
export function plainText(markup: string): string {
  return parseMarkup(markup)
    .map(part => ('text' in part ? part.text : ''))
    .join('');
}

const ENTITIES: Record<string, string> = { '<': '&lt;', '>': '&gt;', '&': '&amp;', '"': '&quot;', "'": '&apos;' };
const CHARACTERS = Object.fromEntries(Object.entries(ENTITIES).map(([character, entity]) => [entity, character]));

/** For text that players wrote: it shows as it is, whatever it contains. */
export function escapeMarkup(text: string): string {
  return text.replace(/[<>&"']/g, character => ENTITIES[character]!);
}

function unescapeMarkup(text: string): string {
  return text.replace(/&(?:lt|gt|amp|quot|apos);/g, entity => CHARACTERS[entity]!);
}
