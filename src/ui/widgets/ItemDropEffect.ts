import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { MathHelper } from '../../core/math/MathHelper';
import { drivers } from '../../engine/drivers';
import type { Node } from '../../engine/Node';
import { type Tween, tween } from '../../engine/tween';
import { HookStateType } from './HookStateType';

/** The stacking game, as far as a block needs it. */
export interface TowerGame {
  /** Of the activity that the game belongs to. */
  readonly code: number;
  /** Stands on top of the tower. */
  readonly landLine: Node;
  getVal<T>(key: HookStateType, byDefault?: T): T;
  /** What is given per second, for one frame. */
  perFrame(value: number): number;
  /** -1 to 1, at a time in milliseconds. */
  swingPhase(time: number): number;
  sway(time: number): number;
  scrollStep(convert: (distance: number) => number): number;
  startTimer(name: HookStateType, milliseconds: number): void;
  /** Moves values from where to where while the timer runs. */
  animate(
    name: HookStateType,
    pairs: [from: number, to: number][],
    apply: (value: number) => void,
    options: { name: string },
  ): void;
  addScore(): void;
  recordLanding(x: number): void;
  watchBlock(block: ItemDropEffect): void;
  fail(): void;
  emit(type: TowerGameEvent, ...args: unknown[]): void;
}

export enum TowerGameEvent {
  /** With the activity's code, the number of floors and whether the block landed in the middle. */
  Landed = 0,
  /** The game has ended. */
  Over = 1,
}

interface TowerBlockConfig {
  blockWidth: number;
  blockHeight: number;
  ropeHeight: number;
  /** Height of the stage. */
  EvnHeight: number;
}

/** How a falling block meets the tower. */
enum Contact {
  None = 0,
  Miss = 1,
  HangsLeft = 2,
  HangsRight = 3,
  Lands = 4,
  Perfect = 5,
}

const SCROLL_TIME = 500;

/**
 * One block of the stacking game. It swings on the hook, falls when the player taps, and lands on the tower, tips off
 * its edge or misses. Its node's anchor is in the middle of the upper edge. The game calls `step` in every frame.
 */
@RegisterClass('ItemDropEffect')
export class ItemDropEffect extends BaseComponent {
  /** Seconds in which the whole tower falls over. */
  static readonly moveDuration = 0.3;

  /** Set by the game that makes the block. */
  game?: TowerGame;
  hookState: HookStateType = HookStateType.SWING;

  private size: TowerBlockConfig = { blockWidth: 0, blockHeight: 0, ropeHeight: 0, EvnHeight: 0 };
  private ready = false;
  /** Units per millisecond. */
  private vy = 0;
  private ay = 0;
  private lastTime = 0;
  /** Where the landed block rests. */
  private blockY = 0;
  /** Of a tipping block: how fast it turns, and its place seen from the tower's edge. */
  private spin = 0;
  private overhang = 0;
  private arcAngle = 0;
  private arcRadius = 0;
  private moving?: Tween;

  set config(config: TowerBlockConfig) {
    this.size = { ...config };
    this.hookState = HookStateType.SWING;
    this.node.y = this.startY;
    this.ready = true;
  }

  override onEnable(): void {
    this.node.setPosition(0, this.startY);
  }

  override onDisable(): void {
    this.moving?.stop();
  }

  /** The whole tower falls over. */
  moveTo(x: number, y: number, angle: number): void {
    this.moving?.stop();
    this.moving = tween(this.node).to(ItemDropEffect.moveDuration, { x, y, angle }).start();
  }

  step(): void {
    const { game } = this;
    if (!this.ready || !game?.getVal(HookStateType.playing, false)) return;
    const now = drivers.clock.now();
    switch (this.hookState) {
      case HookStateType.SWING:
        this.swing(game, now);
        break;
      case HookStateType.RELEASE:
        this.ay = game.perFrame(0.0003 * this.size.EvnHeight);
        this.lastTime = now;
        this.hookState = HookStateType.DROP;
        break;
      case HookStateType.DROP:
        this.drop(game, now);
        break;
      case HookStateType.TIP_LEFT:
        this.tip(game, 1);
        break;
      case HookStateType.TIP_RIGHT:
        this.tip(game, -1);
        break;
      case HookStateType.LAND:
        this.rest(game, now);
        break;
    }
  }

  private get startY(): number {
    return (this.size.EvnHeight + this.size.blockHeight) / 2;
  }

  private swing(game: TowerGame, now: number): void {
    const angle = game.getVal(HookStateType.swingAmp, 0) * game.swingPhase(now);
    const { ropeHeight } = this.size;
    this.node.setPosition(
      -(game.getVal(HookStateType.hookX, 0) + ropeHeight * Math.sin(angle)),
      game.getVal(HookStateType.hookY, 0) - ropeHeight * Math.cos(angle) + 10,
    );
  }

  private drop(game: TowerGame, now: number): void {
    const { node, ay } = this;
    const { blockHeight } = this.size;
    const { x, y: top } = game.landLine;
    const dt = now - this.lastTime;
    this.lastTime = now;
    this.vy += ay * dt;
    const contact = this.hitTest(game.landLine);
    const resting = top + blockHeight;
    const y = node.y - this.vy * dt + 0.5 * ay * dt * dt;
    node.y = y <= resting && contact !== Contact.Miss ? resting : y;
    if (contact === Contact.Miss) this.checkOut(game);
    else if (contact === Contact.HangsLeft) this.beginTip(HookStateType.TIP_LEFT, x - 0.6 * this.size.blockWidth);
    else if (contact === Contact.HangsRight) this.beginTip(HookStateType.TIP_RIGHT, x + 0.6 * this.size.blockWidth);
    else if (contact !== Contact.None) this.land(game, resting, contact === Contact.Perfect);
  }

  private hitTest(line: Node): Contact {
    const { blockWidth: width, blockHeight } = this.size;
    if (this.node.y - blockHeight > line.y) return Contact.None;
    const off = (this.node.x - line.x) / width;
    if (Math.abs(off) > 1) return Contact.Miss;
    if (off < -0.5) return Contact.HangsLeft;
    if (off > 0.5) return Contact.HangsRight;
    return Math.abs(off) < 0.05 ? Contact.Perfect : Contact.Lands;
  }

  private land(game: TowerGame, y: number, isPerfect: boolean): void {
    const { x } = this.node;
    this.hookState = HookStateType.LAND;
    this.blockY = y;
    game.addScore();
    for (const name of [HookStateType.bgScroll, HookStateType.blockScroll, HookStateType.lineScroll]) {
      game.startTimer(name, SCROLL_TIME);
    }
    game.landLine.setPosition(x, y);
    game.recordLanding(x);
    game.watchBlock(this);
    game.emit(TowerGameEvent.Landed, game.code, game.getVal(HookStateType.floorCount, 0), isPerfect);
  }

  /** Sinks with the tower after each landing, and sways with it. */
  private rest(game: TowerGame, now: number): void {
    if (game.getVal(HookStateType.collapsing, false)) return;
    const { node, blockY } = this;
    const step = game.scrollStep(distance => distance / 2);
    const sink = (y: number) => {
      node.y = y;
    };
    game.animate(HookStateType.blockScroll, [[blockY, blockY - step]], sink, { name: node.uuid });
    this.blockY = node.y;
    node.x += game.sway(now);
  }

  private beginTip(state: HookStateType, edge: number): void {
    const { blockHeight } = this.size;
    this.hookState = state;
    this.overhang = Math.abs(this.node.x - edge);
    this.arcAngle = MathHelper.radToDeg(Math.atan2(blockHeight, this.overhang));
    this.arcRadius = Math.hypot(blockHeight, this.overhang);
  }

  /** Rolls over the edge, then slides away. `turn` is 1 over the left one, counter-clockwise, and -1 over the right. */
  private tip(game: TowerGame, turn: 1 | -1): void {
    const { node, arcRadius } = this;
    const half = this.size.blockWidth / 2;
    this.spin += 5;
    if (node.angle * turn > 60) {
      node.angle += (this.spin / 8) * turn;
      node.setPosition(node.x - game.perFrame(216) * turn, node.y - game.perFrame(0.7 * this.size.EvnHeight));
    } else {
      node.angle += this.spin * Math.max((half - this.overhang) / half, 0.5) * turn;
      const arc = MathHelper.degToRad((turn > 0 ? 180 - this.arcAngle : this.arcAngle) + node.angle);
      const { x, y } = game.landLine;
      node.setPosition(x - half * turn + Math.cos(arc) * arcRadius, y + Math.sin(arc) * arcRadius);
    }
    this.checkOut(game);
  }

  private checkOut(game: TowerGame): void {
    if (this.node.y - this.size.blockHeight > -this.size.EvnHeight / 2) return;
    this.hookState = HookStateType.OUT;
    this.node.active = false;
    game.fail();
  }
}
