/*
 * Builds a monster's rig in one of two forms, beast or giant, which differ in the places of their
 * limbs and in their drawn parts. The bones bear the same names in both, and the same as a hero's,
 * because the shared motions address them by name.
 */
import * as art from '../characters/monsterArt';
import { aura, auraPaint, figureScale, shadow } from './hero';
import { heroMotions } from './heroMotions';
import type { Bone, Rig } from './rig';

/** Monsters have the bones of heroes, so they move by the same motions. */
export function monsterRig(look: art.MonsterLook): Rig {
  const beast = look.form === 'beast';
  // Coordinates count from the parent bone with y upwards, so the eyes of a beast sit at 84 + 60 +
  // 36 = 180 above the ground before the root shrinks them.
  const place = (name: string, parent: string, x = 0, y = 0): Bone => ({ name, parent, x, y });
  // Each form lists the same eight names, with `hip` before its children and `head` before `eyes`.
  // A beast has no slot for its head, yet keeps the bone to carry the eyes.
  const limbs = beast
    ? [
        place('legFar', 'stance', 44, 62),
        place('legNear', 'stance', -44, 62),
        place('hip', 'stance', 0, 84),
        place('mane', 'hip', -90, 24),
        place('armFar', 'hip', 112, 44),
        place('armNear', 'hip', -82, 40),
        place('head', 'hip', 0, 60),
        place('eyes', 'head', 0, 36),
      ]
    : [
        place('legFar', 'stance', 52, 92),
        place('legNear', 'stance', -40, 92),
        place('hip', 'stance', 0, 126),
        place('mane', 'hip', -60, 120),
        place('armFar', 'hip', 104, 126),
        place('armNear', 'hip', -102, 116),
        place('head', 'hip', 52, 122),
        place('eyes', 'head', -8, 62),
      ];
  // One arm and one leg are drawn and used on both sides.
  const [arm, leg] = beast ? [art.beastArm(), art.beastLeg()] : [art.giantArm(), art.giantLeg()];
  // `weapon` and `cape` carry no part here, nor does a giant's `mane`. They must stay: the runtime
  // refuses to read an animation that names an unknown bone.
  return {
    paints: art.monsterPaints(look) + auraPaint(look.glow),
    bones: [
      { name: 'root', scaleX: figureScale, scaleY: figureScale },
      place('hit', 'root', 0, beast ? 170 : 210),
      place('top', 'root', 0, beast ? 350 : 400),
      place('shadow', 'root'),
      place('stance', 'root'),
      { name: 'aura', parent: 'stance', y: 190, scaleX: 2.5, scaleY: 2.5 },
      ...limbs,
      place('weapon', 'armFar'),
      place('cape', 'hip'),
    ],
    slots: {
      shadow: { bone: 'shadow', part: shadow },
      aura: { bone: 'aura', part: aura, glow: true, alpha: 0 },
      ...(beast && { mane: { bone: 'mane', part: art.beastTail(look) } }),
      armFar: { bone: 'armFar', part: arm },
      legFar: { bone: 'legFar', part: leg },
      legNear: { bone: 'legNear', part: leg },
      torso: { bone: 'hip', part: beast ? art.beastBody(look) : art.giantBody(look) },
      ...(!beast && { head: { bone: 'head', part: art.giantHead(look) } }),
      eyes: { bone: 'eyes', part: beast ? art.beastEyes() : art.giantEyes() },
      armNear: { bone: 'armNear', part: arm },
    },
    motions: heroMotions,
  };
}
