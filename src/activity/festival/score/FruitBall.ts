import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import { CircleCollider } from '../../../engine/physics/CircleCollider';
import { RigidBody } from '../../../engine/physics/RigidBody';
import { stopTweens } from '../../../engine/tween';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import type { FruitBoard } from './FruitBoard';
import { fruitPictures, fruitSize } from './fruitMerge';

/** Of the basket's bottom. */
export const GROUND = 'ground';

/** Seconds until a fruit that has fallen has to lie below the line. */
const GRACE = 3;

/** A fruit hangs without a body, until it falls. */
@RegisterClass('FruitBall')
export class FruitBall extends BaseComponent {
  @field icon!: GameSprite;
  @field board!: FruitBoard;
  /** Its place in `fruitPictures`. */
  id = 0;
  /** It has met its like. */
  hasFun = false;
  /** On the ground, or on others that are. */
  landed = false;

  private get body(): RigidBody {
    return this.getComponent(RigidBody)!;
  }

  get radius(): number {
    return this.node.height / 2;
  }

  hang(kind: number): void {
    const { node } = this;
    const size = fruitSize(kind);
    this.id = kind;
    this.hasFun = this.landed = false;
    this.halt();
    node.angle = 0;
    node.setSize(size, size);
    this.icon.source = fruitPictures[kind]!;
    this.icon.dropOld(); // the ball may have been another fruit
  }

  fall(): void {
    this.getComponent(CircleCollider)!.radius = this.radius;
    this.body.enabled = true;
    this.scheduleOnce(this.checkLine, GRACE);
  }

  /** Stays where it is, whatever it was about to do. */
  halt(): void {
    const { node } = this;
    this.unscheduleAll();
    stopTweens(node);
    node.setScale(1);
    this.body.enabled = false;
  }

  onBeginContact({ group, node }: RigidBody): void {
    const other = node.getComponent(FruitBall);
    if (group === GROUND || other?.landed) this.landed = true;
    if (!this.landed || !other || other.id !== this.id || this.hasFun || other.hasFun) return;
    this.hasFun = other.hasFun = true;
    this.board.merge(this, other);
  }

  private checkLine(): void {
    if (this.landed) this.board.checkLine(this.node.y + this.radius);
  }
}
