import type { ByteReader } from './ByteReader';
import { encodeUtf8 } from './utf8';

/** Writes what `ByteReader` reads. Of every number the low bits count that fit. */
export class ByteWriter {
  offset = 0;
  private bytes = new Uint8Array(64);
  private _length = 0;

  constructor(public littleEndian = true) {}

  get length(): number {
    return this._length;
  }

  /** A copy. */
  get buffer(): Uint8Array {
    return this.bytes.slice(0, this._length);
  }

  /** The writer's own bytes, valid until the next write. */
  get rawBytes(): Uint8Array {
    return this.bytes.subarray(0, this._length);
  }

  writeByte(value: number): void {
    const at = this.claim(1);
    this.bytes[at] = value;
  }

  writeShort(value: number): void {
    const at = this.claim(2);
    this.bytes[at] = this.littleEndian ? value : value >> 8;
    this.bytes[at + 1] = this.littleEndian ? value >> 8 : value;
  }

  writeInt(value: number): void {
    const at = this.claim(4);
    for (let i = 0; i < 4; i++) this.bytes[at + i] = value >> (8 * (this.littleEndian ? i : 3 - i));
  }

  writeBoolean(value: boolean): void {
    this.writeByte(value ? 1 : 0);
  }

  /** The length in groups of seven bits, the lowest first, then UTF-8. */
  writeString(text: string): void {
    const bytes = encodeUtf8(text);
    let length = bytes.length;
    for (; length > 127; length >>>= 7) this.writeByte(length | 128);
    this.writeByte(length);
    this.writeBytes(bytes);
  }

  /** Numbers travel as their decimal text. */
  writeNumber(value: number | bigint | null | undefined): void {
    this.writeString(String(value ?? 0));
  }

  writeBytes(bytes: ArrayLike<number> | null | undefined): void {
    if (!bytes) return;
    const at = this.claim(bytes.length);
    this.bytes.set(bytes, at);
  }

  append(source: ByteWriter | ByteReader | null | undefined): void {
    this.writeBytes(source instanceof ByteWriter ? source.rawBytes : source?.buffer);
  }

  /** The form that `ByteReader.init` takes. */
  toString(): string {
    return this.rawBytes.join(',');
  }

  clear(): void {
    this.bytes = new Uint8Array(64);
    this._length = 0;
    this.offset = 0;
  }

  /** Makes room at the write position and moves it on. */
  private claim(count: number): number {
    const at = this.offset;
    this.offset += count;
    if (this.offset > this.bytes.length) {
      const grown = new Uint8Array(Math.max(this.offset, this.bytes.length * 2));
      grown.set(this.rawBytes);
      this.bytes = grown;
    }
    this._length = Math.max(this._length, this.offset);
    return at;
  }
}
