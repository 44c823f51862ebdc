import { Dictionary } from '../../core/collections/Dictionary';
import { BaseType, type FieldDescriptor, FieldKind, type FieldTable, WireType } from './FieldDescriptor';
import type { MessageClass } from './MessageClass';

/** Kinds stand here by name: to compare with a text is faster than to look up a member of an enumeration. */
export interface FieldPlan {
  name: string;
  kind: keyof typeof FieldKind;
  base: BaseType;
  /** Of an embedded message, or of a map's entries: each is a message with `key` 1 and `value` 2. */
  record: MessagePlan | undefined;
  /** Number and wire type, as they stand before the value. */
  tag: number;
  isPacked: boolean;
  /** What a single value reads as when it is absent. */
  initial: unknown;
  /** Where to look for the field that follows this one. */
  next: number;
}

/** A field table made ready for the codec. */
export interface MessagePlan {
  cls: new () => object;
  /** In ascending field number. */
  fields: FieldPlan[];
  byNumber: (FieldPlan | undefined)[];
}

export function planOf(cls: MessageClass): MessagePlan {
  if (cls.plan) return cls.plan;
  const { defines } = cls;
  cls.plan = { cls, fields: [], byNumber: [] }; // before its fields: they may lead back here
  return addFields(cls.plan, defines);
}

function addFields(plan: MessagePlan, table: FieldTable | undefined): MessagePlan {
  table?.foreach((no, descriptor) => {
    const field = planField(no, descriptor, plan.fields.length);
    plan.fields.push(field);
    plan.byNumber[no] = field;
    if (field.initial !== undefined) {
      const { name, initial: value } = field;
      Object.defineProperty(plan.cls.prototype, name, { value, writable: true, configurable: true });
    }
  });
  return plan;
}

function planField(no: number, descriptor: FieldDescriptor, index: number): FieldPlan {
  const { n: name, ft: kind, refCls } = descriptor;
  const base = kind === FieldKind.Map ? BaseType.object : descriptor.bt;
  const isVarint = base !== BaseType.string && base !== BaseType.object;
  const isPacked = kind === FieldKind.repeated && isVarint;
  return {
    name,
    kind: FieldKind[kind] as FieldPlan['kind'],
    base,
    record: kind === FieldKind.Map ? planEntry(descriptor) : refCls && planOf(refCls),
    tag: (no << 3) | (isVarint && !isPacked ? WireType.Base : WireType.Auto),
    isPacked,
    initial: kind === FieldKind.single ? initialOf(base) : undefined,
    next: kind === FieldKind.single || isPacked ? index + 1 : index,
  };
}

function planEntry({ bt, vbt, refCls }: FieldDescriptor): MessagePlan {
  const single = { ft: FieldKind.single, wt: WireType.Auto };
  const table: FieldTable = new Dictionary();
  table.add(1, { n: 'key', ...single, bt }).add(2, { n: 'value', ...single, bt: vbt!, refCls });
  return addFields({ cls: class {}, fields: [], byNumber: [] }, table);
}

function initialOf(base: BaseType): unknown {
  if (base === BaseType.object) return undefined;
  if (base === BaseType.string) return '';
  return base === BaseType.bool ? false : 0;
}
