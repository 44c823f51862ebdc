import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { MathHelper } from '../../core/math/MathHelper';
import { RandomUtil } from '../../core/math/RandomUtil';
import { TimerMgr } from '../../core/time/TimerMgr';
import { drivers } from '../../engine/drivers';
import type { PointLike } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { HookStateType } from '../../ui/widgets/HookStateType';
import { ItemDropEffect, type TowerGame, TowerGameEvent } from '../../ui/widgets/ItemDropEffect';
import { TowerTimers } from './TowerTimers';

/** Milliseconds that the hook needs for its way down or up. */
const HOOK_TIME = 500;
/** From this floor on the tower sways. */
const SWAYING = 5;
/** Half of the screen: a tower that reaches its edge falls over. */
const EDGE = 360;
/** Degrees. */
const FALL = 30;

/**
 * The stacking game: a block swings on the hook, falls with a tap and becomes a floor of the tower if it lands there. The
 * first one that is lost ends the game. `TowerGameComponent` drives it, and its parts meet here; it tells `TowerGameEvent`.
 */
@RegisterClass('TowerGameLogic')
export class TowerGameLogic extends TowerTimers implements TowerGame {
  static get Ins(): TowerGameLogic {
    return single(TowerGameLogic);
  }

  code = 0;
  landLine!: Node;
  private readonly values = new Map<HookStateType, unknown>();
  private blocks: ItemDropEffect[] = [];
  /** Where blocks have landed. */
  private landings: number[] = [];
  /** The topmost floor, while the tower stands. */
  private watched?: ItemDropEffect;
  private collapseTimer = 0;
  private frameTime = 1 / 60;

  get isPlaying(): boolean {
    return this.getVal(HookStateType.playing, false);
  }

  get floorCount(): number {
    return this.getVal(HookStateType.floorCount, 0);
  }

  /** The one that hangs or falls, or has landed last. */
  get block(): ItemDropEffect | undefined {
    return this.blocks.at(-1);
  }

  getVal<T>(key: HookStateType, byDefault?: T): T {
    return (this.values.get(key) ?? byDefault) as T;
  }

  setVal(key: HookStateType, value: unknown): void {
    this.values.set(key, value);
  }

  // ---------------------------------------------------------------- from the beginning to the end

  init(): void {
    this.startTimer(HookStateType.intro, HOOK_TIME);
    this.setVal(HookStateType.playing, true);
  }

  /** A block is lost, or the tower has fallen. Both may happen: the first counts. */
  fail(): void {
    if (!this.isPlaying) return;
    this.setVal(HookStateType.playing, false);
    this.emit(TowerGameEvent.Over);
  }

  /** Clears the stage, without a word. */
  gameEnd(): void {
    this.setVal(HookStateType.playing, false);
    this.setVal(HookStateType.collapsing, false);
    TimerMgr.Ins.remove(this.collapseTimer);
    this.timers.clear();
    for (const { node } of this.blocks) node.destroy();
    this.blocks = [];
    this.landings = [];
    this.watched = undefined;
  }

  // ---------------------------------------------------------------- each frame

  frameBegin(seconds: number): void {
    this.frameTime = seconds;
  }

  /** `createBlock` hangs one on the hook. */
  tryNextBlock(createBlock: () => ItemDropEffect): void {
    if (!this.isPlaying || !this.isBlockDue) return;
    this.setVal(HookStateType.swingAmp, randomSwing());
    this.startTimer(HookStateType.hookLower, HOOK_TIME);
    this.blocks.push(createBlock());
  }

  tickBlocks(): void {
    if (!this.isPlaying) return;
    for (const block of this.blocks) block.step();
    this.watchEdges();
    this.cull();
  }

  private get isBlockDue(): boolean {
    const { hookRise, bgScroll, blockScroll, lineScroll } = HookStateType;
    const isFree = !this.block || this.block.hookState === HookStateType.LAND;
    return isFree && ![hookRise, bgScroll, blockScroll, lineScroll].some(name => this.isRunning(name));
  }

  /** Lets the block go, if it hangs still. */
  release(): void {
    const { hookLower, hookRise, SWING, RELEASE } = HookStateType;
    const isMoving = this.isRunning(hookLower) || this.isRunning(hookRise);
    if (!this.isPlaying || isMoving || this.block?.hookState !== SWING) return;
    this.startTimer(hookRise, HOOK_TIME);
    this.block.hookState = RELEASE;
  }

  /** Floors that have sunk far below the screen. */
  private cull(): void {
    const bottom = -this.getVal(HookStateType.envHeight, 0) / 2;
    for (const { node } of this.blocks) if (node.y < bottom) node.destroy();
    this.blocks = this.blocks.filter(({ node }) => node.isValid);
  }

  // ---------------------------------------------------------------- the tower

  addScore(): void {
    this.setVal(HookStateType.floorCount, this.floorCount + 1);
  }

  recordLanding(x: number): void {
    this.landings.push(x);
  }

  watchBlock(block: ItemDropEffect): void {
    this.watched = block;
  }

  private watchEdges(): void {
    const { x = 0, width = 0 } = this.watched?.node ?? {};
    if (Math.abs(x) + width / 2 > EDGE) this.collapse(-Math.sign(x) * FALL);
  }

  /** The tower turns around its lowest floor, and with it the game ends. */
  private collapse(degrees: number): void {
    this.watched = undefined;
    this.setVal(HookStateType.collapsing, true);
    const floors = this.blocks.filter(({ hookState }) => hookState === HookStateType.LAND);
    const { node: pivot } = floors.reduce((lowest, floor) => (floor.node.y < lowest.node.y ? floor : lowest));
    const { x, y } = pivot;
    for (const floor of floors) {
      const place = rotate({ x, y }, MathHelper.degToRad(degrees), floor.node);
      floor.moveTo(place.x, place.y, degrees);
    }
    this.collapseTimer = TimerMgr.Ins.once(ItemDropEffect.moveDuration, () => this.fail());
  }

  // ---------------------------------------------------------------- how things move

  perFrame(value: number): number {
    return value * this.frameTime;
  }

  swingPhase(time: number): number {
    return Math.sin(time / 400);
  }

  /** In radians. */
  get swingAngle(): number {
    return this.getVal(HookStateType.swingAmp, 0) * this.swingPhase(drivers.clock.now());
  }

  /** The more, the higher the tower is, and the further beside the middle its floors have landed. */
  sway(time: number): number {
    if (this.floorCount < SWAYING) return 0;
    const sum = this.landings.reduce((all, x) => all + x, 0);
    return 0.004 * Math.cos(time / 200) * ((this.landings.length * sum) / 5);
  }

  scrollStep(convert: (distance: number) => number): number {
    const height = this.getVal(HookStateType.blockHeight, 0);
    return convert(this.floorCount < SWAYING ? 1.25 * height : 2 * height);
  }
}

/** 20 to 25 degrees to either side. */
const randomSwing = () => MathHelper.degToRad(RandomUtil.randomRange(20, 25)) * RandomUtil.randomPlusMinus();

/** Counter-clockwise. */
function rotate(centre: PointLike, radians: number, { x, y }: PointLike): PointLike {
  const [dx, dy] = [x - centre.x, y - centre.y];
  const [cos, sin] = [Math.cos(radians), Math.sin(radians)];
  return { x: centre.x + dx * cos - dy * sin, y: centre.y + dy * cos + dx * sin };
}
