import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ActionStateType } from '../../../core/enums/ActionStateType';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import type { ActionNode } from '../../../ui/clips/ActionNode';
import { GameLogicComponent } from '../../../ui/clips/GameLogicComponent';

/** Plays clips on a stage: one after the other, or side by side. */
@RegisterClass('ActionPlayerComponent')
export class ActionPlayerComponent extends BaseComponent {
  @field stageNode?: Node;
  /** Seconds between two steps; 0 for one in every frame. */
  @field stepInterval = 0;
  isPause = false;

  private stage?: GameLogicComponent;
  private queue: ActionNode[] = [];
  private current?: ActionNode;
  /** The show isn't over before they are. */
  private parallel: ActionNode[] = [];
  /** Nobody waits for these. */
  private background: ActionNode[] = [];
  private skipPending = false;
  private waited = 0;

  override onLoad(): void {
    super.onLoad();
    this.stage = (this.stageNode ?? this.node).getComponent(GameLogicComponent);
  }

  /** After all others. */
  add(clip: ActionNode): void {
    this.queue.push(clip);
  }

  /** At once. */
  addParallel(clip: ActionNode): void {
    this.parallel.push(clip);
  }

  /** At once, and the show may end meanwhile. */
  addBackground(clip: ActionNode): void {
    this.background.push(clip);
  }

  get isDone(): boolean {
    return !this.current && !this.queue.length && !this.parallel.length;
  }

  override update(dt: number): void {
    if (this.skipPending) this.skip();
    if (this.isPause) return;
    this.waited += dt * (this.stage?.getSpeed() ?? 1);
    if (this.waited < this.stepInterval) return;
    const step = this.waited;
    this.waited = 0;
    this.tickQueue(step);
    this.parallel = this.tickAll(this.parallel, step);
    this.background = this.tickAll(this.background, step);
  }

  private tickQueue(dt: number): void {
    if (this.current) {
      this.current.tick(dt);
      if (this.current?.isDone) this.current = undefined;
    }
    if (this.current) return;
    this.current = this.queue.shift();
    if (this.current) this.begin(this.current);
  }

  /** A clip may end the whole battle, and so empty the list. */
  private tickAll(clips: ActionNode[], dt: number): ActionNode[] {
    for (const clip of [...clips]) {
      if (clip.status === ActionStateType.Idle) this.begin(clip);
      else clip.tick(dt);
    }
    return clips.filter(clip => !clip.isDone);
  }

  private begin(clip: ActionNode): void {
    clip.owner = this.stage;
    clip.play();
  }

  play(): void {
    if (!this.isPause) return;
    this.isPause = false;
    for (const clip of this.running) this.begin(clip);
  }

  pause(): void {
    if (this.isPause) return;
    this.isPause = true;
    for (const clip of this.running) clip.pause();
  }

  private get running(): ActionNode[] {
    return [...(this.current ? [this.current] : []), ...this.parallel, ...this.background];
  }

  /** Drops everything; a soft skip does so only in the next frame. */
  skip(soft = false): void {
    this.skipPending = soft;
    if (!soft) this.clear();
  }

  /** What goes on in the background stays. */
  reset(): void {
    const dropped = [...(this.current ? [this.current] : []), ...this.queue, ...this.parallel];
    this.current = undefined;
    this.queue = [];
    this.parallel = [];
    for (const clip of dropped) clip.finish();
  }

  clear(): void {
    this.reset();
    for (const clip of this.background.splice(0)) clip.finish();
  }
}
