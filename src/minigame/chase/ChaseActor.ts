import { BaseComponent } from '../../core/base/BaseComponent';
import { Color } from '../../engine/Color';
import { field } from '../../engine/fields';
import type { RigidBody } from '../../engine/physics/RigidBody';
import { stopTweens, tween } from '../../engine/tween';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { ChaseGameState } from './ChaseGameState';

const HURT = new Color(255, 182, 182);
/** Seconds, there and back again. */
const FLASH = 0.07;

/** Somebody in the chase whom one touch ends, once, while the game runs. */
export abstract class ChaseActor extends BaseComponent {
  @field sp!: GameSprite;
  protected isDead = false;
  /** Groups of bodies. */
  protected abstract readonly hazardGroups: readonly string[];

  protected abstract idle(): void;
  /** After it has turned red and back. */
  protected abstract fail(): void;

  override onEnable(): void {
    super.onEnable();
    this.isDead = false;
    stopTweens(this.sp.node);
    this.sp.node.color = Color.WHITE;
    this.idle();
  }

  override onDisable(): void {
    super.onDisable();
    this.unscheduleAll();
  }

  protected isHurtBy({ group }: RigidBody): boolean {
    return this.hazardGroups.includes(group);
  }

  /** Called by the physics. */
  onBeginContact(other: RigidBody): void {
    if (this.isDead || !ChaseGameState.start || !this.isHurtBy(other)) return;
    this.isDead = true;
    this.onHurt();
    tween(this.sp.node)
      .to(FLASH, { color: HURT })
      .to(FLASH, { color: Color.WHITE })
      .call(() => this.fail())
      .start();
  }

  protected onHurt(): void {}
}
