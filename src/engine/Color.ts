/** Channels from 0 to 255. */
export class Color {
  static readonly WHITE: Readonly<Color> = Object.freeze(new Color());
  static readonly BLACK: Readonly<Color> = Object.freeze(new Color(0, 0, 0));

  constructor(
    public r = 255,
    public g = 255,
    public b = 255,
    public a = 255,
  ) {}

  /** "#rrggbb", "rrggbb", "#rgb" or either with an alpha pair; an unreadable text gives white. */
  static fromHex(text: string): Color {
    let hex = text.trim().replace(/^#/, '');
    if (hex.length === 3) hex = hex.replace(/./g, '$&$&');
    if (!/^([0-9a-f]{6}|[0-9a-f]{8})$/i.test(hex)) return new Color();
    const channel = (at: number) => Number.parseInt(hex.slice(at, at + 2), 16);
    return new Color(channel(0), channel(2), channel(4), hex.length === 8 ? channel(6) : 255);
  }

  /** Without alpha. */
  static fromNumber(rgb: number): Color {
    return new Color((rgb >> 16) & 255, (rgb >> 8) & 255, rgb & 255);
  }

  /** "#rrggbb" */
  toHex(): string {
    return `#${this.toNumber().toString(16).padStart(6, '0')}`;
  }

  /** 0xrrggbb */
  toNumber(): number {
    return (byte(this.r) << 16) | (byte(this.g) << 8) | byte(this.b);
  }

  clone(): Color {
    return new Color(this.r, this.g, this.b, this.a);
  }

  equals(other: Readonly<Color>): boolean {
    return this.r === other.r && this.g === other.g && this.b === other.b && this.a === other.a;
  }
}

const byte = (value: number) => Math.min(255, Math.max(0, Math.round(value)));
