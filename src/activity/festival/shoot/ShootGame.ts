import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { NodeTouchEvent } from '../../../engine/input/NodeTouchEvent';
import { Vec2 } from '../../../engine/math';
import type { Node } from '../../../engine/Node';
import { type Tween, tween } from '../../../engine/tween';
import { Copies } from '../../../minigame/score/Copies';
import type { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import type { EllipseHitArea } from './EllipseHitArea';
import type { ShootAimLine } from './ShootAimLine';
import { BallHit, type ShootBall } from './ShootBall';
import { ShootBlocker } from './ShootBlocker';
import type { ShootKeeper } from './ShootKeeper';
import type { ShootKicker } from './ShootKicker';
import type { ShotWatcherComponent } from './ShotWatcherComponent';
import type { ShootLevel } from './shooting';

enum Stage {
  /** For the first drag. */
  Waiting = 0,
  Aiming = 1,
  /** To the ball. */
  Running = 2,
  Flying = 3,
  Over = 4,
}

/** So much less than the goal's width is the unit of the levels. */
const FRAME = 35;
/** A ball so near to a post hits it. */
const POST = 20;
/** Where the rows of defenders begin, and from one to the next. */
const rows = [new Vec2(-300, 200), new Vec2(-100, 100), new Vec2(100, 200)] as const;
const GAP = 50;
const RUN_SPEED = 300;

/**
 * A shot at a goal: `startLevel`, and the player drags the kicker around the ball and lets go. Higher up is farther away,
 * and a ball in the air is drawn as much higher.
 */
@RegisterClass('ShootGame')
export class ShootGame extends BaseComponent {
  /** Stands on the goal line, and reaches up to the crossbar. */
  @field gold!: Node;
  @field net!: SpinePlayer;
  /** All that a level brings. Unseen it is loaded before the first one begins. */
  @field scene!: Node;
  @field windGroup!: Node;
  @field n_wind!: Node;
  @field area!: EllipseHitArea;
  @field player!: ShootKicker;
  @field line!: ShootAimLine;
  @field ball!: ShootBall;
  @field keeper!: ShootKeeper;
  /** A template. */
  @field blocker!: Node;
  @field lb_tips!: Label;
  /** A level has begun since the game was opened. */
  inGame = false;

  private stage = Stage.Over;
  private blockers!: Copies;
  private watchers: readonly ShotWatcherComponent[] = [];
  private onEnd?: (won: boolean) => void;
  /** From the kicker to the finger. */
  private grip = new Vec2();
  private runTween?: Tween;

  override onLoad(): void {
    super.onLoad();
    this.blockers = new Copies(this.blocker);
  }

  override onEnable(): void {
    super.onEnable();
    const { node } = this.player;
    this.listen(node, 'touch-move', this.onDraw);
    this.listen(node, 'touch-end', this.onRelease);
    this.listen(node, 'touch-cancel', this.onRelease);
  }

  override onDisable(): void {
    super.onDisable();
    this.runTween?.stop();
    this.stage = Stage.Over;
    this.inGame = false;
  }

  /** `onEnd` hears once whether it was a goal. */
  startLevel(
    [, place, width, blockers, [[left, right], speed], wind]: ShootLevel,
    onEnd: (won: boolean) => void,
  ): void {
    const { gold, area, ball, keeper, player, windGroup, n_wind, lb_tips } = this;
    const unit = gold.width - FRAME;
    const start = new Vec2(...place).mul(unit);
    const blow = new Vec2(...wind).mul(unit);
    this.scene.opacity = 255;
    this.net.play('jingzhi', true);
    area.node.position = start;
    area.setEllipse((unit * width) / 2, gold.height);
    keeper.init((left - 0.5) * unit, (right - 0.5) * unit, speed * unit);
    keeper.node.setPosition(gold.x, gold.y - 10);
    keeper.play();
    this.watchers = [...this.placeBlockers(blockers), keeper];
    windGroup.active = blow.length > 0;
    n_wind.angle = blow.angle - 90;
    this.runTween?.stop();
    player.init(start, gold);
    ball.init(start, blow);
    this.line.hide();
    lb_tips.node.setPosition(start.x, start.y - 120);
    lb_tips.node.opacity = 255;
    this.stage = Stage.Waiting;
    this.onEnd = onEnd;
    this.inGame = true;
  }

  /** Between two runs the last shot stays to be seen. */
  outGame(): void {
    if (!this.inGame) {
      this.windGroup.active = false;
      this.scene.opacity = 0;
    }
    this.lb_tips.node.opacity = 0;
  }

  private placeBlockers(styles: ShootLevel[3]): ShootBlocker[] {
    this.blockers.hideAll();
    return styles.flatMap((row, i) =>
      row.flatMap((style, place) => {
        if (!style) return [];
        const blocker = this.blockers.show(rows[i]!.add(new Vec2(GAP * place, 0))).getComponent(ShootBlocker)!;
        blocker.init(style);
        return blocker;
      }),
    );
  }

  // ---------------------------------------------------------------- the player aims

  private onDraw({ location, startLocation }: NodeTouchEvent): void {
    const { player } = this;
    const finger = this.scene.toLocal(location);
    if (this.stage === Stage.Waiting) {
      this.stage = Stage.Aiming;
      this.grip = this.scene.toLocal(startLocation).sub(player.node);
      this.lb_tips.node.opacity = 0;
      this.line.showRoot();
    }
    if (this.stage === Stage.Aiming) player.moveTo(this.area.hold(finger.sub(this.grip)));
  }

  private onRelease(): void {
    if (this.stage === Stage.Aiming) this.run();
  }

  /** The ball goes the way from the kicker to it, and the higher, the nearer the kicker stands. */
  private updateAim(): void {
    const { gold, ball, player } = this;
    const start = new Vec2(ball.node.x, ball.node.y);
    const way = start.sub(player.node);
    ball.a = start;
    ball.b = start.add(way);
    ball.c = new Vec2(gold.x + way.x, gold.y + gold.height - way.y);
    ball.shotHeight = gold.height - way.y;
    this.line.drawCurve(ball.a, ball.b, ball.c, ball.shotHeight, 0.7);
  }

  private run(): void {
    const { ball, player } = this;
    this.updateAim();
    this.stage = Stage.Running;
    player.figure.loopAction('paobu');
    const { x, y } = ball.a;
    const time = ball.a.distance(player.node) / RUN_SPEED;
    const kick = () => player.figure.playActionOnce('tiqiu');
    const shoot = () => {
      this.line.hide();
      ball.shoot(1.5);
      this.stage = Stage.Flying;
    };
    this.runTween = tween(player.node)
      .parallel(
        tween().to(time, { x, y }),
        tween()
          .delay(time - 0.3)
          .call(kick),
        tween()
          .delay(time - 0.1)
          .call(shoot),
      )
      .start();
  }

  // ---------------------------------------------------------------- the ball flies

  override update(): void {
    if (this.stage === Stage.Aiming) this.updateAim();
    if (this.stage !== Stage.Flying) return;
    const { ball } = this;
    if (this.watchers.some(watcher => watcher.watch(ball))) this.end(false);
    else if (ball.node.y > ball.endPos.y - 10) this.end(this.isGoal());
  }

  /** Where the ball ends decides. */
  private isGoal(): boolean {
    const { width } = this.gold;
    const x = this.ball.endPos.x - this.gold.x;
    const inside = width / 2 - Math.abs(x);
    if (Math.abs(inside) < POST) this.ball.bounce(BallHit.Frame);
    if (inside <= POST) return false;
    this.net.play(x < -width / 6 ? 'zuo' : x > width / 6 ? 'you' : 'zhong');
    return true;
  }

  private end(won: boolean): void {
    this.stage = Stage.Over;
    this.onEnd?.(won);
  }
}
