import { RegisterClass } from '../../core/base/RegisterClass';
import type { List } from '../../core/collections/List';
import { ActionStateType } from '../../core/enums/ActionStateType';
import { ActionNode } from './ActionNode';
import { ClipRegistry } from './ClipRegistry';
import type { ClipResult } from './ClipResult';
import type { DecoratorClipData } from './data/DecoratorClipData';

/** Plays one child. Subclasses change when or how. */
@RegisterClass('DecoratorClip')
export class DecoratorClip<Data extends DecoratorClipData = DecoratorClipData> extends ActionNode<Data> {
  protected child?: ActionNode;

  override init(data: Data, target?: ClipResult): void {
    super.init(data, target);
    this.child = data.Child && ClipRegistry.instance.create(data.Child, target);
  }

  override play(): void {
    if (this.status !== ActionStateType.Idle) return;
    const { child } = this;
    if (child) {
      this.status = ActionStateType.Active;
      child.owner = this.owner;
      child.play();
    } else this.end(false);
  }

  override tick(dt: number): void {
    if (this.status !== ActionStateType.Active) return;
    this.child?.tick(dt);
    if (this.child && !this.child.isDone) return;
    this.status = ActionStateType.Done;
    this.result = this.child?.result ?? false;
  }

  override pause(): void {
    if (this.status !== ActionStateType.Active) return;
    this.child?.pause();
    this.status = ActionStateType.Idle;
  }

  override stop(): void {
    if (this.isDone) return;
    this.child?.stop();
    this.end(false);
  }

  override duration(): number {
    return this.child?.duration() ?? 0;
  }

  /** Only one, and only before it plays. */
  override addChild(clip: ActionNode): void {
    if (this.status === ActionStateType.Idle) this.child ??= clip;
  }

  override addTargets(results: List<ClipResult> | null | undefined): void {
    super.addTargets(results);
    this.child?.addTargets(results);
  }

  override find(className: string): ActionNode | undefined {
    return super.find(className) ?? this.child?.find(className);
  }

  /** Lets go of the child. Its own state stays as it is. */
  override finish(): void {
    if (!this.child?.isDone) this.child?.finish();
    this.child = undefined;
  }

  protected end(result: boolean): void {
    this.status = ActionStateType.Done;
    this.result = result;
    this.finish();
  }
}
