/**
 * Calls `apply` with what a field holds, now and after each change. So subclasses give a setting by a plain field, and
 * it acts at once all the same when it is changed later.
 */
export function follow<T extends object, K extends keyof T>(owner: T, field: K, apply: (value: T[K]) => void): void {
  let value = owner[field];
  apply(value);
  Object.defineProperty(owner, field, {
    configurable: true,
    enumerable: true,
    get: () => value,
    set(next: T[K]) {
      value = next;
      apply(next);
    },
  });
}
