const LIMIT = 5;
/** Longer texts count as the same when they begin alike. */
const LONGEST = 128;

/** Keeps the log from saying the same thing again and again. */
export class RepeatedTexts {
  private readonly counts = new Map<string, number>();

  isRepeated(text: string): boolean {
    const key = text.length > LONGEST ? text.slice(0, LONGEST - 1) : text;
    const count = this.counts.get(key) ?? 0;
    if (count >= LIMIT) return true;
    this.counts.set(key, count + 1);
    return false;
  }

  clear(): void {
    this.counts.clear();
  }
}
