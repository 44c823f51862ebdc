import { RegisterClass } from '../../core/base/RegisterClass';
import { EffectDepthType } from '../../core/enums/EffectDepthType';
import { Vec3 } from '../../engine/math';
import { BuffEffectView } from '../../ui/clips/BuffEffectView';
import type { ClipResult } from '../../ui/clips/ClipResult';
import { HitEffectData } from '../../ui/clips/data/HitEffectData';
import { Side } from '../../ui/clips/Side';
import { angleOf, LineAnchor, type LineData, linePoints } from './linePoints';

@RegisterClass('LineEffectClipData')
export class LineEffectClipData extends HitEffectData implements LineData {
  StartAnchor = LineAnchor.Self;
  StartOffset = new Vec3();
  EndAnchor = LineAnchor.Target;
  EndOffset = new Vec3();
}

/** A beam or a cut across the field: each effect points from one place to another. The hits come after `Duration`. */
@RegisterClass('LineEffectClip')
export class LineEffectClip extends BuffEffectView<LineEffectClipData> {
  protected override onPlay(): void {
    super.onPlay();
    this.remaining = this.data.Duration;
  }

  protected override placeAt(result: ClipResult): boolean {
    const { owner } = this;
    if (!owner || !this.isHit(result)) return false;
    const { start, end } = linePoints(owner, result, this.data);
    const isRight = owner.sideOf(result.entityId) === Side.Right;
    this.spawnEffect(
      start,
      isRight ? EffectDepthType.Front : EffectDepthType.Back,
      angleOf(start, end) + this.data.Rotate,
    );
    return true;
  }
}
