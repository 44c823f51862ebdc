import { Component } from './Component';
import { type Easing, type EasingName, easings } from './easing';
import type { PointLike } from './math';
import { Node } from './Node';
import { reportError } from './report';
import { registerSystem, SystemOrder } from './systems';

/** A number, or an object of numbers such as a vector or a colour; what it leaves out stays as it is. */
type Goal<V> = V extends number
  ? number
  : V extends (...args: never[]) => unknown
    ? never
    : V extends object
      ? { readonly [K in keyof V as NonNullable<V[K]> extends number ? K : never]?: number }
      : never;

export type TweenGoals<T> = { readonly [K in keyof T]?: Goal<NonNullable<T[K]>> };

export interface TweenOptions<T> {
  easing?: Easing | EasingName;
  /** Gives each number in place of the straight way from start to end. The ratio is the eased one. */
  progress?: (start: number, end: number, current: number, ratio: number) => number;
  /** After each change. */
  onUpdate?: (target: T, ratio: number) => void;
}

/** Changes an object's numbers over time. Nothing happens before `start`. */
export function tween<T extends object = Node>(target?: T): Tween<T> {
  return new Tween(target);
}

/** Stops everything that runs on the object, without calling anyone. */
export function stopTweens(target: object): void {
  stops.set(target, ++stopCount);
}

/** A tween of any object, as a part of another one. */
interface Part {
  plan(): Plan;
}

export class Tween<T extends object = Node> implements Part {
  private plans: Plan[] = [];
  private life?: Life;

  constructor(private readonly target?: T) {}

  /** Starts from the values found when its turn comes. */
  to(seconds: number, goals: TweenGoals<T>, options: TweenOptions<T> = {}): this {
    return this.change(seconds, goals, options, false);
  }

  /** The same, with distances in place of ends. */
  by(seconds: number, distances: TweenGoals<T>, options: TweenOptions<T> = {}): this {
    return this.change(seconds, distances, options, true);
  }

  /** Moves the position along a cubic curve. */
  bezier(
    seconds: number,
    control1: PointLike,
    control2: PointLike,
    end: PointLike,
    options: TweenOptions<T> = {},
  ): this {
    const [c1, c2, last] = [control1, control2, end].map(({ x, y }) => ({ x, y })) as [PointLike, PointLike, PointLike];
    return this.overTime(seconds, options, target => {
      const mover = target as unknown as { position: PointLike };
      const { x, y } = mover.position;
      return ratio => {
        mover.position = { x: cubic(x, c1.x, c2.x, last.x, ratio), y: cubic(y, c1.y, c2.y, last.y, ratio) };
      };
    });
  }

  set(values: { readonly [K in keyof T]?: T[K] | Goal<NonNullable<T[K]>> }): this {
    return this.call(target => Object.assign(target, values));
  }

  call(fn: (target: T) => void): this {
    return this.add(life => ({
      advance(dt) {
        fn(life.target as T);
        return dt;
      },
    }));
  }

  delay(seconds: number): this {
    return this.add(() => new Timer(seconds, nothing));
  }

  /** All at once; over when the longest is. One without a target takes this one's. */
  parallel(...tweens: Part[]): this {
    const branches = tweens.map(each => each.plan());
    return this.add(life => new Parallel(branches.map(branch => branch(life))));
  }

  /** One after the other. */
  sequence(...tweens: Part[]): this {
    for (const each of tweens) this.add(each.plan());
    return this;
  }

  /** Plays everything so far this many times in all. */
  repeat(times: number): this {
    const plans = this.plans;
    this.plans = [life => new Repeat(life, plans, times)];
    return this;
  }

  repeatForever(): this {
    return this.repeat(Number.POSITIVE_INFINITY);
  }

  /** Runs from the next frame's tween step on. One that runs already starts over. */
  start(): this {
    this.stop();
    this.life = new Life(this.target ?? {});
    running.push(new Chain(this.life, [...this.plans]));
    return this;
  }

  stop(): void {
    if (this.life) this.life.stopped = true;
  }

  /** For the tween that this one becomes a part of. */
  plan(): Plan {
    const { target } = this;
    const plans = [...this.plans];
    return life => new Chain(target ? new Life(target, life) : life, plans);
  }

  private change(seconds: number, goals: TweenGoals<T>, options: TweenOptions<T>, relative: boolean): this {
    const fixed = copyGoals(goals as Goals);
    return this.overTime(seconds, options, target => {
      const ways = findWays(target as Values, fixed, relative);
      return ratio => move(target as Values, ways, ratio, options.progress);
    });
  }

  /** `begin` is called when the step's turn comes. What it gives back is called with the eased ratio. */
  private overTime(seconds: number, options: TweenOptions<T>, begin: (target: T) => (ratio: number) => void): this {
    const { easing = 'linear', onUpdate } = options;
    const ease = typeof easing === 'string' ? easings[easing] : easing;
    if (!ease) throw new Error(`No easing is called ${easing}`);
    return this.add(life => {
      const target = life.target as T;
      const write = begin(target);
      return new Timer(seconds, time => {
        const ratio = ease(time);
        write(ratio);
        onUpdate?.(target, ratio);
      });
    });
  }

  private add(plan: Plan): this {
    this.plans.push(plan);
    return this;
  }
}

// ------------------------------------------------------------------ running

interface Step {
  /** Gives back the time that it did not need, or `RUNNING`. */
  advance(dt: number): number;
}

/** Makes a step when its turn comes, so that each round of a repetition begins afresh. */
type Plan = (life: Life) => Step;

const RUNNING = -1;
/** Frames of 1/60 s do not add up to whole seconds exactly. */
const TOLERANCE = 1e-9;

const stops = new WeakMap<object, number>();
let stopCount = 0;
let running: Chain[] = [];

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
class Life {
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
class Chain implements Step {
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

class Parallel implements Step {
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

class Repeat implements Step {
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

class Timer implements Step {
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

const nothing = () => {};

// ------------------------------------------------------------------ values

type Values = Record<string, unknown>;
interface Goals {
  readonly [key: string]: number | Goals;
}

/** From where to where one number goes, or the numbers inside an object. */
interface Way {
  key: string;
  start: number;
  end: number;
  inner?: Way[];
}

/** Targets are read once: the caller may go on using its vectors. */
function copyGoals(goals: Goals): Goals {
  return Object.fromEntries(
    Object.entries(goals).map(([key, goal]) => [key, typeof goal === 'object' ? copyGoals(goal) : goal]),
  );
}

function findWays(holder: Values, goals: Goals, relative: boolean): Way[] {
  return Object.entries(goals).map(([key, goal]) => {
    const value = holder[key];
    if (typeof goal === 'object' && typeof value === 'object' && value !== null) {
      return { key, start: 0, end: 0, inner: findWays(value as Values, goal, relative) };
    }
    if (typeof goal !== 'number' || typeof value !== 'number') {
      throw new Error(`${key} can't go from ${value} to ${goal}`);
    }
    return { key, start: value, end: relative ? value + goal : goal };
  });
}

function move(holder: Values, ways: readonly Way[], ratio: number, progress: TweenOptions<object>['progress']): void {
  for (const { key, start, end, inner } of ways) {
    if (inner) {
      // Written as a whole, because an accessor gives a copy.
      const copy = copyOf(holder[key] as Values);
      move(copy, inner, ratio, progress);
      holder[key] = copy;
    } else if (progress) holder[key] = progress(start, end, holder[key] as number, ratio);
    else holder[key] = ratio === 1 ? end : start + (end - start) * ratio;
  }
}

const copyOf = (value: Values): Values => Object.assign(Object.create(Object.getPrototypeOf(value)), value);

function cubic(start: number, c1: number, c2: number, end: number, ratio: number): number {
  if (ratio === 1) return end;
  const rest = 1 - ratio;
  return rest ** 3 * start + 3 * rest * rest * ratio * c1 + 3 * rest * ratio * ratio * c2 + ratio ** 3 * end;
}
