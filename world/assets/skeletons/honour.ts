import type { AssetName } from '../assetName';
import { plaqueOf } from '../pictures/honourPlaque';
import { effectRig } from './effect';
import type { Rig } from './rig';

/** The plaque of a title that shines. Its animation is "idle". */
export function honourRig(name: AssetName): Rig {
  const { art, paints, box } = plaqueOf(name);
  const light = effectRig('shine', 'gold');
  return {
    paints: light.paints + paints,
    // the light keeps close to the plaque
    bones: [
      ...light.bones.map(bone => (bone.name === 'centre' ? { ...bone, scaleX: 1.1, scaleY: 0.42 } : bone)),
      { name: 'plaque', parent: 'root' },
    ],
    slots: { ...light.slots, plaque: { bone: 'plaque', part: { box, art } } },
    motions: {
      idle: {
        tracks: {
          ...light.motions['idle']!.tracks,
          'plaque.y': [
            [0, 0],
            [1, 4],
            [2, 0],
          ],
        },
      },
    },
  };
}
