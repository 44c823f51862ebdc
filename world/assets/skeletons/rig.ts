import type { Part } from '../characters/brush';
import type { Picture } from '../pictures/svg';
import { type Motion, toAnimation } from './motion';

export interface Bone {
  name: string;
  parent?: string;
  x?: number;
  y?: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
}

/** One drawn part on a bone; slots are drawn in their order. */
export interface Slot {
  bone: string;
  part: Part;
  /** Light adds to what is behind it. */
  glow?: boolean;
  /** Opacity at rest. */
  alpha?: number;
}

export interface Rig {
  bones: Bone[];
  slots: Record<string, Slot>;
  /** Gradients that the parts refer to. */
  paints: string;
  motions: Record<string, Motion>;
}

const gap = 2;

interface Page {
  at: Map<Part, [x: number, y: number]>;
  width: number;
  height: number;
}

const powerOfTwo = (length: number) => 2 ** Math.ceil(Math.log2(length));

/** Places the parts in rows, tallest first. */
function packInto(parts: Part[], width: number): Page {
  const at: Page['at'] = new Map();
  let [x, y, row] = [gap, gap, 0];
  for (const part of parts) {
    const [, , wide, high] = part.box;
    if (x + wide + gap > width) [x, y, row] = [gap, y + row + gap, 0];
    at.set(part, [x, y]);
    x += wide + gap;
    row = Math.max(row, high);
  }
  return { at, width, height: powerOfTwo(y + row + gap) };
}

/** The smallest page; its sides are powers of two, so that it may have mipmaps. */
function pack({ slots }: Rig): Page {
  const parts = [...new Set(Object.values(slots).map(slot => slot.part))].sort((a, b) => b.box[3] - a.box[3]);
  const least = powerOfTwo(Math.max(...parts.map(part => part.box[2])) + 2 * gap);
  const pages = [least, least * 2].map(width => packInto(parts, width));
  return pages.reduce((best, page) => (page.width * page.height <= best.width * best.height ? page : best));
}

export function skeletonJson({ bones, slots, motions }: Rig): string {
  const events = Object.values(motions).flatMap(motion => Object.keys(motion.events ?? {}));
  return JSON.stringify({
    skeleton: { spine: '4.3.0' },
    bones,
    slots: Object.entries(slots).map(([name, { bone, glow, alpha = 1 }]) => ({
      name,
      bone,
      attachment: name,
      ...(glow && { blend: 'additive' }),
      ...(alpha < 1 && {
        color: `ffffff${Math.round(alpha * 255)
          .toString(16)
          .padStart(2, '0')}`,
      }),
    })),
    skins: [
      {
        name: 'default',
        attachments: Object.fromEntries(
          Object.entries(slots).map(([name, { part }]) => {
            const [x, y, width, height] = part.box;
            return [name, { [name]: { x: x + width / 2, y: -(y + height / 2), width, height } }];
          }),
        ),
      },
    ],
    events: Object.fromEntries(events.map(name => [name, {}])),
    animations: Object.fromEntries(Object.entries(motions).map(([name, motion]) => [name, toAnimation(motion)])),
  });
}

/** An empty line stands before the page name: the game finds its pages by it. */
export function atlasText(rig: Rig, pageName: string): string {
  const { at, width, height } = pack(rig);
  const regions = Object.entries(rig.slots).map(
    ([name, { part }]) => `${name}\nbounds: ${at.get(part)!.join(', ')}, ${part.box[2]}, ${part.box[3]}\n`,
  );
  return `\n${pageName}\nsize: ${width}, ${height}\nfilter: Linear, Linear\npma: false\n${regions.join('')}`;
}

export function atlasPage(rig: Rig): Picture {
  const { at, width, height } = pack(rig);
  const parts = [...at].map(
    ([{ box, art }, [x, y]]) =>
      `<svg x="${x}" y="${y}" width="${box[2]}" height="${box[3]}" viewBox="${box.join(' ')}">${art}</svg>`,
  );
  return { width, height, body: `<defs>${rig.paints}</defs>${parts.join('')}` };
}
