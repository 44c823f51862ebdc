/** Keeps what was made, up to a total size; what was asked for longest ago goes first. */
export class BoundedCache<T> {
  private readonly entries = new Map<string, T>();
  private total = 0;

  constructor(
    private readonly limit: number,
    private readonly sizeOf: (value: T) => number,
  ) {}

  get(key: string, make: () => T | undefined): T | undefined {
    const kept = this.entries.get(key);
    if (kept !== undefined) {
      this.entries.delete(key);
      this.entries.set(key, kept);
      return kept;
    }
    const made = make();
    if (made === undefined) return undefined;
    this.entries.set(key, made);
    this.total += this.sizeOf(made);
    for (const [oldest, value] of this.entries) {
      if (this.total <= this.limit) break;
      this.entries.delete(oldest);
      this.total -= this.sizeOf(value);
    }
    return made;
  }
}
