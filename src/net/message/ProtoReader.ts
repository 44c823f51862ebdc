import { decodeUtf8 } from '../../core/codec/utf8';
import { WireType } from './FieldDescriptor';

/** Reads the wire format of Protocol Buffers. It throws when the bytes end inside a value. */
export class ProtoReader {
  bytes: Uint8Array = new Uint8Array(0);
  at = 0;

  /** The low 32 bits of a varint. */
  uint32(): number {
    const { bytes } = this;
    let byte = bytes[this.at++]!;
    if (byte < 128) return byte;
    let value = byte & 127;
    for (let shift = 7; shift < 70; shift += 7) {
      byte = bytes[this.at++]!;
      if (shift < 32) value |= (byte & 127) << shift;
      if (byte < 128) return value >>> 0;
    }
    throw this.broken();
  }

  /** A number, or a bigint beyond 2^53. */
  int64(isSigned: boolean): number | bigint {
    const { bytes } = this;
    let low = 0;
    let high = 0;
    for (let shift = 0; shift < 28; shift += 7) {
      const byte = bytes[this.at++]!;
      low |= (byte & 127) << shift;
      if (byte < 128) return low;
    }
    for (let shift = 28; shift < 70; shift += 7) {
      const byte = bytes[this.at++]!;
      const bits = byte & 127;
      if (shift > 28) high |= bits << (shift - 32);
      else {
        low |= bits << 28;
        high = bits >> 4;
      }
      if (byte < 128) return join(low >>> 0, isSigned ? high : high >>> 0);
    }
    throw this.broken();
  }

  text(): string {
    const end = this.end();
    const text = decodeUtf8(this.bytes, this.at, end);
    this.at = end;
    return text;
  }

  /** Reads a length: the position after that many bytes. */
  end(): number {
    const length = this.uint32();
    const end = this.at + length;
    if (end > this.bytes.length) throw this.broken();
    return end;
  }

  /** Passes over a value that nobody knows. */
  skip(wire: WireType): void {
    switch (wire) {
      case WireType.Base:
        this.uint32();
        break;
      case WireType.Bit64:
        this.at += 8;
        break;
      case WireType.Auto:
        this.at = this.end();
        break;
      case WireType.groupStart:
        for (let tag = this.uint32(); (tag & 7) !== WireType.EndGrop; tag = this.uint32()) this.skip(tag & 7);
        break;
      case WireType.Bit32:
        this.at += 4;
        break;
      default:
        throw new Error(`Unknown wire type ${wire} at byte ${this.at}`);
    }
  }

  broken(): Error {
    return new RangeError(`The message breaks off or is corrupt at byte ${this.at} of ${this.bytes.length}`);
  }
}

function join(low: number, high: number): number | bigint {
  const value = high * 2 ** 32 + low;
  return Number.isSafeInteger(value) ? value : (BigInt(high) << 32n) + BigInt(low);
}
