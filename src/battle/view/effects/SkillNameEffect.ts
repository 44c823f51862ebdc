import { RegisterClass } from '../../../core/base/RegisterClass';
import type { EffectDepthType } from '../../../core/enums/EffectDepthType';
import { NodeFinder } from '../../../core/res/NodeFinder';
import { SkillTable } from '../../../data/tables/SkillTable';
import type { Prefab } from '../../../engine/assets/Prefab';
import type { Node } from '../../../engine/Node';
import { type Tween, tween } from '../../../engine/tween';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { SpinePlayer, SpineQualityType } from '../../../ui/widgets/SpinePlayer';
import { PoolEffect } from '../stage/EffectPool';

/** How far it comes in, and goes out again. */
const WAY = 80;

/** The name of the skill that is cast, beside whoever casts it. */
@RegisterClass('SkillNameEffect')
export class SkillNameEffect extends PoolEffect {
  skillID = 0;
  /** The path of the caster's skeleton. */
  model = '';
  /** As on the field, so that it is there at once. */
  lowQuality = false;
  /** Seconds at speed 1. */
  duration = 0;
  private slide?: Tween<Node>;

  /** From the caster's side; the name reads the right way round on both. */
  override get facing(): EffectDepthType {
    return super.facing;
  }

  override set facing(facing: EffectDepthType) {
    super.facing = facing;
    if (this.label) this.label.node.scaleX = facing;
  }

  protected override show(prefab: Prefab | undefined): void {
    super.show(prefab);
    this.slide?.stop();
    if (!this.effect) return;
    const { label, role } = this;
    if (label) label.string = SkillTable.get(this.skillID)?.name ?? '占位技能名';
    if (role) {
      role.spineQuality = this.lowQuality ? SpineQualityType.LOW : SpineQualityType.NORMAL;
      role.source = this.model;
      role.play('daiji', true);
    }
    const unit = 1 / this.speed;
    const x = WAY * this.facing;
    this.root.opacity = 0;
    this.slide = tween(this.root)
      .by(0.3 * unit, { x, opacity: 255 })
      .delay((this.duration - 0.5) * unit)
      .by(0.2 * unit, { x, opacity: -255 }, { easing: 'cubicIn' })
      .start();
    this.facing = super.facing;
  }

  override recover(): void {
    this.slide?.stop();
    super.recover();
  }

  private get label(): GameLabel | undefined {
    return NodeFinder.getNode(this.effect, 'skillName')?.getComponent(GameLabel);
  }

  private get role(): SpinePlayer | undefined {
    return NodeFinder.getNode(this.effect, 'role')?.getComponent(SpinePlayer);
  }
}
