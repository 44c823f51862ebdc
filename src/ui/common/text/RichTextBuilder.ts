import { Color } from '../../../engine/Color';
import { escapeMarkup } from '../../../engine/text/markup';

export enum RichTag {
  Color = 0,
  Size = 1,
  Outline = 2,
  Bold = 3,
  Italic = 4,
  Underline = 5,
  /** A part that can be tapped. */
  On = 6,
  Br = 7,
  Img = 8,
}

/** "#rrggbb" as a text. */
type AnyColor = Readonly<Color> | string;

interface TagArgs {
  [RichTag.Color]: [color?: AnyColor];
  [RichTag.Size]: [size?: number];
  [RichTag.Outline]: [color?: AnyColor, width?: number];
  [RichTag.Bold]: [];
  [RichTag.Italic]: [];
  [RichTag.Underline]: [];
  /** The method that a tap calls on a component beside the text, and what it gets. */
  [RichTag.On]: [handler?: string, param?: string | number];
  [RichTag.Br]: [];
  [RichTag.Img]: [source?: string, align?: string, width?: number, height?: number];
}

const SIZE = 20;
const INK: Readonly<Color> = new Color(114, 80, 53);

const colorValue = (color?: AnyColor) => (color ? `=${typeof color === 'string' ? color : color.toHex()}` : '');
const quote = (value: string | number) => `'${escapeMarkup(String(value))}'`;

const tags: { [tag in RichTag]: (text: string, ...args: TagArgs[tag]) => string } = {
  [RichTag.Color]: (text, color) => `<color${colorValue(color)}>${text}</color>`,
  [RichTag.Size]: (text, size = SIZE) => `<size=${size}>${text}</size>`,
  [RichTag.Outline]: (text, color, width = 1) =>
    `<outline${color ? ` color${colorValue(color)}` : ''} width=${width}>${text}</outline>`,
  [RichTag.Bold]: text => `<b>${text}</b>`,
  [RichTag.Italic]: text => `<i>${text}</i>`,
  [RichTag.Underline]: text => `<u>${text}</u>`,
  [RichTag.On]: (text, handler, param = '') =>
    handler ? `<on click=${quote(handler)} param=${quote(param)}>${text}</on>` : '',
  [RichTag.Br]: () => '<br/>',
  [RichTag.Img]: (_text, source = '', align, width, height) => {
    const size = width && height ? ` width=${width} height=${height}` : '';
    return `<img src=${quote(source)} align=${align || 'center'}${size}/>`;
  },
};

/**
 * Writes the markup of rich texts. Texts may hold markup themselves, so what players wrote goes through `escapeMarkup`
 * first; parameters and picture paths are escaped here.
 */
export class RichTextBuilder {
  static wrap<Tag extends RichTag>(tag: Tag, text: string, ...args: TagArgs[Tag]): string {
    return tags[tag](text, ...args);
  }

  static getText(
    text: string,
    size = 24,
    color: AnyColor = INK,
    handler = '',
    param: string | number = '',
    bold = false,
    italic = false,
    underline = false,
  ): string {
    let marked = handler ? RichTextBuilder.wrap(RichTag.On, text, handler, param) : text;
    if (bold) marked = RichTextBuilder.wrap(RichTag.Bold, marked);
    if (italic) marked = RichTextBuilder.wrap(RichTag.Italic, marked);
    if (underline) marked = RichTextBuilder.wrap(RichTag.Underline, marked);
    return RichTextBuilder.wrap(RichTag.Color, RichTextBuilder.wrap(RichTag.Size, marked, size), color);
  }

  /** A picture in the line, say the icon of a price. */
  static getImg(source: string, align = 'center', width?: number, height?: number): string {
    return RichTextBuilder.wrap(RichTag.Img, '', source, align, width, height);
  }

  static getBr(): string {
    return RichTextBuilder.wrap(RichTag.Br, '');
  }
}
