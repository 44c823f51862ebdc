/** Width of one line of text. */
export type Measure = (text: string) => number;

const WIDE = '\\u2e80-\\ud7af\\uf900-\\ufaff\\uff00-\\uffef\\u{20000}-\\u{3ffff}';
const OPENING = '（【《「『“‘(\\[{';
const CLOSING = '，。、！？；：）】》」』”’…％,.!?:;)\\]}%';

/** What stays together: spaces, a Chinese character or a word, each with the punctuation that belongs to it. */
const UNIT = new RegExp(`\\s+|[${OPENING}]*(?:[${WIDE}]|[^\\s${WIDE}]+)[${CLOSING}]*|\\S`, 'gu');

/**
 * Breaks a text into lines of at most `maxWidth`, besides its own line breaks.
 * `taken` is the width already used on the first line, which stays empty when nothing more fits.
 */
export function breakLines(text: string, maxWidth: number, measure: Measure, taken = 0): string[] {
  const lines: string[] = [];
  for (const paragraph of text.split(/\r?\n/)) {
    const used = lines.length ? 0 : taken;
    if (maxWidth === Number.POSITIVE_INFINITY || measure(paragraph) <= maxWidth - used) lines.push(paragraph);
    else lines.push(...wrap(paragraph, maxWidth, measure, used));
  }
  return lines;
}

function wrap(paragraph: string, maxWidth: number, measure: Measure, taken: number): string[] {
  const lines: string[] = [];
  let line = '';
  let used = taken;
  const breakHere = () => {
    lines.push(line.trimEnd());
    line = '';
    used = 0;
  };
  const add = (part: string, width: number) => {
    line += part;
    used += width;
  };
  for (const unit of paragraph.match(UNIT) ?? []) {
    const width = measure(unit);
    const isSpace = !unit.trim();
    if (used + width <= maxWidth) {
      // Where a line was broken the next one begins with a letter.
      if (!isSpace || line || !lines.length) add(unit, width);
      continue;
    }
    if (used > 0) breakHere();
    if (isSpace) continue;
    if (width <= maxWidth) {
      add(unit, width);
      continue;
    }
    for (const character of unit) {
      const characterWidth = measure(character);
      if (line && used + characterWidth > maxWidth) breakHere();
      add(character, characterWidth);
    }
  }
  lines.push(line);
  return lines;
}

/** As many characters from the start as fit. `end` takes the place of the others. */
export function cutLine(text: string, maxWidth: number, measure: Measure, end = ''): string {
  if (measure(text) <= maxWidth) return text;
  let kept = '';
  let used = measure(end);
  for (const character of text) {
    used += measure(character);
    if (used > maxWidth) break;
    kept += character;
  }
  return kept + end;
}
