import { createHash } from 'node:crypto';
import { pack } from '../../../src/core/codec/QuickLz';
import { signing } from '../../../src/core/settings';

const AnswerHeader = 9;
const RequestHeader = 41;
const LongBody = 1000;
/** The length has 16 bits. */
const PartSize = 60000;

/** A request, the answer to it, or a push, which answers request 0. */
export interface Message {
  sid: number;
  module: number;
  cmd: number;
  body: Uint8Array;
}

/** Throws when the frame is damaged or somebody else signed it. */
export function readRequest(frame: Buffer): Message {
  if (frame.length < RequestHeader || frame.readUInt16BE(0) !== frame.length - 2) throw new Error('wrong length');
  const sid = frame[4]!;
  const module = frame[5]!;
  const cmd = frame.readUInt16BE(2) - (module % 10);
  const tag = createHash('md5').update(`${signing.session}${module}${cmd}${sid}`).digest('hex');
  if (frame[8] !== tag.length || frame.toString('latin1', 9, RequestHeader) !== tag) throw new Error('wrong signature');
  return { sid, module, cmd, body: Buffer.from(frame.subarray(RequestHeader)).reverse() };
}

/**
 * A long body is compressed, and cut if it is still too long for one frame. The last part goes first, because nobody
 * may rely on their order.
 */
export function writeAnswer({ sid, module, cmd, body }: Message): Buffer[] {
  const isCompressed = body.length > LongBody;
  const sent = isCompressed ? pack(body) : body;
  const count = Math.max(1, Math.ceil(sent.length / PartSize));
  const frames: Buffer[] = [];
  for (let id = count - 1; id >= 0; id--) {
    const part = sent.subarray(id * PartSize, (id + 1) * PartSize);
    const header = Buffer.alloc(AnswerHeader);
    header.writeUInt16BE(AnswerHeader - 2 + part.length);
    header.set([sid, id, count, module], 2);
    header.writeUInt16BE(cmd, 6);
    header.writeUInt8(isCompressed ? 1 : 0, 8);
    frames.push(Buffer.concat([header, part]));
  }
  return frames;
}
