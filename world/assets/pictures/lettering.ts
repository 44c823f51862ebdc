/*
 * Turns text into svg path data by reading the font files directly. The font is split into subsets
 * by character ranges; a letter picks its subset, whose file is read and unpacked at first use and
 * then kept for the life of the module. A letter's code leads to a glyph number, and that to a
 * width and an outline. Outlines are written only after the whole line is measured, because
 * centring needs its full width.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { inflateSync } from 'node:zlib';
import { round } from './svg';

/**
 * Words inside pictures. A picture that the client loads as an image sees no web font, so the letters are drawn as
 * outlines, read from the same font that the game writes with.
 */
interface Subset {
  /**
   * Needs no `this`, so it can be taken out of its object and called alone.
   */
  covers(code: number): boolean;
  file: string;
  font?: Font;
}

interface Font {
  glyphOf: Map<number, number>;
  glyphs: DataView;
  /** Where each glyph begins; one entry more than there are glyphs. */
  starts: number[];
  /**
   * Advance widths in font units, by glyph number.
   */
  widths: number[];
  unitsPerEm: number;
}

/**
 * Filled by the first call of `lettering`; the fonts read later are kept in its entries.
 */
let subsets: Subset[] | undefined;

function listSubsets(): Subset[] {
  const folder = dirname(createRequire(import.meta.url).resolve('@fontsource/noto-sans-sc/unicode.json'));
  const ranges = JSON.parse(readFileSync(join(folder, 'unicode.json'), 'utf8')) as Record<string, string>;
  return Object.entries(ranges).map(([name, list]) => {
    // A part such as `U+4e00-4e05` becomes the two ends of a range, both included; a single `U+20`
    // gives one number, which then serves as both ends.
    const parts = list.split(',').map(part =>
      part
        .replace('U+', '')
        .split('-')
        .map(code => Number.parseInt(code, 16)),
    );
    return {
      covers: code => parts.some(([from, to = from]) => code >= from! && code <= to!),
      file: join(folder, 'files', `noto-sans-sc-${name.replace(/[[\]]/g, '')}-900-normal.woff`),
    };
  });
}

function readFont(file: string): Font {
  const woff = readFileSync(file);
  const table = (name: string): DataView => {
    // The list of tables begins after a header of 44 bytes, with 20 bytes for each table: its
    // name, offset, packed size, plain size and checksum.
    for (let at = 44; at < 44 + woff.readUInt16BE(12) * 20; at += 20) {
      if (woff.toString('latin1', at, at + 4) !== name) continue;
      const [offset, packed, size] = [4, 8, 12].map(field => woff.readUInt32BE(at + field)) as [number, number, number];
      const bytes = woff.subarray(offset, offset + packed);
      // A table that packing would not make smaller is stored as it is, and inflating it would
      // fail.
      const plain = packed < size ? inflateSync(bytes) : bytes;
      // The bytes may be a slice of a larger buffer, so the view needs their offset too.
      return new DataView(plain.buffer, plain.byteOffset, plain.byteLength);
    }
    throw new Error(`no table ${name} in ${file}`);
  };
  const [head, loca, hhea, hmtx] = [table('head'), table('loca'), table('hhea'), table('hmtx')];
  // Long offsets are stored as they are, short ones halved, hence the doubling below.
  const long = head.getInt16(50) === 1;
  const count = loca.byteLength / (long ? 4 : 2);
  // Only so many glyphs have an entry of their own; the later ones share the last width.
  const metrics = hhea.getUint16(34);
  return {
    glyphOf: readCharacterMap(table('cmap')),
    glyphs: table('glyf'),
    starts: Array.from({ length: count }, (_, i) => (long ? loca.getUint32(i * 4) : loca.getUint16(i * 2) * 2)),
    widths: Array.from({ length: count - 1 }, (_, i) => hmtx.getUint16(Math.min(i, metrics - 1) * 4)),
    unitsPerEm: head.getUint16(18),
  };
}

/** Reads the map's segment table (format 4), which every font has for the common characters. */
function readCharacterMap(cmap: DataView): Map<number, number> {
  const glyphOf = new Map<number, number>();
  for (let i = 0; i < cmap.getUint16(2); i++) {
    const at = cmap.getUint32(8 + i * 8);
    if (cmap.getUint16(at) !== 4) continue;
    const segments = cmap.getUint16(at + 6) / 2;
    for (let s = 0; s < segments; s++) {
      // Four lists follow one another, each with one value per segment; two spare bytes after the
      // first list shift the other three.
      const field = (index: number) => at + 14 + (index * segments + s) * 2 + (index ? 2 : 0);
      const [end, start, delta, offset] = [0, 1, 2, 3].map(index => cmap.getUint16(field(index))) as [
        number,
        number,
        number,
        number,
      ];
      for (let code = start; code <= end && code < 0xffff; code++) {
        // An offset counts from the place where it is stored itself. Without one, the code is the
        // start value.
        const glyph = offset ? cmap.getUint16(field(3) + offset + (code - start) * 2) : code;
        // The sum wraps at 16 bits, which lets a delta act as a negative number: code 65 with
        // delta 65508 gives glyph 37. A listed glyph 0 means there is none, and must be skipped
        // before the delta is added.
        if (glyph || !offset) glyphOf.set(code, (glyph + delta) & 0xffff);
      }
    }
  }
  return glyphOf;
}

/** The glyph's outline as path data, y downwards, moved by (dx, dy) in font units. */
function outline({ glyphs, starts }: Font, glyph: number, dx: number, scale: number): string {
  let at = starts[glyph]!;
  // Equal starts mean a glyph without an outline, such as a space.
  if (starts[glyph + 1] === at) return '';
  const contours = glyphs.getInt16(at);
  if (contours < 0) return ''; // built from other glyphs: only accented letters are
  at += 10;
  const ends = Array.from({ length: contours }, (_, i) => glyphs.getUint16(at + i * 2));
  at += contours * 2;
  // Skips the hinting instructions, whose length stands before them.
  at += 2 + glyphs.getUint16(at);
  const count = ends.at(-1)! + 1;
  const flags: number[] = [];
  while (flags.length < count) {
    const flag = glyphs.getUint8(at++);
    // A flag may be followed by how often it repeats, so there can be fewer bytes than points.
    const times = flag & 8 ? glyphs.getUint8(at++) + 1 : 1;
    for (let i = 0; i < times; i++) flags.push(flag);
  }
  const coordinates = (short: number, same: number) => {
    let value = 0;
    return flags.map(flag => {
      // For a one-byte step the second bit is the sign; otherwise it means that the value stays as
      // it was, with no bytes to read.
      if (flag & short) value += flag & same ? glyphs.getUint8(at++) : -glyphs.getUint8(at++);
      else if (!(flag & same)) {
        value += glyphs.getInt16(at);
        at += 2;
      }
      return value;
    });
  };
  // Both calls move the same `at`, and the x values lie before the y values, so this order must
  // stay.
  const xs = coordinates(2, 16);
  const ys = coordinates(4, 32);
  let d = '';
  let first = 0;
  for (const end of ends) {
    const points = Array.from({ length: end - first + 1 }, (_, i) => ({
      x: xs[first + i]!,
      y: ys[first + i]!,
      on: (flags[first + i]! & 1) === 1,
    }));
    first = end + 1;
    d += contour(points, point => `${round((point.x + dx) * scale)} ${round(-point.y * scale)}`);
  }
  return d;
}

interface Point {
  x: number;
  y: number;
  on: boolean;
}

/** Between two control points lies an unwritten point on the curve. */
function contour(points: Point[], write: (point: { x: number; y: number }) => string): string {
  const middle = (a: Point, b: Point) => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 });
  const begin = points.findIndex(point => point.on);
  // The ring is turned to begin on the curve. If no point lies on it, the path begins halfway
  // between the last and the first control point.
  const ring = begin < 0 ? points : [...points.slice(begin), ...points.slice(0, begin)];
  let d = `M${write(begin < 0 ? middle(ring.at(-1)!, ring[0]!) : ring[0]!)}`;
  for (let i = begin < 0 ? 0 : 1; i < ring.length; i++) {
    const point = ring[i]!;
    const next = ring[(i + 1) % ring.length]!;
    // Two control points at (0, 0) and (10, 0) in a row make the curve pass (5, 0).
    if (point.on) d += `L${write(point)}`;
    else d += `Q${write(point)} ${write(next.on ? next : middle(point, next))}`;
  }
  return `${d}Z`;
}

/** A line of text as path data, `size` pixels high, its middle at the origin. */
export function lettering(text: string, size: number): { d: string; width: number } {
  subsets ??= listSubsets();
  let x = 0;
  let scale = 1;
  const letters: { font: Font; glyph: number; x: number }[] = [];
  for (const letter of text) {
    const code = letter.codePointAt(0)!;
    const subset = subsets.find(({ covers }) => covers(code));
    if (!subset) throw new Error(`no font has the letter ${letter}`);
    subset.font ??= readFont(subset.file);
    const { font } = subset;
    // A code that the subset covers but the font doesn't map is drawn as glyph 0.
    const glyph = font.glyphOf.get(code) ?? 0;
    // One scale serves the whole line, the last letter's, so the subsets must share their units
    // per em.
    scale = size / font.unitsPerEm;
    letters.push({ font, glyph, x });
    x += font.widths[glyph]!;
  }
  // With widths of 500 and 700, 1000 units per em and size 40, the letters begin at -24 and -4 and
  // the width is 48. The baseline lies at y 0, so letters rise into negative y. Empty text gives
  // an empty path and width 0.
  return {
    d: letters.map(({ font, glyph, x: left }) => outline(font, glyph, left - x / 2, scale)).join(''),
    width: x * scale,
  };
}
