import { SpriteAtlas } from '../../../engine/assets/SpriteAtlas';
import { SpriteFrame } from '../../../engine/assets/SpriteFrame';
import type { Texture } from '../../../engine/assets/Texture';
import { Rect, Size, Vec2 } from '../../../engine/math';
import { StringUtil } from '../../text/StringUtil';

/** Sprite sheet data, whose names changed from format to format. Sizes are texts such as "{20,30}". */
export interface SheetData {
  metadata: { format: number };
  frames: Record<string, SheetFrame>;
}

interface SheetFrame extends Partial<Record<NumberField, number>>, Partial<Record<TextField, string>> {
  rotated?: boolean;
  textureRotated?: boolean;
}

type NumberField = 'x' | 'y' | 'width' | 'height' | 'originalWidth' | 'originalHeight' | 'offsetX' | 'offsetY';
type TextField =
  | 'frame'
  | 'offset'
  | 'sourceSize'
  | 'textureRect'
  | 'spriteOffset'
  | 'spriteSourceSize'
  | 'triangles'
  | 'vertices'
  | 'verticesUV';

interface Place {
  rect: number[];
  offset: number[];
  size: number[];
  rotated?: boolean;
}

export function buildAtlas({ metadata, frames }: SheetData, texture: Texture): SpriteAtlas {
  const atlas = new SpriteAtlas();
  for (const [name, data] of Object.entries(frames)) {
    const { rect, offset, size, rotated = false } = placeOf(data, metadata.format);
    const frame = new SpriteFrame(texture, new Rect(...rect));
    frame.name = StringUtil.stripExt(name);
    frame.rotated = rotated;
    frame.offset = new Vec2(...offset);
    frame.originalSize = new Size(...size);
    if (data.triangles) {
      const [x, y] = columns(data.vertices);
      const [u, v] = columns(data.verticesUV);
      frame.vertices = { triangles: numbers(data.triangles), x, y, u, v };
    }
    atlas.set(frame.name, frame);
  }
  return atlas;
}

function placeOf(data: SheetFrame, format: number): Place {
  if (format === 0) {
    const { x = 0, y = 0, width = 0, height = 0, originalWidth = 0, originalHeight = 0 } = data;
    return {
      rect: [x, y, width, height],
      offset: [data.offsetX ?? 0, data.offsetY ?? 0],
      size: [originalWidth, originalHeight],
    };
  }
  if (format === 3) {
    return {
      rect: numbers(data.textureRect),
      offset: numbers(data.spriteOffset),
      size: numbers(data.spriteSourceSize),
      rotated: data.textureRotated,
    };
  }
  return {
    rect: numbers(data.frame),
    offset: numbers(data.offset),
    size: numbers(data.sourceSize),
    rotated: data.rotated,
  };
}

const numbers = (text = '') => (text.match(/-?\d+(?:\.\d+)?/g) ?? []).map(Number);

/** "x0 y0 x1 y1 …" */
function columns(text?: string): [number[], number[]] {
  const all = numbers(text);
  return [all.filter((_, i) => i % 2 === 0), all.filter((_, i) => i % 2 === 1)];
}
