/** Lower numbers come first. Each decides only between those that are equal so far. */
export function sortedBy<T>(things: readonly T[], rankOf: (thing: T) => readonly number[]): T[] {
  const ranked = things.map(thing => ({ thing, rank: rankOf(thing) }));
  ranked.sort((a, b) => a.rank.reduce((by, value, i) => by || value - b.rank[i]!, 0));
  return ranked.map(({ thing }) => thing);
}
