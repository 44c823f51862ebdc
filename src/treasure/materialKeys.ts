import type { UuidNum } from '../net/records/SEntity';

// Materials are chosen one by one, also out of a stack. So each of them has a key, "uuid#0", "uuid#1" …

export const keysOf = ({ uuid, num }: UuidNum): string[] =>
  Array.from({ length: num || 1 }, (_, unit) => `${uuid}#${unit}`);

/** How many are chosen of each stack, in the order of the choice. */
export function stacksOf(keys: readonly string[]): UuidNum[] {
  const stacks = new Map<string, UuidNum>();
  for (const key of keys) {
    const uuid = key.slice(0, key.lastIndexOf('#'));
    stacks.set(uuid, { uuid, num: (stacks.get(uuid)?.num ?? 0) + 1 });
  }
  return [...stacks.values()];
}
