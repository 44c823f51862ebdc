import { CanvasTextMetrics } from 'pixi.js';
import { Label } from '../components/Label';
import { RichText } from '../components/RichText';
import { engine } from '../Engine';
import { reportError } from '../report';

/** A font that has only some characters. */
export interface FontPart {
  family: string;
  /** The last part has none: it is asked for all that the others lack. */
  characters?: string;
  /** Brings the font into the page, unless it is there from the start. */
  load?: () => Promise<unknown>;
}

/** Characters that are as wide as the font is high, whatever font that is. */
export const WIDE = /[\u2e80-\u9fff\uf900-\ufaff\uff01-\uff60]/g;

/** Milliseconds after which a text is drawn in whatever the machine has. */
const PATIENCE = 3000;

let parts: readonly FontPart[] = [];
/** Characters that can be drawn. */
const ready = new Set<string>();
/** Characters that are on their way. */
const coming = new Set<string>();
/** Who waits for some of them. */
const waiting = new Set<() => void>();

/** A font of the game's own may have letters and digits only. */
export function fontFamilies(own?: string): string {
  const families = [...(own ? [own] : []), ...parts.map(part => part.family), 'PingFang SC', 'Microsoft YaHei'];
  return `${families.map(family => `"${family}"`).join(', ')}, sans-serif`;
}

/** A machine may have no Chinese font, and all of ours are too large to wait for: the texts are drawn from these parts. */
export function useFonts(list: readonly FontPart[]): void {
  parts = list;
}

/** False while characters are on their way; then `draw` is called when they have come. */
export function canDraw(text: string, draw: () => void): boolean {
  const missing = [...text].filter(character => character > ' ' && !ready.has(character));
  if (!missing.length) return true;
  waiting.add(draw);
  const fresh = missing.filter(character => !coming.has(character));
  if (fresh.length) void bringCharacters(fresh);
  return false;
}

/** Ends when they can be drawn, at the latest after `PATIENCE`. */
export async function bringCharacters(characters: Iterable<string>): Promise<void> {
  const all = [...characters];
  for (const character of all) coming.add(character);
  let isLate = false;
  const loads = load(all).then(
    () => isLate && drawAnew(),
    error => reportError(error, 'font'),
  );
  const patience = new Promise(resolve => setTimeout(resolve, PATIENCE)).then(() => (isLate = true));
  await Promise.race([loads, patience]);
  for (const character of all) {
    ready.add(character);
    coming.delete(character);
  }
  if (all.join('').replace(WIDE, '')) remeasure();
  const draws = [...waiting];
  waiting.clear();
  for (const draw of draws) draw();
}

let lateLoads = 0;

/** Grows whenever a font has come so late that texts were drawn in another one. */
export const lateFonts = () => lateLoads;

function drawAnew(): void {
  lateLoads++;
  remeasure();
}

function remeasure(): void {
  CanvasTextMetrics.clearMetrics(); // else letters keep the height above the line that they had in the other font
  for (const text of engine.root.getComponentsInChildren(Label)) text.remeasure();
  for (const text of engine.root.getComponentsInChildren(RichText)) text.remeasure();
}

async function load(characters: readonly string[]): Promise<void> {
  const partOf = (character: string) => parts.find(part => part.characters?.includes(character) ?? true);
  const loads = parts.map(async part => {
    const own = characters.filter(character => partOf(character) === part).join('');
    if (!own) return;
    await part.load?.();
    await document.fonts.load(`16px "${part.family}"`, own);
  });
  await Promise.all(loads);
}
