import { JsonUtil } from '../base/JsonUtil';
import { ByteValueKind } from '../enums/ByteValueKind';
import { decodeUtf8 } from './utf8';

const nothing = new Uint8Array(0);

/**
 * Reads frames, table packages and stored objects. To begin a read at or past the end is an error;
 * a number that runs past the end counts the missing bytes as 0.
 */
export class ByteReader {
  buffer: Uint8Array = nothing;
  offset = 0;
  littleEndian = true;

  /** Bytes, which are not copied, or their decimal values joined by commas. */
  init(data: Uint8Array | string, littleEndian = true): this {
    this.buffer = typeof data === 'string' ? bytesOf(data) : data;
    this.offset = 0;
    this.littleEndian = littleEndian;
    return this;
  }

  clear(): void {
    this.buffer = nothing;
    this.offset = 0;
  }

  get length(): number {
    return this.buffer.length;
  }

  atEnd(): boolean {
    return this.offset >= this.length;
  }

  readByte(): number {
    this.begin();
    return this.next();
  }

  /** 0 to 65535. */
  readShort(): number {
    this.begin();
    const first = this.next();
    const second = this.next();
    return this.littleEndian ? first | (second << 8) : (first << 8) | second;
  }

  /** Signed, 32 bits. */
  readInt(): number {
    this.begin();
    return this.next32();
  }

  /** Signed; exact up to 2^53. */
  readInt64(): number {
    this.begin();
    const first = this.next32();
    const second = this.next32();
    const [low, high] = this.littleEndian ? [first, second] : [second, first];
    return high * 2 ** 32 + (low >>> 0);
  }

  readBoolean(): boolean {
    return this.next() !== 0;
  }

  readString(): string {
    this.begin();
    return decodeUtf8(this.readBytes(this.nextLength()));
  }

  /** Numbers travel as their decimal text. */
  readNumber(): number {
    return Number(this.readString());
  }

  /** A view of the next bytes: all that are left without a count, and never more than that. */
  readBytes(count = Number.POSITIVE_INFINITY): Uint8Array {
    const start = this.offset;
    const end = Math.max(start, Math.min(start + count, this.length));
    this.offset = end;
    return this.buffer.subarray(start, end);
  }

  readByType(kind: ByteValueKind): unknown {
    switch (kind) {
      case ByteValueKind.Byte:
        return this.readByte();
      case ByteValueKind.Short:
        return this.readShort();
      case ByteValueKind.Int:
        return this.readInt();
      case ByteValueKind.Number:
        return this.readNumber();
      case ByteValueKind.Boolean:
        return this.readBoolean();
      case ByteValueKind.String:
        return this.readString();
      case ByteValueKind.Json:
      case ByteValueKind.Any:
        return JsonUtil.parse(this.readString());
      default:
        return undefined;
    }
  }

  /** The form that `init` takes. */
  toString(): string {
    return this.buffer.join(',');
  }

  private begin(): void {
    if (this.atEnd()) throw new RangeError(`Nothing left to read at ${this.offset} of ${this.length} bytes`);
  }

  private next(): number {
    return this.buffer[this.offset++] ?? 0;
  }

  private next32(): number {
    const [a, b, c, d] = [this.next(), this.next(), this.next(), this.next()];
    return this.littleEndian ? a | (b << 8) | (c << 16) | (d << 24) : (a << 24) | (b << 16) | (c << 8) | d;
  }

  /** Seven bits a byte, the lowest first; the high bit says that more follow. */
  private nextLength(): number {
    let length = 0;
    let byte = 128;
    for (let unit = 1; byte > 127 && unit < 2 ** 35; unit *= 128) {
      byte = this.next();
      length += (byte & 127) * unit;
    }
    return length;
  }
}

const bytesOf = (text: string) =>
  text === '' ? nothing : Uint8Array.from(text.split(','), value => Number.parseInt(value, 10));
