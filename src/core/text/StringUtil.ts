export class StringUtil {
  /** 0.1234 with one decimal is "12.3%"; further ones are cut off. */
  static toPercent(value: number, digits: number): string {
    const unit = 10 ** digits;
    // 0.29 * 100 is a hair below 29
    const whole = Math.trunc(Number((value * 100 * unit).toPrecision(15)));
    return `${whole / unit}%`;
  }

  /** Only the whole part of the number. */
  static padNum(value: number, width: number, char: string): string {
    return String(Math.trunc(value)).padStart(width, char);
  }

  static formatHMS(hours: number, minutes: number, seconds: number): string {
    return `${StringUtil.padNum(hours, 2, '0')}:${StringUtil.formatMS(minutes, seconds)}`;
  }

  static formatMS(minutes: number, seconds: number): string {
    return `${StringUtil.padNum(minutes, 2, '0')}:${StringUtil.padNum(seconds, 2, '0')}`;
  }

  static signed(value: number): string {
    return value > 0 ? `+${value}` : String(value);
  }

  static plusSigned(value: number): string {
    return StringUtil.signed(value);
  }

  static minusSigned(value: number): string {
    return String(value);
  }

  /** Of a plain text only the first occurrence. `to` is taken as it stands, also with a "$" in it. */
  static replaceText(text: string, from: string | RegExp, to: string): string;
  static replaceText(text: string | undefined, from: string | RegExp, to: string): string | undefined;
  static replaceText(text: string | undefined, from: string | RegExp, to: string): string | undefined {
    return text?.replace(from, () => to);
  }

  static hasDot(text: string): boolean {
    return text.includes('.');
  }

  /** Without its dot; empty when there is none. */
  static extOf(text: string): string {
    return StringUtil.hasDot(text) ? text.slice(text.lastIndexOf('.') + 1) : '';
  }

  static stripExt(text: string): string {
    return StringUtil.hasDot(text) ? text.slice(0, text.lastIndexOf('.')) : text;
  }

  /** `{0}` is the first argument. One that is missing leaves its placeholder. */
  static format(pattern: string, ...args: unknown[]): string {
    return pattern.replace(/\{(\d+)\}/g, (placeholder, n) => String(args[n] ?? placeholder));
  }
}
