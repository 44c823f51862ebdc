type Value = BigNumber | number | bigint | string | null | undefined;

const QUOTIENT_DECIMALS = 9;

/**
 * A decimal number that loses no digit, for amounts beyond what `number` holds. What is no decimal number counts as 0.
 * Only `assign`, `negate` and the operations named `…Self` change the number itself.
 */
export class BigNumber {
  private sign: 1 | -1 = 1;
  /** All digits, without sign and point. */
  valStr = '0';
  /** How many of them stand behind the point. */
  scale = 0;

  constructor(value?: Value) {
    if (value !== undefined) this.assign(value);
  }

  static get Zero(): BigNumber {
    return new BigNumber();
  }

  static get One(): BigNumber {
    return new BigNumber(1);
  }

  /** 1 or -1; that of 0 is 1. */
  get factor(): number {
    return this.sign;
  }

  set factor(value: number) {
    this.sign = value > 0 ? 1 : -1;
  }

  get length(): number {
    return this.valStr.length;
  }

  assign(value: Value): this {
    const text = BigNumber.textOf(value);
    const [whole, fraction = ''] = text.replace('-', '').split('.');
    this.sign = text.startsWith('-') ? -1 : 1;
    this.valStr = whole + fraction;
    this.scale = fraction.length;
    return this;
  }

  isZero(): boolean {
    return /^0*$/.test(this.valStr);
  }

  equals(value: Value): boolean {
    return this.toString() === BigNumber.textOf(value);
  }

  notEquals(value: Value): boolean {
    return !this.equals(value);
  }

  /** The difference; its `factor` tells which one is larger. */
  comp(value: Value): BigNumber {
    return this.sub(value);
  }

  lessThan(value: Value): boolean {
    return this.comp(value).factor < 0;
  }

  greaterThan(value: Value): boolean {
    return new BigNumber(value).lessThan(this);
  }

  add(value: Value): BigNumber {
    const [a, b, scale] = align(this, new BigNumber(value));
    return fromUnits(a + b, scale);
  }

  sub(value: Value): BigNumber {
    return this.add(new BigNumber(value).negate());
  }

  mul(value: Value): BigNumber {
    const other = new BigNumber(value);
    return fromUnits(unitsOf(this) * unitsOf(other), this.scale + other.scale);
  }

  /** Nine decimals, the others are cut off. Divided by 0 it is 0. */
  div(value: Value): BigNumber {
    const [a, b] = align(this, new BigNumber(value));
    return b ? fromUnits((a * 10n ** BigInt(QUOTIENT_DECIMALS)) / b, QUOTIENT_DECIMALS) : BigNumber.Zero;
  }

  addSelf(value: Value): this {
    return this.assign(this.add(value));
  }

  subSelf(value: Value): this {
    return this.assign(this.sub(value));
  }

  mulSelf(value: Value): this {
    return this.assign(this.mul(value));
  }

  divSelf(value: Value): this {
    return this.assign(this.div(value));
  }

  negate(): this {
    if (!this.isZero()) this.factor = -this.factor;
    return this;
  }

  reverse(): BigNumber {
    return this.clone().negate();
  }

  clone(): BigNumber {
    return new BigNumber(this);
  }

  toString(): string {
    const digits = this.valStr.padStart(this.scale + 1, '0');
    const point = digits.length - this.scale;
    return BigNumber.normalize(`${this.sign < 0 ? '-' : ''}${digits.slice(0, point)}.${digits.slice(point)}`);
  }

  /** The sum of the magnitudes: here signs don't count. */
  static add(a: Value, b: Value): BigNumber {
    return magnitudeOf(a).add(magnitudeOf(b));
  }

  /** The difference of the magnitudes. */
  static sub(a: Value, b: Value): BigNumber {
    return magnitudeOf(a).sub(magnitudeOf(b));
  }

  static mul(a: Value, b: Value): BigNumber {
    return new BigNumber(a).mul(b);
  }

  static div(a: Value, b: Value): BigNumber {
    return new BigNumber(a).div(b);
  }

  static floor(value: Value): BigNumber {
    return roundTo(value, (units, one) => units / one - (units % one < 0n ? 1n : 0n));
  }

  static ceil(value: Value): BigNumber {
    return BigNumber.floor(new BigNumber(value).negate()).negate();
  }

  /** Halves go away from 0: -2.5 becomes -3. */
  static roundHalfUp(value: Value): BigNumber {
    return roundTo(value, (units, one) => (units + (units < 0n ? -one : one) / 2n) / one);
  }

  static textOf(value: Value): string {
    if (value instanceof BigNumber) return value.toString();
    return BigNumber.normalize(typeof value === 'number' ? decimalText(value) : String(value ?? ''));
  }

  /** Without needless zeros: " 0012.3400 " becomes 12.34, "1e3" 0. */
  static normalize(text: string | null | undefined): string {
    const [, sign, whole = '', fraction = ''] = /^(-?)(\d*)\.?(\d*)$/.exec((text ?? '').replace(/\s/g, '')) ?? [];
    const decimals = fraction.replace(/0+$/, '');
    const number = (whole.replace(/^0+/, '') || '0') + (decimals && `.${decimals}`);
    return number === '0' ? number : sign + number;
  }
}

/** Without the exponent that very large and very small numbers come with. */
function decimalText(value: number): string {
  if (Math.abs(value) < 1e-6) return value.toFixed(20);
  return Math.abs(value) >= 1e21 && Number.isFinite(value) ? String(BigInt(value)) : String(value);
}

function magnitudeOf(value: Value): BigNumber {
  const number = new BigNumber(value);
  number.factor = 1;
  return number;
}

/** The number in units of its last digit. */
const unitsOf = (value: BigNumber) => BigInt(value.valStr) * BigInt(value.factor);

function fromUnits(units: bigint, scale: number): BigNumber {
  const result = new BigNumber(units);
  result.scale = scale;
  return result.assign(result);
}

/** Both in units of the same size. */
function align(a: BigNumber, b: BigNumber): [a: bigint, b: bigint, scale: number] {
  const scale = Math.max(a.scale, b.scale);
  const inUnits = (value: BigNumber) => unitsOf(value) * 10n ** BigInt(scale - value.scale);
  return [inUnits(a), inUnits(b), scale];
}

function roundTo(value: Value, round: (units: bigint, one: bigint) => bigint): BigNumber {
  const number = new BigNumber(value);
  return new BigNumber(round(unitsOf(number), 10n ** BigInt(number.scale)));
}
