/** What a player has taken in activities: which rows of each, and how often. */
export class Taken {
  private readonly counts = new Map<number, Map<number, number>>();

  /** Of one activity, by the row's number. */
  in(id: number): Map<number, number> {
    const rows = this.counts.get(id) ?? new Map();
    this.counts.set(id, rows);
    return rows;
  }
}
