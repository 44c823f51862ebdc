import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { Dictionary, type Key } from '../../core/collections/Dictionary';
import type { List } from '../../core/collections/List';
import type { PointLike, Vec3 } from '../../engine/math';
import type { ActionNode } from './ActionNode';
import type { ClipResult } from './ClipResult';
import type { EffectLayer } from './EffectLayer';
import { Side } from './Side';

/**
 * The stage that clips play on. It keeps values that they leave for one another; everything else they ask of it does
 * nothing here: the battle's stage and the story's each override what they have.
 */
@RegisterClass('GameLogicComponent')
export class GameLogicComponent extends BaseComponent {
  fxLayer?: EffectLayer;
  private readonly vars = new Dictionary<Key, unknown>();

  setVar(key: Key, value: unknown): void {
    this.vars.overlay(key, value);
  }

  getVar<T = unknown>(key: Key): T | undefined {
    return this.vars.getByKey(key) as T | undefined;
  }

  clearVars(): void {
    this.vars.clear();
  }

  // ---------------------------------------------------------------- the show

  /** Of the battle that is shown. */
  get uuid(): string {
    return '';
  }

  getSpeed(): number {
    return 1;
  }

  setSpeed(_speed: number): void {}
  setRound(_round: number): void {}
  /** The opening is over. */
  emitStart(): void {}
  /** The last clip is over. */
  end(): void {}
  endPlay(): void {}

  /** Nothing when the stage has no formulas. */
  evaluate(_formula: string, _variables: Record<string, unknown>): unknown {
    return undefined;
  }

  onClipSignal(_name: string): void {}

  /** Beside all others, and nobody waits for it. */
  playApart(clip: ActionNode): void {
    clip.owner = this;
    clip.play();
  }

  // ---------------------------------------------------------------- units, by their ids

  /** From `PosPool`, or `out`; the caller gives it back. */
  posOf(_unitId: number, _out?: Vec3): Vec3 | undefined {
    return undefined;
  }

  /** The unit's place in its formation. */
  initPosOf(_unitId: number, _out?: Vec3): Vec3 | undefined {
    return undefined;
  }

  sideOf(_unitId: number): Side {
    return Side.None;
  }

  scaleOf(_unitId: number): number {
    return 1;
  }

  lifeOf(_unitId: number): number {
    return 0;
  }

  /** 1 and 2 stand firm: they are never pushed. */
  modelTypeOf(_unitId: number): number {
    return 0;
  }

  setPos(_unitId: number, _place: PointLike): void {}
  /** 1 to the right, -1 to the left. */
  setFacing(_unitId: number, _facing: number): void {}
  setVisible(_unitId: number, _visible: boolean): void {}
  setOpacity(_unitId: number, _opacity: number): void {}
  setLife(_unitId: number, _life: number): void {}
  activateUnit(_unitId: number): void {}
  reviveUnit(_unitId: number, _time: number): void {}
  /** The others are dimmed; with an empty list nobody is. */
  focusUnits(_unitIds: List<number>): void {}
  appear(_unitId: number): void {}
  /** Stands at speed 0, otherwise runs. */
  moveAction(_unitId: number, _speed: number): void {}
  loopAction(_unitId: number, _action: string, _speed: number, _force: boolean, _mix: number): void {}

  // ---------------------------------------------------------------- skills

  /** Lets the unit's life, buffs and numbers follow. */
  applyResult(_result: ClipResult): void {}
  /** The whole skill has been shown; `lastId` is that of its last result. */
  notifyListener(_casterId: number, _skillId: number, _lastId?: number): void {}
  showSkill(_casterId: number, _skillId: number): void {}
  hideSkill(): void {}
  /** The unit's turn begins. */
  applyValue(_unitId: number): void {}
  /** The unit's turn is over. */
  releaseValue(_unitId: number): void {}

  // ---------------------------------------------------------------- scenery

  bgOffset(): Vec3 | undefined {
    return undefined;
  }

  setBgOffset(_place: PointLike): void {}
  /** `count` times in `time` seconds, each time `decay` times weaker. */
  shake(_time: number, _range: number, _count: number, _decay: number): void {}
  playSound(_name: string): void {}
  coverScreen(): void {}
  /** In no time when `time` is 0. */
  fade(_opacity: number, _time: number, _done: () => void): void {}

  // ---------------------------------------------------------------- stories

  addActor(
    _actorId: number | bigint,
    _name: string,
    _prefab: string,
    _place: PointLike,
    _placement: number,
    _visible: boolean,
    _block: boolean,
  ): void {}

  removeActor(_actorId: number | bigint): void {}
  /** Calls `done` when the player has read the line: at once where nobody speaks. */
  talk(_lineId: number, _isFirst: boolean, _isLast: boolean, done: () => void): void {
    done();
  }
}
