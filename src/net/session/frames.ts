import { ByteReader } from '../../core/codec/ByteReader';
import { ByteWriter } from '../../core/codec/ByteWriter';
import { RandomUtil } from '../../core/math/RandomUtil';
import { signing } from '../../core/settings';
import { md5 } from './md5';

/** A longer body doesn't fit in the 16 bits of the length. */
export const MaxBody = 65496;

const RequestHeader = 39;
const AnswerHeader = 9;

export interface RequestFrame {
  module: number;
  cmd: number;
  sid: number;
  body?: Uint8Array;
}

/** An answer, a push, or one part of an answer. */
export interface PacketPart {
  /** Of the request that is answered. */
  sid: number;
  partId: number;
  partCount: number;
  module: number;
  cmd: number;
  isCompressed: boolean;
  body: Uint8Array;
}

/** The body travels backwards. */
export function writeRequest({ module, cmd, sid, body = new Uint8Array(0) }: RequestFrame): Uint8Array<ArrayBuffer> {
  const frame = new ByteWriter(false);
  frame.writeShort(body.length + RequestHeader);
  frame.writeShort(cmd + (module % 10));
  frame.writeByte(sid);
  frame.writeByte(module);
  frame.writeShort(RandomUtil.rangeInt(1, 16383));
  frame.writeString(md5(`${signing.session}${module}${cmd}${sid}`));
  frame.writeBytes(body.slice().reverse());
  return frame.buffer as Uint8Array<ArrayBuffer>;
}

const reader = new ByteReader();

/** Undefined when the frame ends inside its header. */
export function readAnswer(bytes: Uint8Array): PacketPart | undefined {
  if (bytes.length < AnswerHeader) return undefined;
  reader.init(bytes, false);
  reader.readShort(); // the length, which the socket tells as well
  return {
    sid: reader.readByte(),
    partId: reader.readByte(),
    partCount: reader.readByte(),
    module: reader.readByte(),
    cmd: reader.readShort(),
    isCompressed: reader.readByte() > 0,
    body: reader.readBytes(),
  };
}

export function joinParts(parts: readonly PacketPart[]): Uint8Array {
  const joined = new ByteWriter();
  for (const { body } of [...parts].sort((a, b) => a.partId - b.partId)) joined.writeBytes(body);
  return joined.buffer;
}
