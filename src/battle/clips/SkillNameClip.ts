import { RegisterClass } from '../../core/base/RegisterClass';
import { PoolMgr } from '../../core/pool/PoolMgr';
import { BuffClip } from '../../ui/clips/BuffClip';
import { battlePort } from '../../ui/clips/battlePort';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';
import { BattleFxLayer } from '../../ui/clips/EffectLayer';
import { facingOf } from '../../ui/clips/Side';
import { SkillNameEffect } from '../view/effects/SkillNameEffect';
import { BattleStage } from '../view/stage/BattleStage';
import { sideCentre } from '../view/stage/ClipPosUtil';

const EFFECT = 'SkillNameEffect';
/** It comes from beyond the screen's edge. */
const OFFSET = { x: 180, y: 180 };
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
    const { x, y } = sideCentre(unit.side);
    effect.pendingPath = battlePort.fullPath(EFFECT);
    effect.skillID = this.targets?.get(0)?.skillId ?? 0;
    effect.model = unit.modelPath;
    effect.duration = this.duration();
    effect.position = { x: x - OFFSET.x * facing, y: y + OFFSET.y };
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
