import { ClassUtil } from '../../core/base/ClassUtil';
import { LogObject } from '../../core/base/LogObject';
import { RegisterClass } from '../../core/base/RegisterClass';
import { List } from '../../core/collections/List';
import { ActionStateType } from '../../core/enums/ActionStateType';
import type { PoolObject } from '../../core/pool/ObjectPool';
import type { ClipResult } from './ClipResult';
import type { ClipDataNode } from './data/ClipDataNode';
import type { GameLogicComponent } from './GameLogicComponent';

/** Plays one node of clip data on a stage. `init`, `play`, then `tick` in every frame until it is done. */
@RegisterClass('ActionNode')
export abstract class ActionNode<Data extends ClipDataNode = ClipDataNode> extends LogObject implements PoolObject {
  data!: Data;
  status = ActionStateType.Idle;
  /** Whether it succeeded; known when it is done. */
  result = false;
  /** Given by the parent just before it plays this one. */
  owner?: GameLogicComponent;
  protected targets?: List<ClipResult>;

  init(data: Data, target?: ClipResult): void {
    this.data = data;
    this.status = ActionStateType.Idle;
    this.result = false;
    this.addTarget(target);
  }

  abstract play(): void;
  abstract pause(): void;
  abstract stop(): void;
  /** Seconds, faster or slower with the stage. */
  abstract tick(dt: number): void;
  /** Seconds. */
  abstract duration(): number;

  /** Most clips take none. */
  addChild(_clip: ActionNode): void {}

  get isDone(): boolean {
    return this.status === ActionStateType.Done;
  }

  getTargets(): List<ClipResult> | undefined {
    return this.targets;
  }

  addTarget(result: ClipResult | null | undefined): void {
    if (result) (this.targets ??= new List()).add(result);
  }

  /** Not those of another skill. */
  addTargets(results: List<ClipResult> | null | undefined): void {
    if (!results || !this.sameSkill(results)) return;
    (this.targets ??= new List()).addAll(results);
  }

  sameSkill(results: List<ClipResult>): boolean {
    const own = this.targets && skillOf(this.targets);
    const other = skillOf(results);
    return !own || !other || own === other;
  }

  /** Who did what the first result tells; 0 for nobody. */
  get firstCaster(): number {
    return this.targets?.get(0)?.casterId ?? 0;
  }

  /** The first of the class in the tree that begins here. */
  find(className: string): ActionNode | undefined {
    return ClassUtil.getClassName(this) === className ? this : undefined;
  }

  /** Ends it and lets go of what it holds. It may be called again, and on a clip that has never played. */
  finish(): void {
    this.result = true;
    this.status = ActionStateType.Done;
  }

  impl(): void {}

  recover(): void {
    this.status = ActionStateType.Idle;
    this.result = false;
    this.targets = undefined;
    this.owner = undefined;
    this.finish();
  }
}

/** Of the first result that has one. */
const skillOf = (results: List<ClipResult>) => results.get(results.findIndex(({ skillId }) => skillId > 0))?.skillId;
