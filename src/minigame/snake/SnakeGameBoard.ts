import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { MathUtil } from '../../core/math/MathUtil';
import { RandomUtil } from '../../core/math/RandomUtil';
import { ResPath } from '../../core/res/ResPath';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { tween } from '../../engine/tween';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { TweenHolder } from '../../ui/widgets/TweenHolder';
import { isCovered } from '../panel/isCovered';
import { Copies } from '../score/Copies';
import type { SnakeComponent } from './SnakeComponent';
import type { SnakeJoystick } from './SnakeJoystick';
import { SnakeTurretComponent } from './SnakeTurretComponent';
import type { SnakeSkin, SnakeTuning } from './snakeRules';

/** How near the head comes to each thing that it meets. */
const FOOD = 45;
const SHELL = 40;
const TURRET = 50;
/** From the edge of the field, where the hedge is, and where things lie. */
const HEDGE = 15;
const MARGIN = 30;
/** No turret stands so near to the start, and no food so near to a turret. */
const SAFE = 150;
/** So far behind the head a shell flies. */
const BEYOND = 150;
const LIVES = 3;
const SHELL_SPEED = 400;
/** Seconds in which the snake moves at once. After a longer frame nobody could have steered in time. */
const LONGEST_STEP = 0.1;

/**
 * A field in which the player steers a snake to its food, past turrets that shoot. `setup` brings the field, `play` begins,
 * and when the snake has been hit three times or has run into something, `onOver` gets the score.
 */
@RegisterClass('SnakeGameBoard')
export class SnakeGameBoard extends BaseComponent {
  /** Moves below the screen as the snake goes. */
  @field map!: Node;
  @field ground!: GameSprite;
  @field snake!: SnakeComponent;
  @field joystick!: SnakeJoystick;
  /** Templates. */
  @field food!: Node;
  @field scenery!: Node;
  @field turret!: Node;
  @field shell!: Node;
  /** Between two games they are the window's. */
  @field caption!: Label;
  @field number!: Label;
  @field lives: Node[] = [];
  isPlaying = false;
  score = 0;

  private foods!: Copies;
  private sceneries!: Copies;
  private turrets!: Copies;
  private shells!: Copies;
  private tuning!: SnakeTuning;
  private skin!: SnakeSkin;
  private counts: readonly number[] = [];
  private hits = 0;
  private onOver?: (score: number) => void;

  override onLoad(): void {
    super.onLoad();
    this.foods = new Copies(this.food);
    this.sceneries = new Copies(this.scenery);
    this.turrets = new Copies(this.turret);
    this.shells = new Copies(this.shell);
  }

  setup(tuning: SnakeTuning, skin: SnakeSkin): void {
    this.tuning = tuning;
    this.skin = skin;
    this.counts = tuning.slice(0, 3).map(range => RandomUtil.rangeInt(...(range as [number, number])));
    this.ground.source = ResPath.uiPath(skin.field);
    this.stop();
    this.clear();
  }

  play(onOver: (score: number) => void): void {
    this.clear();
    this.fill();
    this.onOver = onOver;
    this.isPlaying = this.joystick.node.active = true;
    this.caption.string = '当前分数';
    this.setScore(0);
    this.setHits(0);
  }

  /** Nobody hears of the end. */
  stop(): void {
    this.isPlaying = this.joystick.node.active = false;
    this.onOver = undefined;
    this.joystick.rest();
    for (const heart of this.lives) heart.active = false;
  }

  override onDisable(): void {
    super.onDisable();
    this.stop();
  }

  /** Only the snake, in the middle. */
  private clear(): void {
    for (const copies of [this.foods, this.sceneries, this.turrets, this.shells]) copies.hideAll();
    this.snake.begin(this.tuning[4], this.skin);
    this.follow();
  }

  private fill(): void {
    const [foodCount = 0, sceneryCount = 0, turretCount = 0] = this.counts;
    for (let i = 0; i < turretCount; i++) this.addTurret();
    for (let i = 0; i < foodCount; i++) this.addFood();
    for (let i = 0; i < sceneryCount; i++) {
      show(this.sceneries.show(this.somewhere()), RandomUtil.pick(this.skin.scenery)!);
    }
  }

  private addTurret(): void {
    const turret = this.turrets.show(this.somewhere([this.snake.node])).getComponent(SnakeTurretComponent)!;
    turret.base.source = ResPath.uiPath(this.skin.turret);
    turret.barrel.source = ResPath.uiPath(this.skin.barrel);
    turret.arm(RandomUtil.rangeInt(...(this.tuning[3] as [number, number])));
  }

  private addFood(): void {
    show(this.foods.show(this.somewhere(this.turrets.shown)), RandomUtil.pick(this.skin.foods)!);
  }

  /** In the field, away from those. */
  private somewhere(others: readonly Node[] = []): Vec2 {
    const { width, height } = this.map;
    const within = (size: number) => RandomUtil.rangeInt(MARGIN - size / 2, size / 2 - MARGIN);
    const isFree = (place: Vec2) => others.every(other => place.distance(other) >= SAFE);
    let place = new Vec2(within(width), within(height));
    for (let tries = 0; tries < 50 && !isFree(place); tries++) place = new Vec2(within(width), within(height));
    return place;
  }

  // ---------------------------------------------------------------- the game

  override update(dt: number): void {
    const { snake } = this;
    if (!this.isPlaying || !snake.dir || isCovered(this.node)) return;
    snake.advance(Math.min(dt, LONGEST_STEP));
    this.follow();
    const { place } = snake;
    for (const turret of this.turrets.shown) {
      const muzzle = turret.getComponent(SnakeTurretComponent)!.aim(dt, place);
      if (muzzle) this.fire(muzzle, place);
    }
    const meets = (distance: number) => (node: Node) => place.distance(node) < distance;
    for (const food of this.foods.shown.filter(meets(FOOD))) this.eat(food);
    for (const shell of this.shells.shown.filter(meets(SHELL))) {
      this.shells.hide(shell);
      this.setHits(this.hits + 1);
      snake.blink();
    }
    const { width, height } = this.map;
    const isOut = Math.abs(place.x) > width / 2 - HEDGE || Math.abs(place.y) > height / 2 - HEDGE;
    if (isOut || this.hits >= LIVES || this.turrets.shown.some(meets(TURRET))) this.end();
  }

  /** The map ends where the screen does. */
  private follow(): void {
    const { map, node, snake } = this;
    const [x, y] = [(map.width - node.width) / 2, (map.height - node.height) / 2];
    map.setPosition(MathUtil.clamp(-snake.node.x, -x, x), MathUtil.clamp(-snake.node.y, -y, y));
  }

  private eat(food: Node): void {
    this.foods.hide(food);
    this.setScore(this.score + 1);
    this.snake.grow(this.score);
    this.addFood();
  }

  private fire(from: Vec2, at: Vec2): void {
    const shell = this.shells.show(from);
    const way = at.sub(from);
    const distance = way.length + BEYOND;
    const { x, y } = from.add(way.normalize().mul(distance));
    shell.getComponent(TweenHolder)!.tween = tween(shell)
      .to(distance / (this.tuning[5] ?? SHELL_SPEED), { x, y })
      .call(() => this.shells.hide(shell))
      .start();
  }

  private end(): void {
    const { onOver, score } = this;
    this.snake.blink();
    this.stop();
    onOver?.(score);
  }

  private setScore(score: number): void {
    this.score = score;
    this.number.string = `${score}分`;
  }

  private setHits(hits: number): void {
    this.hits = hits;
    this.lives.forEach((heart, i) => {
      heart.active = i < LIVES - hits;
    });
  }
}

function show(node: Node, picture: string): void {
  node.getComponent(GameSprite)!.source = ResPath.uiPath(picture);
}
