const units = [
  { zeros: 16, name: '万兆' },
  { zeros: 12, name: '兆' },
  { zeros: 8, name: '亿' },
  { zeros: 4, name: '万' },
] as const;

/** From here on numbers are shortened. */
const SHORT_FROM = 100000;
const SHOWN_DIGITS = 4;

const numerals = ['零', '一', '二', '三', '四', '五', '六', '七', '八', '九'] as const;
/** Within a group of four digits, from the last one. */
const places = ['', '十', '百', '千'] as const;
const groups = ['', '万', '亿'] as const;

/** Large amounts as the player reads them. */
export class NumFormat {
  /** 99999, 12.34万, 1.001亿: four digits, the others are cut off. */
  static formatNum(value: number | bigint = 0, prefix = ''): string {
    const [amount, unit] = shorten(value, units);
    return `${prefix}${amount}${unit}`;
  }

  /** The same for a label that shows the parts on its own. The largest unit is 兆. */
  static formatNumParts(
    value: number | bigint,
    out: { prefix: string; value: number; suffix: string } | null | undefined,
    prefix = '',
  ): void {
    if (!out) return;
    const [amount, unit] = shorten(value, units.slice(1));
    out.prefix = prefix;
    out.suffix = unit;
    out.value = Number(amount);
  }

  /** For whole numbers: 一百零五; 10 is 一十. An empty text for 0 and from 10¹² on. */
  static toChineseNumber(value: number): string {
    const digits = String(value);
    if (digits.length > 12) return '';
    let text = '';
    let skippedZero = false;
    for (let i = 0; i < digits.length; i++) {
      const place = digits.length - 1 - i;
      const digit = Number(digits[i]);
      if (digit) text += `${skippedZero ? '零' : ''}${numerals[digit]}${places[place % 4]}`;
      skippedZero = !digit && text !== '';
      const isGroupEnd = place % 4 === 0;
      if (isGroupEnd && Number(digits.slice(Math.max(0, i - 3), i + 1))) text += groups[place / 4];
    }
    return text;
  }
}

/** Works on the digits: powers and damage go beyond what a number holds exactly. */
function shorten(value: number | bigint, known: readonly (typeof units)[number][]): [amount: string, unit: string] {
  if (!(value >= SHORT_FROM) || value === Number.POSITIVE_INFINITY) return [String(value), ''];
  const digits = BigInt(typeof value === 'number' ? Math.floor(value) : value).toString();
  const { zeros, name } = known.find(unit => digits.length > unit.zeros)!;
  const whole = digits.slice(0, -zeros);
  const decimals = digits.slice(whole.length, Math.max(whole.length, SHOWN_DIGITS)).replace(/0+$/, '');
  return [decimals ? `${whole}.${decimals}` : whole, name];
}
