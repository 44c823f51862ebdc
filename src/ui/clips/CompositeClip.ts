import { RegisterClass } from '../../core/base/RegisterClass';
import { List } from '../../core/collections/List';
import { ActionStateType } from '../../core/enums/ActionStateType';
import { ActionNode } from './ActionNode';
import { ClipRegistry } from './ClipRegistry';
import type { ClipResult } from './ClipResult';
import type { CompositeClipData } from './data/CompositeClipData';

/** Plays its children all at once. Subclasses play them in another order. */
@RegisterClass('CompositeClip')
export class CompositeClip<Data extends CompositeClipData = CompositeClipData> extends ActionNode<Data> {
  readonly children = new List<ActionNode>();

  override init(data: Data, target?: ClipResult): void {
    super.init(data, target);
    this.children.clear();
    // without some of them it would lose what the others bring, such as hits
    for (const child of data.Childs ?? [undefined]) this.children.add(ClipRegistry.instance.create(child, target));
  }

  override play(): void {
    if (this.status !== ActionStateType.Idle) return;
    this.status = ActionStateType.Active;
    this.playChildren();
  }

  /** What is over stays over. */
  override pause(): void {
    if (this.status !== ActionStateType.Active) return;
    this.pauseChildren();
    this.status = ActionStateType.Idle;
  }

  override stop(): void {
    if (this.isDone) return;
    this.stopChildren();
    this.end(false);
  }

  override tick(dt: number): void {
    if (this.status !== ActionStateType.Active) return;
    for (const child of this.children) child.tick(dt);
    if (this.children.toArray().every(child => child.isDone)) this.end(true);
  }

  /** Of its longest child. */
  override duration(): number {
    return Math.max(0, ...this.children.toArray().map(child => child.duration()));
  }

  /** Only before it plays. */
  override addChild(clip: ActionNode): void {
    if (this.status === ActionStateType.Idle) this.children.add(clip);
  }

  override addTargets(results: List<ClipResult> | null | undefined): void {
    super.addTargets(results);
    for (const child of this.children) child.addTargets(results);
  }

  override find(className: string): ActionNode | undefined {
    let found = super.find(className);
    for (const child of this.children) found ??= child.find(className);
    return found;
  }

  override finish(): void {
    for (const child of this.children.toArray()) if (!child.isDone) child.finish();
    this.children.clear();
    super.finish();
  }

  protected playChildren(): void {
    for (const child of this.children) this.playChild(child);
  }

  protected pauseChildren(): void {
    for (const child of this.children) child.pause();
  }

  protected stopChildren(): void {
    for (const child of this.children) child.stop();
  }

  protected playChild(child: ActionNode | null): void {
    if (!child) return;
    child.owner = this.owner;
    child.play();
  }

  protected end(result: boolean): void {
    this.finish();
    this.result = result;
  }
}
