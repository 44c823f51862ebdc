/*
 * Pairs a tag byte with the functions that write and read one kind of value, and builds such pairs
 * for the kinds that hold no further values. A full write puts the tag first and the bare value
 * behind it. A read starts after the tag, because the caller has already taken that byte to find
 * the codec.
 */
import { Color } from '../../engine/Color';
import { Vec2, Vec3 } from '../../engine/math';
import type { ByteReader } from '../codec/ByteReader';
import type { ByteWriter } from '../codec/ByteWriter';
import { VoValueType } from './VoValueType';

export interface VoCodec<T = unknown> {
  /** With the tag. */
  write(writer: ByteWriter, value: T): void;
  /**
   * Without the tag, for callers that have stored the kind of the value in some other way, such as
   * one name for a whole list.
   */
  writeValue(writer: ByteWriter, value: T): void;
  /** After the tag. */
  read(reader: ByteReader): unknown;
}

export function voCodec<T>(
  tag: VoValueType,
  writeValue: (writer: ByteWriter, value: T) => void,
  read: (reader: ByteReader) => unknown,
): VoCodec {
  const codec: VoCodec<T> = {
    writeValue,
    read,
    write(writer, value) {
      writer.writeByte(tag);
      writeValue(writer, value);
    },
  };
  // The cast drops T so that codecs of different kinds fit into one record. Nothing checks at run
  // time that a value suits its codec.
  return codec as VoCodec;
}

const numberCodec = (tag: VoValueType) =>
  voCodec<number>(
    tag,
    (writer, value) => writer.writeNumber(value),
    reader => reader.readNumber(),
  );

/** Ids beyond 2^53 are bigints and come back as such. */
function readInt(reader: ByteReader): number | bigint {
  const text = reader.readString();
  // "7" comes back as the number 7. "9223372036854775807" would round to 2^63, which is no safe
  // integer, so the text is parsed again as a bigint.
  return Number.isSafeInteger(Number(text)) ? Number(text) : BigInt(text);
}

export const plainCodecs: Partial<Record<VoValueType, VoCodec>> = {
  [VoValueType.Null]: voCodec(
    VoValueType.Null,
    () => {},
    () => null,
  ),
  [VoValueType.Int]: voCodec<number | bigint>(VoValueType.Int, (writer, value) => writer.writeNumber(value), readInt),
  [VoValueType.Float]: numberCodec(VoValueType.Float),
  [VoValueType.Number]: numberCodec(VoValueType.Number),
  [VoValueType.Enum]: numberCodec(VoValueType.Enum),
  [VoValueType.Boolean]: voCodec<boolean>(
    VoValueType.Boolean,
    (writer, value) => writer.writeBoolean(value),
    reader => reader.readBoolean(),
  ),
  [VoValueType.String]: voCodec<string>(
    VoValueType.String,
    (writer, value) => writer.writeString(String(value)),
    reader => reader.readString(),
  ),
  [VoValueType.Vec2]: voCodec<Vec2>(
    VoValueType.Vec2,
    (writer, { x, y }) => {
      // The parts must be written in the order of the constructor's parameters, since arguments
      // are evaluated, and so read, from left to right.
      for (const part of [x, y]) writer.writeNumber(part);
    },
    reader => new Vec2(reader.readNumber(), reader.readNumber()),
  ),
  [VoValueType.Vec3]: voCodec<Vec3>(
    VoValueType.Vec3,
    (writer, { x, y, z }) => {
      for (const part of [x, y, z]) writer.writeNumber(part);
    },
    reader => new Vec3(reader.readNumber(), reader.readNumber(), reader.readNumber()),
  ),
  [VoValueType.Color]: voCodec<Color>(
    VoValueType.Color,
    (writer, { r, g, b, a }) => writer.writeBytes([r, g, b, a]),
    reader => new Color(...reader.readBytes(4)),
  ),
};
