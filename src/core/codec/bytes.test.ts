/*
 * Checks the byte codec by feeding it small hand-made arrays and by writing values and reading
 * them back. The reader is tried in both byte orders, on its comma-separated text form and on
 * damaged lengths. The writer's output goes through that same text form into a reader, so both
 * sides must agree on the layout. The UTF-8 functions are compared with the platform's TextEncoder
 * and then given broken input.
 */
import { describe, expect, it } from 'vitest';
import { ByteValueKind } from '../enums/ByteValueKind';
import { ByteReader } from './ByteReader';
import { ByteWriter } from './ByteWriter';
import { decodeUtf8, encodeUtf8 } from './utf8';

const reader = (bytes: number[], littleEndian = true) => new ByteReader().init(Uint8Array.from(bytes), littleEndian);

describe('ByteReader', () => {
  // Each row has the expected little-endian result before the big-endian one: 1, 2 is 1 + 2 * 256
  // = 513 or 1 * 256 + 2 = 258. In the last row the three missing bytes count as 0, so the 7 is
  // either the lowest or the highest byte.
  it.each([
    ['readShort', [1, 2], 513, 258],
    ['readInt', [255, 255, 255, 127], 0x7fffffff, -129],
    ['readInt64', Array(8).fill(255), -1, -1],
    ['readInt64', [0, 0, 0, 0, 0, 0, 1, 0], 2 ** 48, 256],
    ['readInt64', [0, 0, 0, 0, 0, 0, 0, 1], 2 ** 56, 1],
    ['readInt', [7], 7, 7 << 24],
  ] as const)('%s of %j in either byte order', (read, bytes, little, big) => {
    expect([reader([...bytes])[read](), reader([...bytes], false)[read]()]).toEqual([little, big]);
  });

  it('takes its own text form, and begins no read at the end', () => {
    const text = new ByteReader().init('1,x,258');
    // What is no number becomes 0, and 258 keeps its low eight bits, 2.
    expect([text.readByte(), text.readByte(), text.readByte()]).toEqual([1, 0, 2]);
    expect(() => text.readByte()).toThrow('3 of 3 bytes');
    expect(() => text.readString()).toThrow();
    expect(text.readBoolean()).toBe(false);
  });

  it('never leaves the bytes for a wrong length', () => {
    // The first five bytes are a length prefix that cannot fit the two bytes behind it, so the
    // string is just those two.
    const bytes = reader([0xff, 0xff, 0xff, 0xff, 0x7f, 65, 66]);
    expect([bytes.readString(), bytes.atEnd()]).toEqual(['AB', true]);
    bytes.offset = 5;
    expect([...bytes.readBytes(-4), bytes.offset]).toEqual([5]);
    // Each 0x80 announces another length byte. The reader gives up after five instead of running
    // through all 400.
    const endless = reader(Array(400).fill(0x80));
    expect([endless.readString(), endless.offset]).toEqual(['', 5]);
  });
});

it('what is written can be read, in either byte order', () => {
  for (const littleEndian of [true, false]) {
    const writer = new ByteWriter(littleEndian);
    // Only the low bits are kept: 257 comes back as 1, and 65536 + 5 as 5.
    writer.writeByte(257);
    writer.writeShort(65536 + 5);
    writer.writeInt(-2);
    writer.writeBoolean(true);
    writer.writeString('名'.repeat(100));
    writer.writeNumber(1.5);
    writer.writeNumber(undefined);
    writer.writeString('{"a":[1]}');
    const whole = new ByteWriter(littleEndian);
    whole.append(writer);
    whole.append(undefined);
    whole.append(new ByteReader().init('9,8'));
    const back = new ByteReader().init(whole.toString(), littleEndian);
    const k = ByteValueKind;
    // The kinds must stand in the order of the writes above. The last string is read as Any, which
    // turns its JSON into an object.
    const kinds = [k.Byte, k.Short, k.Int, k.Boolean, k.String, k.Number, k.Number, k.Any];
    const values = kinds.map(kind => back.readByType(kind));
    expect(values).toEqual([1, 5, -2, true, '名'.repeat(100), 1.5, 0, { a: [1] }]);
    expect([...back.readBytes()]).toEqual([9, 8]);
  }
});

it('a string has its length in groups of seven bits before it', () => {
  const writer = new ByteWriter();
  writer.writeString('');
  writer.writeString('x'.repeat(200));
  // 200 is split into its low seven bits, 72, plus the flag 0x80 for more to come, which gives
  // 0xc8, and then 200 >> 7 = 1.
  expect([...writer.buffer.subarray(0, 4)]).toEqual([0, 0xc8, 0x01, 120]);
});

it('overwrites from where the writer is put', () => {
  const writer = new ByteWriter(false);
  writer.writeShort(0);
  writer.writeBytes([1, 2, 3]);
  // Moving the offset back leaves the length at 5, so a size can be filled in at the front once
  // the body is written.
  writer.offset = 0;
  writer.writeShort(writer.length);
  expect([...writer.buffer]).toEqual([0, 5, 1, 2, 3]);
});

describe('UTF-8', () => {
  it.each([
    '',
    'abcdefgh',
    'id_100023_90000017',
    '12345678名字',
    '😀é',
    `${'名'.repeat(20)}😀`,
    '\ufeffBOM stays'.repeat(4),
  ])('writes and reads %j', text => {
    expect(encodeUtf8(text)).toEqual(new TextEncoder().encode(text));
    expect(decodeUtf8(encodeUtf8(text))).toBe(text);
  });

  it.each([
    ['half an emoji', encodeUtf8('a😀'.slice(0, 2)), 'a\ufffd'],
    ['a stray byte', [0x80, 65], 'A'],
    ['a character cut off', [0xe5, 0x90], '\u5400'],
    ['the same in a long text', [...Array(40).fill(65), 0xe5, 0x90], `${'A'.repeat(40)}\u5400`],
  ])('reads %s', (_, bytes, text) => expect(decodeUtf8(Uint8Array.from(bytes))).toBe(text));
});
