/** What something costs that becomes dearer each time. Behind the last price it stays the same. */
export class PurchasePrices {
  /** Of the first purchase, the second … */
  constructor(private readonly prices: readonly number[]) {}

  /** Of the next `count` after `bought` purchases. */
  total(bought: number, count: number): number {
    const listed = this.prices.slice(bought, bought + count);
    return listed.reduce((sum, price) => sum + price, 0) + (count - listed.length) * this.last;
  }

  /** How many more the money pays for, up to `limit`. */
  affordable(bought: number, money: number, limit: number): number {
    let count = 0;
    for (const price of this.prices.slice(bought)) {
      if (count >= limit || price > money) return count;
      money -= price;
      count++;
    }
    if (this.last > 0) return Math.min(limit, count + Math.floor(money / this.last));
    return Number.isFinite(limit) ? limit : Math.max(1, count); // free
  }

  private get last(): number {
    return this.prices.at(-1) ?? 0;
  }
}
