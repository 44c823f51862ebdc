import type { List } from './List';
import type { SortOrder } from './SortOrder';

/** Above 0 when `a` belongs behind `b`. */
export type Compare<T> = (a: T, b: T) => number;

/** Compares one field of two records, or the elements themselves when no field is named. Absent elements are the smallest. */
type CompareField = (a: unknown, b: unknown, field?: string) => number;

export class SortUtil {
  /** Sorts each stretch between two neighbouring bounds on its own. */
  static sortSegments<T>(
    list: List<T>,
    field: string,
    order: SortOrder,
    compare: CompareField,
    segments: readonly number[] = [0, list.length],
  ): void {
    const elements = list.toArray();
    for (let i = 1; i < segments.length; i++) {
      const from = segments[i - 1]!;
      const segment = elements.slice(from, segments[i]);
      exchangeSort(segment, (a, b) => compare(a, b, field) * order).forEach((element, k) => {
        list.set(from + k, element);
      });
    }
  }

  /** Adds a bound wherever the field changes between neighbours: 1, 1, 0, 0, 0 gives 0, 2, 5. */
  static segmentBounds<T>(list: List<T>, field: string, segments: number[] = [0, list.length]): number[] {
    if (list.length <= 1) return segments;
    const bounds: number[] = [];
    segments.forEach((to, i) => {
      for (let at = (segments[i - 1] ?? to) + 1; at < to; at++) {
        if (differ(list.get(at - 1), list.get(at), field)) bounds.push(at);
      }
      bounds.push(to);
    });
    segments.splice(0, segments.length, ...bounds);
    return segments;
  }

  static compareText(a: unknown, b: unknown, field?: string): number {
    return absentFirst(a, b) ?? textOf(fieldOf(a, field)).localeCompare(textOf(fieldOf(b, field)));
  }

  /** NaN when one of the two is no number. */
  static compareNumber(a: unknown, b: unknown, field?: string): number {
    const absent = absentFirst(a, b);
    if (absent !== undefined) return absent;
    const left = fieldOf(a, field) as number;
    const right = fieldOf(b, field) as number;
    if (left < right) return -1;
    if (left > right) return 1;
    return left <= right ? 0 : Number.NaN;
  }

  /** True-like values before 0, false, "" and absent ones. */
  static compareTruthy(a: unknown, b: unknown, field?: string): number {
    return absentFirst(a, b) ?? Math.sign(Number(!fieldOf(a, field)) - Number(!fieldOf(b, field)));
  }
}

/**
 * Swaps neighbours, in place, as long as the left one belongs behind the right one. Other ways to sort are faster, but
 * give another order where the comparison isn't sound, for example when it counts near values as equal.
 */
export function exchangeSort<T>(elements: T[], compare: Compare<T>): T[] {
  let swapped = true;
  for (let end = elements.length - 1; swapped && end > 0; end--) {
    swapped = false;
    for (let i = 0; i < end; i++) {
      const left = elements[i]!;
      const right = elements[i + 1]!;
      if (!(compare(left, right) > 0)) continue;
      elements[i] = right;
      elements[i + 1] = left;
      swapped = true;
    }
  }
  return elements;
}

const isAbsent = (value: unknown) => value === null || value === undefined;

const fieldOf = (element: unknown, field?: string) =>
  field === undefined ? element : (element as Record<string, unknown>)[field];

const textOf = (value: unknown) => (isAbsent(value) ? '' : String(value));

function absentFirst(a: unknown, b: unknown): number | undefined {
  if (isAbsent(b)) return 1;
  return isAbsent(a) ? -1 : undefined;
}

function differ(a: unknown, b: unknown, field: string): boolean {
  if (isAbsent(a) || isAbsent(b)) return isAbsent(a) !== isAbsent(b);
  return fieldOf(a, field) !== fieldOf(b, field);
}
