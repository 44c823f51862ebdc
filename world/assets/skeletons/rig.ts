/*
 * Defines what a rig is and turns it into the three things the game loads: the skeleton's JSON,
 * the atlas text and the picture of the page. A slot's name ties them together, as it also names
 * the attachment and the atlas region. Text and picture each pack the parts anew, so packing must
 * give the same layout for the same slots.
 */
import type { Part } from '../characters/brush';
import { drawPage, packParts } from '../pictures/partPage';
import type { Picture } from '../pictures/svg';
import { type Motion, toAnimation } from './motion';

/**
 * Missing numbers are left out of the JSON, where the runtime takes 0, or 1 for a scale. A parent
 * has to stand earlier in the list.
 */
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
  /**
   * By animation name; several names may share one motion, and each is written out in full.
   */
  motions: Record<string, Motion>;
}

const pageOf = ({ slots }: Rig) => packParts(Object.values(slots).map(slot => slot.part));

export function skeletonJson({ bones, slots, motions }: Rig): string {
  // Names may repeat, as several motions strike with `hit`; building the object below folds them
  // into one. The runtime needs each event declared there before an animation can use it.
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
            // A box gives its upper left corner with y downwards, while the runtime wants the
            // centre with y upwards: [-246, -56, 492, 124] becomes x 0, y -6.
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
  // Places are found by the part object itself, so slots that share a part share its region.
  const { at, width, height } = pageOf(rig);
  const regions = Object.entries(rig.slots).map(
    ([name, { part }]) => `${name}\nbounds: ${at.get(part)!.join(', ')}, ${part.box[2]}, ${part.box[3]}\n`,
  );
  return `\n${pageName}\nsize: ${width}, ${height}\nfilter: Linear, Linear\npma: false\n${regions.join('')}`;
}

export const atlasPage = (rig: Rig): Picture => drawPage(pageOf(rig), rig.paints);
