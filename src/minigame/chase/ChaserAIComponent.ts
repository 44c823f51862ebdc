import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { PickUtil } from '../../core/math/PickUtil';
import { RandomUtil } from '../../core/math/RandomUtil';
import { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { physics } from '../../engine/physics/physics';
import { RigidBody } from '../../engine/physics/RigidBody';
import { ChaseGameRules } from './ChaseGameRules';
import { ChaseGameState } from './ChaseGameState';
import { PathFinder, type Place } from './PathFinder';

enum ChaserState {
  /** On its way to a player. */
  Forward = 0,
  /** Takes a run-up, then lunges. */
  Atk = 1,
}

/** Units a second, for each point of speed. */
const PACE = 2500 / 60;
/** Nearer targets need no path: two cells. */
const NEAR = 150;
/** As near to a waypoint as this, the chaser is there. */
const THERE = 8;
/** Frames until it takes aim again. */
const AIM_FRAMES = 30;
/** Forces: against what the player has drawn, back for a run-up, and at a player. */
const PUSH = 12;
const RECOIL = 4;
const LUNGE = 3000;

/** Follows a path to a player, pushes away what the player has drawn, and lunges where it is held up. */
@RegisterClass('ChaserAIComponent')
export class ChaserAIComponent extends BaseComponent {
  private state?: ChaserState;
  /** Seconds in the state, and how many of them it takes at least. */
  private stateTime = 0;
  private cd = 0;
  private speed = 0;
  private target?: Node;
  private path: Place[] = [];
  private waypoint?: Place;
  private reached = false;
  /** To the waypoint. */
  private dir = new Vec2();
  private skip = 0;
  /** Attacks on this path. */
  private atkCount = 0;

  private get body(): RigidBody {
    return this.getComponent(RigidBody)!;
  }

  initFSM(): void {
    this.speed = ChaseGameRules.chaserSpeed * ChaseGameRules.timeScale * PACE;
    this.target = PickUtil.nearest(this.node, ChaseGameState.players);
    this.path = [];
    this.waypoint = undefined;
    this.atkCount = 0;
    this.enter(ChaserState.Forward);
  }

  stopAI(): void {
    this.state = undefined;
    this.target = undefined;
    this.path = [];
    this.body.halt();
  }

  override onDisable(): void {
    super.onDisable();
    this.stopAI();
  }

  override update(dt: number): void {
    if (this.state === undefined) return;
    if (!ChaseGameState.start) {
      this.body.halt();
      return;
    }
    this.stateTime += dt;
    if (this.state === ChaserState.Forward) this.goOn();
    else if (this.stateTime >= this.cd) this.lunge();
  }

  private enter(state: ChaserState): void {
    this.state = state;
    this.stateTime = 0;
    if (!ChaseGameState.start) return;
    this.body.wake();
    if (state === ChaserState.Forward) this.setOut();
    else this.stepBack();
  }

  // ---------------------------------------------------------------- on the way

  private setOut(): void {
    if (this.atkCount === 2) {
      this.atkCount = 0;
      this.path = [];
    }
    this.cd = 0.5 + 0.15 * Math.random();
    if (!this.path.length) this.plan();
    else if (this.reached) this.waypoint = this.path.shift();
    this.reached = false;
    this.aim();
  }

  private plan(): void {
    this.target ??= PickUtil.nearest(this.node, ChaseGameState.players);
    if (!this.target) return;
    const { x, y } = this.target;
    const isFar = PickUtil.distance(this.node, [x, y]) > NEAR;
    this.path = isFar ? PathFinder.ins.getPath(this.node, this.target) : [];
    this.waypoint = this.path.shift() ?? [x, y];
  }

  private aim(): void {
    if (!this.waypoint) return;
    const { node } = this;
    const [x, y] = this.waypoint;
    this.dir = new Vec2(x, y).sub(node).normalize();
    node.angle = this.dir.angle - 90;
    node.setScale(Math.abs(node.scaleX) * (this.dir.x >= 0 ? 1 : -1), node.scaleY);
    this.skip = 0;
  }

  private goOn(): void {
    const { node, body } = this;
    if (!this.waypoint || PickUtil.distance(node, this.waypoint) < THERE) {
      this.reached = true;
      this.enter(ChaserState.Forward);
    }
    if (!this.waypoint) return; // nobody is there
    if (++this.skip > AIM_FRAMES) this.aim();
    const obstacle = physics.hitByRay(node, this.dir.mul(20 * ChaseGameRules.rayReach).add(node));
    if (obstacle?.group === 'default') {
      const force = PUSH * ChaseGameRules.pushPower;
      obstacle.push({ x: force * RandomUtil.randomRange(-4, 4), y: force * RandomUtil.randomRange(1, 2.1) });
      if (this.stateTime > this.cd) {
        this.enter(ChaserState.Atk);
        return;
      }
    }
    // After a lunge it flies until it is as slow as before.
    if (body.velocity.length <= this.speed) body.velocity = this.dir.mul(this.speed);
  }

  // ---------------------------------------------------------------- attack

  private stepBack(): void {
    this.atkCount++;
    this.cd = 0.16 + 0.16 * Math.random();
    this.body.halt();
    this.push(() => -RECOIL * RandomUtil.randomRange(100, 300));
  }

  private lunge(): void {
    this.target = PickUtil.random(ChaseGameState.players);
    this.push(() => LUNGE * RandomUtil.randomRange(0.5, 0.8));
    this.enter(ChaserState.Forward);
  }

  /** Along its direction, a little askew. */
  private push(force: () => number): void {
    this.body.push({ x: this.dir.x * force(), y: this.dir.y * force() });
  }
}
