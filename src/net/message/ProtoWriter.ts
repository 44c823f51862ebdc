import { writeUtf8 } from '../../core/codec/utf8';

const TwoTo32 = 2 ** 32;

/**
 * Writes the wire format of Protocol Buffers. What doesn't fit in `bytes` is lost but counted, so whoever finds `at`
 * past the end tries again with more room: cheaper than a look at the room before every byte.
 */
export class ProtoWriter {
  bytes = new Uint8Array(1 << 16);
  at = 0;

  uint32(value: number): void {
    value >>>= 0;
    while (value > 127) {
      this.bytes[this.at++] = value | 128;
      value >>>= 7;
    }
    this.bytes[this.at++] = value;
  }

  /** A negative number takes ten bytes, as if it had 64 bits. */
  int32(value: number): void {
    if (value >= 0) this.uint32(value);
    else this.int64(value | 0);
  }

  /** Also takes the decimal text that a large id becomes in stored data. */
  int64(value: number | bigint | string): void {
    if (typeof value !== 'number') {
      const bits = BigInt.asUintN(64, BigInt(value));
      this.halves(Number(bits & 0xffffffffn), Number(bits >> 32n));
    } else if (value >= 0 && value < TwoTo32) {
      this.uint32(value);
    } else {
      const whole = Math.trunc(value);
      const high = Math.floor(whole / TwoTo32);
      this.halves(whole - high * TwoTo32, high >>> 0);
    }
  }

  private halves(low: number, high: number): void {
    while (high > 0 || low > 127) {
      this.bytes[this.at++] = low | 128;
      low = ((low >>> 7) | (high << 25)) >>> 0;
      high >>>= 7;
    }
    this.bytes[this.at++] = low;
  }

  text(value: string): void {
    const start = this.open();
    this.at = writeUtf8(value, this.bytes, this.at);
    this.close(start);
  }

  /** Begins something whose length stands before it; `close` fills the length in. */
  open(): number {
    return this.at++;
  }

  close(start: number): void {
    const length = this.at - start - 1;
    if (length < 128) {
      this.bytes[start] = length;
      return;
    }
    const shift = length < 1 << 14 ? 1 : length < 1 << 21 ? 2 : length < 1 << 28 ? 3 : 4;
    this.bytes.copyWithin(start + 1 + shift, start + 1, this.at);
    this.at = start;
    this.uint32(length);
    this.at += length;
  }
}
