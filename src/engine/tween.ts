import { type Easing, type EasingName, easings } from './easing';
import type { PointLike } from './math';
import type { Node } from './Node';
import { Chain, Life, Parallel, type Plan, Repeat, run, Timer } from './tweenSteps';
import { assign, copyGoals, cubic, findWays, type Goals, move, type Progress, type Values } from './tweenValues';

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
  progress?: Progress;
  /** After each change. */
  onUpdate?: (target: T, ratio: number) => void;
}

/** Changes an object's numbers over time. Nothing happens before `start`. */
export function tween<T extends object = Node>(target?: T): Tween<T> {
  return new Tween(target);
}

/** Stops everything that runs on the object, without calling anyone. */
export function stopTweens(target: object): void {
  Life.end(target);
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
      const mover = target as { position: PointLike };
      const { x, y } = mover.position;
      return ratio => {
        mover.position = { x: cubic(x, c1.x, c2.x, last.x, ratio), y: cubic(y, c1.y, c2.y, last.y, ratio) };
      };
    });
  }

  set(values: { readonly [K in keyof T]?: T[K] | Goal<NonNullable<T[K]>> }): this {
    const fixed = { ...values };
    return this.call(target => assign(target as Values, fixed));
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
    run(new Chain(this.life, [...this.plans]));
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

const nothing = () => {};
