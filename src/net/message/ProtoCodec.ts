import { Dictionary, type Key } from '../../core/collections/Dictionary';
import { BaseType, WireType } from './FieldDescriptor';
import type { MessageClass } from './MessageClass';
import { type FieldPlan, type MessagePlan, planOf } from './MessagePlan';
import type { Decoded, Sent } from './message';
import { ProtoReader } from './ProtoReader';
import { ProtoWriter } from './ProtoWriter';

/** To look a member up in the enumeration at each value would halve the speed. */
const { uint32, int32, uint64, int64, string, bool } = BaseType;

type Properties = Record<string, unknown>;

const writer = new ProtoWriter();
const reader = new ProtoReader();

export class ProtoCodec {
  /** Writes the fields that are set. */
  static encode<M extends MessageClass>(message: Sent<M>, messageClass: M): { finish(): Uint8Array } {
    writer.at = 0;
    writeMessage(message as Properties, messageClass.plan ?? planOf(messageClass));
    if (writer.at > writer.bytes.length) {
      writer.bytes = new Uint8Array(writer.at * 2);
      return ProtoCodec.encode(message, messageClass);
    }
    const bytes = writer.bytes.slice(0, writer.at);
    return { finish: () => bytes };
  }

  /** Passes over fields that the message doesn't have. Throws when the bytes are no message. */
  static decode<M extends MessageClass>(messageClass: M, bytes: Uint8Array): Decoded<M> {
    reader.bytes = bytes;
    reader.at = 0;
    return readMessage(messageClass.plan ?? planOf(messageClass), bytes.length) as Decoded<M>;
  }

  /** A message as if it had arrived with these fields. */
  static create<M extends MessageClass>(messageClass: M, fields: Sent<M>): Decoded<M> {
    return ProtoCodec.decode(messageClass, ProtoCodec.encode(fields, messageClass).finish());
  }
}

function writeMessage(message: Properties, plan: MessagePlan): void {
  for (const field of plan.fields) {
    const value = message[field.name];
    if (value === undefined || value === null) continue;
    if (field.kind === 'single') {
      // a decoded message shows 0 for what it never had
      if (value === field.initial && !Object.hasOwn(message, field.name)) continue;
      writer.uint32(field.tag);
      writeValue(value, field);
    } else if (field.isPacked) {
      if ((value as unknown[]).length === 0) continue;
      writer.uint32(field.tag);
      const start = writer.open();
      for (const item of value as unknown[]) writeValue(item, field);
      writer.close(start);
    } else {
      for (const item of field.kind === 'Map' ? entriesOf(value) : (value as unknown[])) {
        writer.uint32(field.tag);
        writeValue(item, field);
      }
    }
  }
}

function writeValue(value: unknown, { base, record }: FieldPlan): void {
  switch (base) {
    case uint32:
      writer.uint32(value as number);
      break;
    case int32:
      writer.int32(value as number);
      break;
    case uint64:
    case int64:
      writer.int64(value as number);
      break;
    case string:
      writer.text(value as string);
      break;
    case bool:
      writer.uint32(value ? 1 : 0);
      break;
    default: {
      if (!record) throw unsupported(base);
      const start = writer.open();
      writeMessage(value as Properties, record);
      writer.close(start);
    }
  }
}

function entriesOf(map: object): { key: Key; value: unknown }[] {
  if (!(map instanceof Dictionary)) return Object.entries(map).map(([key, value]) => ({ key, value }));
  const entries: { key: Key; value: unknown }[] = [];
  map.foreach((key, value) => entries.push({ key, value }));
  return entries;
}

function readMessage(plan: MessagePlan, end: number): Properties {
  const message = new plan.cls() as Properties;
  let next = 0;
  while (reader.at < end) {
    const tag = reader.uint32();
    let field = plan.fields[next]; // they mostly come in order
    if (field?.tag !== tag) {
      field = plan.byNumber[tag >>> 3];
      const isUnpacked = field?.isPacked && (tag & 7) === WireType.Base;
      if (!field || (field.tag !== tag && !isUnpacked)) {
        if (tag >>> 3 === 0) throw reader.broken();
        reader.skip(tag & 7);
        continue;
      }
    }
    next = field.next;
    if (field.kind === 'single') message[field.name] = readValue(field);
    else if (field.kind === 'Map') readEntry(field, message);
    else {
      const items = (message[field.name] ??= []) as unknown[];
      if (field.isPacked && tag === field.tag) readPacked(field, items);
      else items.push(readValue(field));
    }
  }
  if (reader.at !== end) throw reader.broken();
  return message;
}

function readValue({ base, record }: FieldPlan): unknown {
  switch (base) {
    case uint32:
      return reader.uint32();
    case int32:
      return reader.uint32() | 0;
    case uint64:
      return reader.int64(false);
    case int64:
      return reader.int64(true);
    case string:
      return reader.text();
    case bool:
      return reader.uint32() !== 0;
    default:
      if (!record) throw unsupported(base);
      return readMessage(record, reader.end());
  }
}

function readPacked(field: FieldPlan, items: unknown[]): void {
  const end = reader.end();
  while (reader.at < end) items.push(readValue(field));
  if (reader.at !== end) throw reader.broken();
}

function readEntry(field: FieldPlan, message: Properties): void {
  const entry = readValue(field) as { key: Key; value: unknown };
  const record = field.record!.fields[1]!.record;
  const map = (message[field.name] ??= new Dictionary()) as Dictionary<Key, unknown>;
  map.add(entry.key, entry.value ?? new record!.cls()); // an empty record may be left out
}

const unsupported = (base: BaseType) => new Error(`No message uses the base type ${BaseType[base]}`);
