/** The lessons of the tutorial that a player has behind them. */
export class Guides {
  /** Ids. */
  readonly finished = new Set<number | string>();
  /** The player meets the game little by little. */
  isLed = false;

  /** As the client is told: JSON, with 1 for each of them. */
  get record() {
    return { guide: JSON.stringify(Object.fromEntries([...this.finished].map(id => [id, 1]))) };
  }
}
