import type { Dictionary } from '../../core/collections/Dictionary';
import type { MessageClass } from './MessageClass';

export enum FieldKind {
  noKind = 0,
  single = 1,
  repeated = 2,
  Map = 3,
  /** The value of a map. */
  Null = 4,
}

export enum WireType {
  Base = 0,
  Bit64 = 1,
  Auto = 2,
  groupStart = 3,
  EndGrop = 4,
  Bit32 = 5,
  Object = 98,
  Enum = 99,
}

export enum BaseType {
  uint32 = 0,
  int32 = 1,
  sint32 = 2,
  uint64 = 3,
  int64 = 4,
  sint64 = 5,
  fixed32 = 6,
  signedFixed32 = 7,
  fixed64 = 8,
  signedFixed64 = 9,
  float = 10,
  double = 11,
  string = 12,
  bool = 13,
  /** An embedded message of class `refCls`. */
  object = 14,
}

/** One field of a message, as the codec reads it. */
export interface FieldDescriptor {
  /** The property of the message object. */
  n: string;
  ft: FieldKind;
  wt: WireType;
  /** Of a map: the key's. */
  bt: BaseType;
  refCls?: MessageClass;
  vft?: FieldKind;
  vwt?: WireType;
  vbt?: BaseType;
}

/** Field number → field, in ascending order. */
export type FieldTable = Dictionary<number, FieldDescriptor>;
