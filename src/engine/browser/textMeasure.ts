import { CanvasTextMetrics } from 'pixi.js';
import { Label } from '../components/Label';
import { RichText } from '../components/RichText';
import type { TextMeasure, TextStyle } from '../drivers';
import { engine } from '../Engine';

/** A Chinese font comes with the page, since a machine may have none. */
export const DEFAULT_FONT = '"Noto Sans SC", "PingFang SC", "Microsoft YaHei", sans-serif';

/** A font of the game's own may have letters and digits only. */
export const fontFamilies = (own?: string) => (own ? `${own}, ${DEFAULT_FONT}` : DEFAULT_FONT);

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

const WIDE = /[\u2e80-\u9fff\uf900-\ufaff\uff01-\uff60]/g;

let fontLoads = 0;

/** Grows whenever a part of a font has come: what was measured and drawn before it has to be done again. */
export const loadedFonts = () => fontLoads;

document.fonts.addEventListener('loadingdone', () => {
  fontLoads++;
  CanvasTextMetrics.clearMetrics(); // else letters keep the height above the line that they had in another font
  for (const text of engine.root.getComponentsInChildren(Label)) text.remeasure();
  for (const text of engine.root.getComponentsInChildren(RichText)) text.remeasure();
});

// Letters are drawn as large as the window shows them.
engine.on('resize', () => {
  for (const text of engine.root.getComponentsInChildren(Label)) text.lookChanged();
});
