/** How many the rocket says there are: it doesn't count exactly. */
export function approxCount(num: number): number {
  if (num < 0 || num > 15) return num;
  if (num <= 2) return 1;
  if (num <= 7) return 5;
  return num <= 12 ? 10 : 14;
}
