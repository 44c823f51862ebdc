import { RegisterClass } from '../../core/base/RegisterClass';
import { PoolMgr } from '../../core/pool/PoolMgr';
import { BuffClip } from '../../ui/clips/BuffClip';
import { battlePort } from '../../ui/clips/battlePort';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';
import { BattleFxLayer } from '../../ui/clips/EffectLayer';
import { facingOf, Side } from '../../ui/clips/Side';
import { SkillNameEffect } from '../view/effects/SkillNameEffect';
import { BattleStage } from '../view/stage/BattleStage';

const EFFECT = 'SkillNameEffect';
/** It comes from beyond the screen's edge, where the caster's side leaves room. */
const places = {
  [Side.None]: { x: 0, y: 0 },
  [Side.Left]: { x: -445, y: -105 },
  [Side.Right]: { x: 445, y: 300 },
};
/** Seconds in which it comes and goes. */
const SLIDES = 0.5;

@RegisterClass('SkillNameClipData')
export class SkillNameClipData extends TimelineClipData {
  override collectResources(paths: string[]): void {
    paths.push(battlePort.fullPath(EFFECT));
  }
}

/** The name of the skill, with its caster. */
@RegisterClass('SkillNameClip')
export class SkillNameClip extends BuffClip<SkillNameClipData> {
  protected override onPlay(): void {
    const { owner, firstCaster } = this;
    this.remaining = this.duration();
    const unit = owner instanceof BattleStage ? owner.getUnit(firstCaster) : undefined;
    if (!owner || !unit) return;
    const effect = PoolMgr.Ins.impl(SkillNameEffect);
    const facing = facingOf(unit.side);
    effect.pendingPath = battlePort.fullPath(EFFECT);
    effect.skillID = this.targets?.get(0)?.skillId ?? 0;
    effect.model = unit.modelPath;
    effect.lowQuality = unit.lowQuality;
    effect.duration = this.duration();
    effect.position = places[unit.side];
    effect.facing = facing;
    effect.layer = BattleFxLayer.MSG;
    effect.isLoop = true; // it is removed with the clip
    this.addEffect(effect);
  }

  override duration(): number {
    return this.data.Duration + SLIDES;
  }

  override finish(): void {
    this.removeAllEffects();
    super.finish();
  }
}
