import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { field } from '../../engine/fields';
import { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { tween } from '../../engine/tween';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { Copies } from '../score/Copies';
import type { SnakeSkin } from './snakeRules';

const START = new Vec2(-0.5, 0.5);
/** Pieces behind the head at the start. */
const LENGTH = 3;
/** From one piece to the next, and points of the trail. */
const GAP = 30;
/** Without an entry in the table. */
const SPEED = 3;

/** The head of a snake, which the body follows on its trail. */
@RegisterClass('SnakeComponent')
export class SnakeComponent extends BaseComponent {
  /** The template of the other pieces. */
  @field body!: Node;
  /** A unit vector. Until it has one, the snake rests. */
  dir?: Vec2;

  private copies!: Copies;
  private skin!: SnakeSkin;
  private speeds: readonly number[] = [];
  /** Points where the head was, a unit apart, the newest first. */
  private trail: Vec2[] = [];

  override onLoad(): void {
    super.onLoad();
    this.copies = new Copies(this.body);
  }

  get place(): Vec2 {
    return new Vec2(this.node.x, this.node.y);
  }

  private get pieces(): readonly Node[] {
    return this.copies.shown;
  }

  begin(speeds: readonly number[], skin: SnakeSkin): void {
    this.speeds = speeds;
    this.skin = skin;
    this.dir = undefined;
    this.copies.hideAll();
    this.node.position = START;
    this.turnTo(START);
    this.node.getComponent(GameSprite)!.source = ResPath.uiPath(skin.head);
    const back = START.normalize().mul(-1);
    this.trail = Array.from({ length: (LENGTH + 1) * GAP }, (_, i) => START.add(back.mul(i)));
    for (let i = 0; i < LENGTH; i++) this.addPiece();
  }

  /** At that score. */
  grow(score: number): void {
    if (score < this.speeds.length) this.addPiece();
  }

  /** It comes out of the tail, below all others. */
  private addPiece(): void {
    const { pieces, skin, trail } = this;
    const place = trail[(pieces.length + 1) * GAP] ?? trail.at(-1)!;
    const piece = this.copies.show(place);
    piece.siblingIndex = 0;
    piece.getComponent(GameSprite)!.source = ResPath.uiPath(skin.bodies[pieces.length % 2 ? 0 : 1]);
  }

  private get speed(): number {
    return this.speeds[this.pieces.length - LENGTH] ?? SPEED;
  }

  advance(dt: number): void {
    const { dir, place, trail, pieces } = this;
    if (!dir) return;
    const step = this.speed * dt * 60;
    this.turnTo(dir);
    this.node.position = place.add(dir.mul(step));
    for (let passed = 0; passed < step; passed++) trail.unshift(place.add(dir.mul(passed)));
    trail.length = Math.min(trail.length, (pieces.length + 2) * GAP);
    pieces.forEach((piece, i) => {
      const point = trail[(i + 1) * GAP];
      if (point) piece.position = point;
    });
  }

  /** It was hit. */
  blink(): void {
    tween(this.node).set({ opacity: 80 }).to(0.4, { opacity: 255 }).start();
  }

  /** Its picture looks up. */
  private turnTo(way: Vec2): void {
    this.node.angle = way.angle - 90;
  }
}
