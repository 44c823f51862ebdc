import { Vec3 } from '../../../engine/math';
import { ResourceClipData } from './ResourceClipData';

/** What the data of all clips that hit has in common. Times are seconds. */
export abstract class HitEffectData extends ResourceClipData {
  /** Where, and how, `EffectPath` is shown on a unit that is hit. */
  EffectAnim = '';
  EffectLayer = 0;
  EffectRate = 0;
  EffectOffset = new Vec3();
  Rotate = 0;
  Scale = 0;
  FlipX = false;
  FlipY = false;
  /** Never mirrored, whichever side is hit. */
  FixFront = false;
  /** One effect in the middle of the side, in place of one on each unit. */
  IsAoe = false;

  /** Only results of the skill's effect of this number, counted from 1; empty for all. */
  EffectIndex = '';
  /** Without it the clip only shows something. */
  HasHit = false;
  HitDelay = 0;
  IsMultiHit = false;
  HitCount = 0;
  HitInterval = 0;

  Sound = '';
  Shake = false;
  ShakeTime = 0;
  ShakeRange = 0;
  ShakeCount = 0;
  ShakeDecay = 0;

  /** Away from the other side, and back. */
  HitBack = false;
  BackDistance = 0;
  BackOutTime = 0;
  BackHoldTime = 0;
  BackReturnTime = 0;

  /** Up, and down again. */
  HitUp = false;
  UpHeight = 0;
  UpRiseTime = 0;
  UpHoldTime = 0;
  UpFallTime = 0;
}
