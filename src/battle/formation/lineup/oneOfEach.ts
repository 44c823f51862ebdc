/** One of each sort, with how many there are in all stacks. What one stack lacks the others make up for. */
export function oneOfEach<Thing>(
  things: readonly Thing[],
  sortOf: (thing: Thing) => string,
  numOf: (thing: Thing) => number,
): (readonly [thing: Thing, num: number])[] {
  const sorts = new Map<string, readonly [thing: Thing, num: number]>();
  for (const thing of things) {
    const num = numOf(thing);
    const [first, sum] = sorts.get(sortOf(thing)) ?? [thing, 0];
    sorts.set(sortOf(thing), [sum > 0 ? first : thing, sum + num]);
  }
  return [...sorts.values()].filter(([, num]) => num > 0);
}
