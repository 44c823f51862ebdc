/*
 * Builds a hero's rig from a look: bones, drawn parts, gradients and the motions of heroMotions.
 * The body hangs on `stance` under a shrinking `root`, while the shadow has its own bone there, so
 * leaps leave it on the ground. Names of bones and slots are the contract, since motion tracks
 * find their targets by them. Monsters reuse the scale, shadow, aura and motions.
 */
import type { Part } from '../characters/brush';
import { arm, cape, eyes, head, heroPaints, leg, mane, torso, weapon } from '../characters/heroArt';
import type { Look } from '../characters/look';
import { radial } from '../pictures/svg';
import { heroMotions } from './heroMotions';
import type { Rig } from './rig';

/** Heroes are drawn 435 units high; the root shrinks them to 200. The game multiplies the heights of "hit" and "top" by the same share. */
export const figureScale = 0.46;

/**
 * The box has to enclose the art: the ellipse reaches 84 by 14 from the origin, which leaves 6
 * units at the sides and 2 above and below.
 */
export const shadow: Part = {
  box: [-90, -16, 180, 32],
  art: '<ellipse rx="84" ry="14" fill="#000" fill-opacity=".28"/>',
};
export const aura: Part = { box: [-60, -60, 120, 120], art: '<circle r="59" fill="url(#aura)"/>' };
/**
 * The id `aura` must stay the one the aura's fill refers to, and a rig with that part needs this
 * gradient among its paints.
 */
export const auraPaint = (colour: string) => radial('aura', '#fff/0.9', `${colour}/0.7@0.3`, `${colour}/0`);

export function heroRig(look: Look): Rig {
  // One object for both legs: the atlas looks parts up by identity, so both slots get the same
  // region.
  const shin = leg(look);
  // Bones come after their parents because the runtime reads them in order. Slots run from back to
  // front, so armNear covers the torso.
  return {
    paints: heroPaints(look) + auraPaint(look.trim),
    bones: [
      { name: 'root', scaleX: figureScale, scaleY: figureScale },
      { name: 'hit', parent: 'root', y: 217 },
      { name: 'top', parent: 'root', y: 435 },
      { name: 'shadow', parent: 'root' },
      { name: 'stance', parent: 'root' },
      { name: 'aura', parent: 'stance', y: 190, scaleX: 2.5, scaleY: 2.5 },
      { name: 'legFar', parent: 'stance', x: 20, y: 112 },
      { name: 'legNear', parent: 'stance', x: -16, y: 112 },
      { name: 'hip', parent: 'stance', y: 118 },
      { name: 'cape', parent: 'hip', x: -6, y: 94 },
      { name: 'armFar', parent: 'hip', x: 30, y: 80, rotation: 62 },
      { name: 'weapon', parent: 'armFar', y: -74, rotation: -76 },
      { name: 'armNear', parent: 'hip', x: -40, y: 82, rotation: -14 },
      { name: 'head', parent: 'hip', x: 4, y: 106 },
      { name: 'mane', parent: 'head' },
      { name: 'eyes', parent: 'head', y: 64 },
    ],
    slots: {
      shadow: { bone: 'shadow', part: shadow },
      aura: { bone: 'aura', part: aura, glow: true, alpha: 0 },
      ...(look.cape && { cape: { bone: 'cape', part: cape() } }),
      mane: { bone: 'mane', part: mane(look) },
      weapon: { bone: 'weapon', part: weapon(look) },
      armFar: { bone: 'armFar', part: arm(look, false) },
      legFar: { bone: 'legFar', part: shin },
      legNear: { bone: 'legNear', part: shin },
      torso: { bone: 'hip', part: torso(look) },
      head: { bone: 'head', part: head(look) },
      eyes: { bone: 'eyes', part: eyes() },
      armNear: { bone: 'armNear', part: arm(look, true) },
    },
    motions: heroMotions,
  };
}
