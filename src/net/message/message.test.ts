import protobuf from 'protobufjs';
import { describe, expect, it } from 'vitest';
import { Dictionary } from '../../core/collections/Dictionary';
import { BaseType, type FieldDescriptor, FieldKind } from './FieldDescriptor';
import { declaredMessages, type MessageClass } from './MessageClass';
import { bool, type Decoded, i32, i64, list, map, message, one, text, u32, u64 } from './message';
import { ProtoCodec } from './ProtoCodec';
import { type Answers, ask, type Exact, type Handlers, push, type Requests, serverModule, tell } from './serverModule';

import.meta.glob(['../../**/*Msg.ts', '../records/*.ts'], { eager: true });
/** Not those that tests declare wrongly on purpose. */
const gameMessages = [...declaredMessages];

const Item = message({ id: i32(1), name: text(2) });
const All = message({
  count: u32(1),
  change: i32(2),
  isNew: bool(3),
  name: text(4),
  item: one(5, Item),
  codes: list(6, u32),
  names: list(7, text),
  items: list(16, Item),
  places: map(17, u32, text),
  byName: map(18, text, Item),
});
const Tree = message({
  name: text(1),
  get parts() {
    return list(2, Tree);
  },
});
const Wide = message({ signed: i64(1), unsigned: u64(2), ids: map(3, u64, u32) });
const GameMsg = serverModule(80, {
  start: ask(1, {}, { id: i32(2) }),
  finish: ask(3, { id: i32(1) }, { item: one(2, Item), id: i32(3) }),
  detail: ask(46, {}, {}, { answerCmd: 48 }),
  seen: tell(5, { id: i32(1) }),
  changed: push(6, { items: list(1, Item) }),
});

const encode = <M extends MessageClass>(cls: M, value: Parameters<typeof ProtoCodec.encode<M>>[0]) =>
  ProtoCodec.encode(value, cls).finish();

const samples: { [base in BaseType]?: unknown } = {
  [BaseType.uint32]: 5,
  [BaseType.int32]: -5,
  [BaseType.uint64]: 2n ** 60n,
  [BaseType.int64]: -6,
  [BaseType.string]: '名',
  [BaseType.bool]: true,
};

/** Every field filled, records three deep. */
function sampleOf(cls: MessageClass, depth = 3): object {
  const sample: Record<string, unknown> = {};
  cls.defines?.foreach((_, { n, ft, bt, vbt, refCls }) => {
    if (refCls && depth === 0) return;
    const value = (base = bt) => (base === BaseType.object ? sampleOf(refCls!, depth - 1) : samples[base]);
    if (ft === FieldKind.single) sample[n] = value();
    else if (ft === FieldKind.repeated) sample[n] = [value(), value()];
    else sample[n] = new Dictionary().add(value() as number, value(vbt));
  });
  return sample;
}

it('every message of the game survives a round trip, full and empty', () => {
  for (const cls of gameMessages) {
    const sample = sampleOf(cls);
    expect(ProtoCodec.create(cls, sample)).toEqual(sample);
    expect(ProtoCodec.create(cls, {})).toEqual({});
  }
});

describe('a declaration', () => {
  it('gives the field table, with err before the fields of an answer', () => {
    const table = GameMsg.commands.finish.in.message.defines!;
    const fields: [number, FieldDescriptor][] = [];
    table.foreach((no, field) => fields.push([no, field]));
    expect(fields).toEqual([
      [1, { n: 'err', ft: 1, wt: 0, bt: 4 }],
      [2, { n: 'item', ft: 1, wt: 2, bt: 14, refCls: Item }],
      [3, { n: 'id', ft: 1, wt: 0, bt: 1 }],
    ]);
    expect(GameMsg.commands.finish.in.message.defines).toBe(table);
    expect(GameMsg.commands.start.out.message.defines).toBeUndefined();
  });

  it('answers a request with the next number unless told otherwise', () => {
    const { start, detail } = GameMsg.commands;
    expect([start.in.cmd, detail.in.cmd]).toEqual([2, 48]);
  });

  it('refuses a number that is taken', () => {
    const Twice = message({ id: i32(1), name: text(1) });
    expect(() => Twice.defines).toThrow('"id" and "name" share the number 1');
    expect(() => serverModule(9, { a: ask(1, {}, {}), b: push(2, {}) })).toThrow('"a" and "b"');
  });

  it('lets the compiler find what is misspelt or forgotten', () => {
    type Game = typeof GameMsg;
    const requests: Partial<Requests<Game>>[] = [
      { finish: { id: 1 } },
      // @ts-expect-error the request has no such field
      { finish: { di: 1 } },
      // @ts-expect-error a push is not sent
      { changed: {} },
    ];
    const handlers: Partial<Handlers<Game>> = {
      finish: ({ item, id }) => item?.name.at(id),
      // @ts-expect-error the push has no such field
      changed: ({ item }) => item,
    };
    // @ts-expect-error "changed" has no handler
    const forgotten: Handlers<Game> = { start: null, finish: null, detail: null };
    const answers = <A extends Partial<Answers<Game, object>>>(given: A & Exact<A, Game>) => given;
    answers({ finish: ({ id }) => ({ id, item: { id } }), seen: () => {} });
    // @ts-expect-error the answer has no such field
    answers({ finish: ({ id }) => ({ id, itm: { id } }) });
    const tree = { parts: [{ parts: [{ name: 'leaf' }] }] } as Decoded<typeof Tree>;
    // @ts-expect-error nor has a record in a record
    expect(tree.parts?.[0]?.parts?.[0]?.nam).toBeUndefined();
    expect([requests, handlers, forgotten]).toHaveLength(3);
  });
});

describe('the codec', () => {
  it('speaks Protocol Buffers', () => {
    const { root } = protobuf.parse(`syntax = "proto3";
      message Item { optional int32 id = 1; string name = 2; }
      message All {
        uint32 count = 1; int32 change = 2; bool isNew = 3; string name = 4; Item item = 5; repeated uint32 codes = 6;
        repeated string names = 7; repeated Item items = 16; map<uint32, string> places = 17; map<string, Item> byName = 18;
      }`);
    const plain = {
      count: 4294967295,
      change: -7,
      isNew: true,
      name: `名😀${'x'.repeat(200)}`,
      item: { id: 0, name: 'a' },
      codes: [1, 300, 70000],
      names: ['', 'é'],
      items: [{ id: -1 }, {}],
      places: { 3: 'c', 1: 'a' },
      byName: { x: { id: 5 } },
    };
    const theirs = root.lookupType('All').encode(plain).finish();
    expect(Buffer.from(encode(All, plain))).toEqual(Buffer.from(theirs));
    expect(ProtoCodec.decode(All, theirs)).toEqual({
      ...plain,
      places: new Dictionary().add(1, 'a').add(3, 'c'),
      byName: new Dictionary().add('x', { id: 5 }),
    });
  });

  it('reads what is absent as its default, and does not send it on', () => {
    const empty = ProtoCodec.decode(All, new Uint8Array(0));
    const { count, isNew, name, item, codes, places } = empty;
    expect([count, isNew, name, item, codes, places]).toEqual([0, false, '', undefined, undefined, undefined]);
    expect(Object.keys(empty)).toEqual([]);
    expect(encode(All, empty)).toHaveLength(0);
    expect([...encode(Item, { id: 0 })]).toEqual([8, 0]);
  });

  it.each([0, 1, -1, 127, 128, 2 ** 28, 2 ** 31, 2 ** 32, 2 ** 35 + 5, -(2 ** 40), 2 ** 53 - 1, 1 - 2 ** 53])(
    'carries %d in 64 bits as a number',
    value => expect(ProtoCodec.create(Wide, { signed: value }).signed).toBe(value),
  );

  it('carries larger ones as bigints, also from their text', () => {
    const value = 2n ** 63n + 1n;
    expect(ProtoCodec.create(Wide, { signed: -value + 2n, unsigned: value })).toEqual({
      signed: -value + 2n,
      unsigned: value,
    });
    expect(ProtoCodec.create(Wide, { ids: { [String(value)]: 1 } }).ids?.firstKey()).toBe(value);
  });

  it('passes over unknown fields and takes numbers that are not packed', () => {
    const bytes = [0x98, 0x06, 5, 0x9a, 0x06, 2, 1, 2, 0x9d, 0x06, 1, 2, 3, 4, 0x9b, 0x06, 8, 1, 0x9c, 0x06];
    expect(ProtoCodec.decode(All, Uint8Array.from([...bytes, 0x30, 7, 0x30, 8, 0x08, 1]))).toEqual({
      codes: [7, 8],
      count: 1,
    });
  });

  it.each([
    ['a number cut off', [0x08, 0x80]],
    ['a number without end', [0x08, ...Array(11).fill(0xff)]],
    ['a text longer than the message', [0x22, 0xff, 0xff, 0xff, 0xff, 0x0f, 65]],
    ['a record longer than its list entry', [0x2a, 2, 0x12, 5, 65, 65, 65, 65, 65]],
    ['a packed number across the end of its list', [0x32, 1, 0x80, 1]],
    ['an unknown wire type', [0x0e]],
    ['field 0', [0, 0]],
  ])('refuses %s', (_, bytes) => expect(() => ProtoCodec.decode(All, Uint8Array.from(bytes))).toThrow());

  it('gives a message or an error for whatever comes', () => {
    const sound = encode(All, sampleOf(All));
    let seed = 1;
    const random = (below: number) => (seed = (seed * 48271) % 2147483647) % below;
    for (let i = 0; i < 20000; i++) {
      const bytes = sound.slice(0, random(4) ? sound.length : random(sound.length));
      for (let changes = random(4); changes >= 0; changes--) bytes[random(bytes.length)] = random(256);
      try {
        ProtoCodec.decode(i % 2 ? All : Tree, bytes);
      } catch (error) {
        expect(error).toBeInstanceOf(Error);
      }
    }
  });

  it('writes messages larger than its buffer', () => {
    const name = '名'.repeat(50000);
    expect(ProtoCodec.create(Tree, { name, parts: [{ name }] })).toEqual({ name, parts: [{ name }] });
  });
});
