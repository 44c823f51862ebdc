import { single } from '../base/single';

const currencyFirst = ['cn', 'gTW', 'TW'];
/** Here `symbolFirst` decides. */
const eitherOrder = ['gja', 'en'];
const sharesTakenOff = ['ko', 'gko', 'ja', 'gja', 'en', 'gTW', 'TW'];

/** Prices and discounts as they are written where the player lives. */
export class RegionFormat {
  static getInstance() {
    return single(RegionFormat);
  }

  /** Region code. */
  lang = '';
  symbolFirst = 0;

  getLang(): string {
    return this.lang;
  }

  formatPrice(price: number | string, currency: string): string {
    return this.priceParts(price, currency).join('');
  }

  /** Price and currency in their order. */
  priceParts(price: number | string, currency: string, _unit = 1): [number | string, number | string] {
    const isCurrencyFirst =
      currencyFirst.includes(this.lang) || (eitherOrder.includes(this.lang) && this.symbolFirst !== 0);
    return isCurrencyFirst ? [currency, price] : [price, currency];
  }

  makePrice(price: number | string, currency: string, _unit = 1) {
    return { price, currency };
  }

  /** `discount` is what remains to be paid: 8 or 80 for 80 %, 85 for 85 %. Style 1 ends in 折, 2 in nothing, others in %. */
  formatDiscount(discount: number, style = 0): string {
    const amount = this.discountAmount(discount);
    if (style === 1) return `${amount}折`;
    return style === 2 ? String(amount) : `${amount}%`;
  }

  private discountAmount(discount: number): number {
    if (sharesTakenOff.includes(this.lang)) return 100 - (discount < 10 ? discount * 10 : discount);
    if (this.lang !== 'cn') return 0;
    return discount % 10 ? discount : discount / 10;
  }
}
