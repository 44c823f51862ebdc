import { RegisterClass } from '../../core/base/RegisterClass';
import { PosPool } from '../../core/pool/PosPool';
import { Vec3 } from '../../engine/math';
import { BuffClip } from '../../ui/clips/BuffClip';
import { battlePort } from '../../ui/clips/battlePort';
import { ResourceClipData } from '../../ui/clips/data/ResourceClipData';
import { BattleFxLayer } from '../../ui/clips/EffectLayer';
import { facingOf } from '../../ui/clips/Side';
import { EffectAnchorType, effectAnchorPos } from '../view/stage/ClipPosUtil';

@RegisterClass('SkillEffectClipData')
export class SkillEffectClipData extends ResourceClipData {
  EffectAnim = '';
  /** Where it is shown. */
  Type = EffectAnchorType.Target;
  /** From there; for a caster on the right it is mirrored. */
  EffectOffset = new Vec3();
  /** Degrees. */
  Rotate = 0;
  Scale = 1;
  /** Its speed. */
  EffectRate = 1;
  FlipX = false;
  FlipY = false;
  EffectLayer = BattleFxLayer.Top;
}

/** One effect, for as long as the clip lasts. */
@RegisterClass('SkillEffectClip')
export class SkillEffectClip extends BuffClip<SkillEffectClipData> {
  protected override onPlay(): void {
    const { owner, firstCaster, data } = this;
    if (!owner || !data.EffectPath || firstCaster <= 0) return;
    const place = effectAnchorPos(owner, this.targets, data.Type);
    if (!place) return;
    const facing = facingOf(owner.sideOf(firstCaster));
    const unitScale = data.Type === EffectAnchorType.Self ? owner.scaleOf(firstCaster) : 1;
    const path = battlePort.fullPath(data.EffectPath);
    const effect = battlePort.takeEffect(path);
    effect.pendingPath = path;
    effect.animation = data.EffectAnim;
    effect.isLoop = false;
    effect.position = {
      x: place.x + data.EffectOffset.x * unitScale * facing,
      y: place.y + data.EffectOffset.y * unitScale,
    };
    effect.angle = data.Rotate;
    effect.scale = data.Scale * unitScale;
    effect.speedFactor = data.EffectRate;
    effect.flipX = data.FlipX;
    effect.flipY = data.FlipY;
    effect.facing = facing;
    effect.layer = data.EffectLayer;
    this.addEffect(effect);
    PosPool.Ins.recover(place);
  }

  override finish(): void {
    this.removeAllEffects();
    super.finish();
  }
}
