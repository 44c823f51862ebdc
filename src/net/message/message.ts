import { Dictionary } from '../../core/collections/Dictionary';
import { BaseType, type FieldDescriptor, FieldKind, type FieldTable, WireType } from './FieldDescriptor';
import { type MessageClass, takeMessageClass } from './MessageClass';

declare const types: unique symbol;

/** For the compiler only: what arrives, and what may be sent. */
interface Typed<In, Out> {
  readonly [types]: { in: In; out: Out };
}

export interface Field<In = unknown, Out = unknown> extends Typed<In, Out> {
  readonly no: number;
  readonly type: Omit<FieldDescriptor, 'n'>;
}

export type Fields = Record<string, Field>;

export interface Message<F>
  extends MessageClass,
    Typed<{ -readonly [K in keyof F]: Decoded<F[K]> }, { -readonly [K in keyof F]?: Sent<F[K]> }> {}

/**
 * A message as it arrives. What the server left out reads as 0, "" or false, though not in a copy made by spreading;
 * records, lists and maps are undefined. `interface MailInfo extends Decoded<typeof MailInfo> {}` gives it a name.
 */
export type Decoded<M> = M extends Typed<infer In, unknown> ? In : Record<string, unknown>;

/** A message as it may be sent: every field may be left out. */
export type Sent<M> = M extends Typed<unknown, infer Out> ? Out : object;

/**
 * Declares a message by its fields: `message({ uuid: text(1), heroes: list(2, Hero) })`.
 * One that names itself, or another that is declared later, does so in a getter:
 * `message({ name: text(1), get parts() { return list(2, Part); } })`.
 */
export function message<F extends Fields>(fields: F): Message<F> {
  const isEmpty = Object.keys(fields).length === 0;
  return takeMessageClass(isEmpty ? undefined : () => tableOf(fields)) as Message<F>;
}

function tableOf(fields: Fields): FieldTable {
  const table: FieldTable = new Dictionary();
  const ordered = Object.entries(fields).sort(([, a], [, b]) => a.no - b.no);
  for (const [n, { no, type }] of ordered) {
    const other = table.getByKey(no);
    if (other) throw new Error(`The message fields "${other.n}" and "${n}" share the number ${no}`);
    table.add(no, { n, ...type });
  }
  return table;
}

const field = <In, Out = In>(no: number, type: Field['type']) => ({ no, type }) as Field<In, Out>;
const single = <In, Out = In>(no: number, bt: BaseType, wt = WireType.Base) =>
  field<In, Out>(no, { ft: FieldKind.single, wt, bt });

// A number may be narrowed to an enumeration: `state: u32<GoodsState>(3)`.
export const u32 = <T extends number = number>(no: number) => single<T>(no, BaseType.uint32);
export const i32 = <T extends number = number>(no: number) => single<T>(no, BaseType.int32);
export const bool = (no: number) => single<boolean>(no, BaseType.bool);
export const text = (no: number) => single<string>(no, BaseType.string, WireType.Auto);

/**
 * 64 bits. Beyond 2^53 the value is a bigint, so that an id loses no digit: compare it, print it, send it back, but
 * don't calculate with it.
 */
export const u64 = <T extends number = number>(no: number) => single<T, T | bigint>(no, BaseType.uint64);
export const i64 = <T extends number = number>(no: number) => single<T, T | bigint>(no, BaseType.int64);

type Scalar<In = unknown, Out = unknown> = (no: number) => Field<In, Out>;
/** What a list or a map may hold: `text`, `u32`, …, or a message. */
type Kind = Scalar | MessageClass;
type In<K extends Kind> = K extends Scalar<infer T> ? T : Decoded<K>;
type Out<K extends Kind> = K extends Scalar<unknown, infer T> ? T : Sent<K>;

/** A record. */
export const one = <M extends MessageClass>(no: number, record: M) =>
  field<Decoded<M> | undefined, Sent<M>>(no, describe(record));

export const list = <K extends Kind>(no: number, of: K) =>
  field<In<K>[] | undefined, readonly Out<K>[]>(no, { ...describe(of), ft: FieldKind.repeated, wt: WireType.Auto });

/** A map arrives as a `Dictionary` and may also be sent as a plain object. */
export const map = <Id extends typeof u32 | typeof u64 | typeof i64 | typeof text, K extends Kind>(
  no: number,
  key: Id,
  of: K,
) => {
  const { wt: vwt, bt: vbt, refCls } = describe(of);
  return field<Dictionary<In<Id>, In<K>> | undefined, Dictionary<In<Id>, Out<K>> | Readonly<Record<In<Id>, Out<K>>>>(
    no,
    { ft: FieldKind.Map, wt: WireType.Auto, bt: describe(key).bt, vft: FieldKind.Null, vwt, vbt, refCls },
  );
};

function describe(kind: Kind): Field['type'] {
  if (isScalar(kind)) return kind(0).type;
  return { ft: FieldKind.single, wt: WireType.Auto, bt: BaseType.object, refCls: kind };
}

/** Messages are classes, the others arrow functions. */
const isScalar = (kind: Kind): kind is Scalar => !kind.prototype;
