import { Label } from '../components/Label';
import type { TextMeasure, TextStyle } from '../drivers';
import { engine } from '../Engine';
import { fontFamilies, WIDE } from './fonts';

const context = document.createElement('canvas').getContext('2d')!;
let current = '';

export function cssFont({ fontSize, fontFamily, bold, italic }: TextStyle): string {
  return `${italic ? 'italic ' : ''}${bold ? 'bold ' : ''}${fontSize}px ${fontFamilies(fontFamily)}`;
}

/** Full-width characters count as the font's size, so that a text keeps its place while its font still loads. */
export const canvasTextMeasure: TextMeasure = {
  width(text, style) {
    const font = cssFont(style);
    if (font !== current) {
      context.font = font;
      current = font;
    }
    const narrow = text.replace(WIDE, '');
    return (text.length - narrow.length) * style.fontSize + (narrow ? context.measureText(narrow).width : 0);
  },
};

// Letters are drawn as large as the window shows them.
engine.on('resize', () => {
  for (const text of engine.root.getComponentsInChildren(Label)) text.lookChanged();
});
