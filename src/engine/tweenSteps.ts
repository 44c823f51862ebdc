import { Component } from './Component';
import { registerSystem, SystemOrder } from './frameSystems';
import { Node } from './Node';
import { reportError } from './report';

interface Step {
  /** Gives back the time that it did not need, or `RUNNING`. */
  advance(dt: number): number;
}

/** Makes a step when its turn comes, so that each round of a repetition begins afresh. */
export type Plan = (life: Life) => Step;

const RUNNING = -1;
/** Frames of 1/60 s do not add up to whole seconds exactly. */
const TOLERANCE = 1e-9;

const stops = new WeakMap<object, number>();
let stopCount = 0;
let running: Chain[] = [];

/** From the next frame's tween step on. */
export function run(chain: Chain): void {
  running.push(chain);
}

registerSystem(SystemOrder.Tween, dt => {
  const count = running.length;
  const ended = new Set<Chain>();
  for (let i = 0; i < count; i++) {
    const chain = running[i]!;
    if (chain.advance(dt) !== RUNNING) ended.add(chain);
  }
  if (ended.size) running = running.filter(chain => !ended.has(chain));
});

/** Whether the object that is changed still takes part. */
export class Life {
  stopped = false;
  private readonly node?: Node;
  private readonly born = stopCount;
  private seen = stopCount;

  constructor(
    readonly target: object,
    private readonly outer?: Life,
  ) {
    if (target instanceof Node) this.node = target;
    else if (target instanceof Component) this.node = target.node;
  }

  /** Of everything that changes the object now. */
  static end(target: object): void {
    stops.set(target, ++stopCount);
  }

  get isOver(): boolean {
    if (this.seen !== stopCount) {
      this.seen = stopCount;
      if ((stops.get(this.target) ?? 0) > this.born) this.stopped = true;
    }
    if (this.node && !(this.node.isValid && (this.target as Node | Component).isValid)) this.stopped = true;
    return this.stopped || this.outer?.isOver === true;
  }

  get isWaiting(): boolean {
    return this.node?.activeInHierarchy === false;
  }
}

/** Steps one after the other. One that throws is over. */
export class Chain implements Step {
  private step?: Step;
  private next = 0;

  constructor(
    private readonly life: Life,
    private readonly plans: readonly Plan[],
  ) {}

  advance(dt: number): number {
    while (this.next < this.plans.length && !this.life.isOver) {
      if (this.life.isWaiting) return RUNNING;
      let left = dt;
      try {
        this.step ??= this.plans[this.next]!(this.life);
        left = this.step.advance(dt);
      } catch (error) {
        reportError(error, 'tween');
      }
      if (left === RUNNING) return RUNNING;
      this.step = undefined;
      this.next++;
      dt = left;
    }
    return dt;
  }
}

export class Parallel implements Step {
  constructor(private branches: Step[]) {}

  advance(dt: number): number {
    let least = dt;
    this.branches = this.branches.filter(branch => {
      const left = branch.advance(dt);
      if (left !== RUNNING) least = Math.min(least, left);
      return left === RUNNING;
    });
    return this.branches.length ? RUNNING : least;
  }
}

export class Repeat implements Step {
  private round?: Chain;

  constructor(
    private readonly life: Life,
    private readonly plans: readonly Plan[],
    private times: number,
  ) {}

  advance(dt: number): number {
    while (this.times > 0 && !this.life.isOver) {
      this.round ??= new Chain(this.life, this.plans);
      const left = this.round.advance(dt);
      if (left === RUNNING) return RUNNING;
      this.round = undefined;
      this.times--;
      // An endless round that takes no time has its next turn in the next frame.
      if (left === dt && this.times === Number.POSITIVE_INFINITY) return RUNNING;
      dt = left;
    }
    return dt;
  }
}

export class Timer implements Step {
  private elapsed = 0;

  constructor(
    private readonly seconds: number,
    private readonly write: (time: number) => void,
  ) {}

  advance(dt: number): number {
    this.elapsed += dt;
    if (this.elapsed < this.seconds - TOLERANCE) {
      this.write(this.elapsed / this.seconds);
      return RUNNING;
    }
    this.write(1);
    return this.seconds > 0 ? Math.max(0, this.elapsed - this.seconds) : this.elapsed;
  }
}
