import { Dictionary } from '../../core/collections/Dictionary';
import type { FieldTable } from './FieldDescriptor';
import type { MessagePlan } from './MessagePlan';

/** What a message is known by. It has no fields of its own: `defines` says which there are. */
export interface MessageClass {
  new (): object;
  /** Absent for a message without fields. */
  readonly defines?: FieldTable;
  /** Made by the codec at first use. */
  plan?: MessagePlan;
}

type TableFactory = () => FieldTable;

const ClassCount = 1900;
const TableCount = 1700;

/** All message classes (s1 …) and field tables (d1 …) that there are. */
const messageSlots: { [slot: `s${number}`]: MessageClass; [slot: `d${number}`]: TableFactory } = {};
for (let i = 1; i <= ClassCount; i++) messageSlots[`s${i}`] = class {};
for (let i = 1; i <= TableCount; i++) messageSlots[`d${i}`] = () => new Dictionary();

const declared: MessageClass[] = [];
let tables = 0;

/** Every message declared so far, for tests that sweep over them. */
export const declaredMessages: readonly MessageClass[] = declared;

/** Takes the next free class, and a table slot when there are fields. */
export function takeMessageClass(table?: TableFactory): MessageClass {
  const cls = messageSlots[`s${declared.length + 1}`];
  if (!cls || (table && tables === TableCount)) throw new Error(`No slot is left for message ${declared.length + 1}`);
  declared.push(cls);
  if (table) {
    const slot = `d${++tables}` as const;
    messageSlots[slot] = table;
    setFieldTable(cls, () => messageSlots[slot]!());
  }
  return cls;
}

/** Gives the class its field table, which is made at first use. A class that has one keeps it. */
function setFieldTable(cls: MessageClass, table: TableFactory): void {
  if (Object.hasOwn(cls, 'defines')) return;
  Object.defineProperty(cls, 'defines', {
    configurable: true,
    get() {
      const value = table();
      Object.defineProperty(cls, 'defines', { value });
      return value;
    },
  });
}
