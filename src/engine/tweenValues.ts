export type Values = Record<string, unknown>;
export interface Goals {
  readonly [key: string]: number | Goals;
}

/** Gives a number in place of the straight way from start to end. The ratio is the eased one. */
export type Progress = (start: number, end: number, current: number, ratio: number) => number;

/** From where to where one number goes, or the numbers inside an object. */
interface Way {
  key: string;
  start: number;
  end: number;
  inner?: Way[];
}

/** Targets are read once: the caller may go on using its vectors. */
export function copyGoals(goals: Goals): Goals {
  return Object.fromEntries(
    Object.entries(goals).map(([key, goal]) => [key, typeof goal === 'object' ? copyGoals(goal) : goal]),
  );
}

export function findWays(holder: Values, goals: Goals, relative: boolean): Way[] {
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

export function move(holder: Values, ways: readonly Way[], ratio: number, progress?: Progress): void {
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

/** Plain objects name only what changes in a vector or colour; everything else is written as it is. */
export function assign(holder: Values, values: Values): void {
  for (const [key, value] of Object.entries(values)) {
    const old = holder[key];
    const isPart = isObject(value) && value.constructor === Object && isObject(old) && old.constructor !== Object;
    holder[key] = isPart ? Object.assign(copyOf(old), value) : value;
  }
}

const isObject = (value: unknown): value is Values => typeof value === 'object' && value !== null;

const copyOf = (value: Values): Values => Object.assign(Object.create(Object.getPrototypeOf(value)), value);

export function cubic(start: number, c1: number, c2: number, end: number, ratio: number): number {
  if (ratio === 1) return end;
  const rest = 1 - ratio;
  return rest ** 3 * start + 3 * rest * rest * ratio * c1 + 3 * rest * ratio * ratio * c2 + ratio ** 3 * end;
}
