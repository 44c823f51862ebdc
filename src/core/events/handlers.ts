import type { Dictionary } from '../collections/Dictionary';
import { List } from '../collections/List';
import { ObjectPool } from '../pool/ObjectPool';
import { HandlerRecord } from './HandlerRecord';

/** 3 and "3" are one event. */
export type EventType = number | string;

/** Gets the sender, and everything that was emitted in one array. */
export type EventHandler<Sender, Args extends unknown[]> = (sender: Sender, args: Args) => void;

/** The subscriptions of one sender, in the order in which they came. */
export type HandlerTable = Dictionary<EventType, List<HandlerRecord>>;

type AnyHandler = HandlerRecord['handler'];

const matches = (handler: unknown, target: unknown) => (record: HandlerRecord) =>
  record.handler === handler && record.target === target;

/** The same handler for the same target is kept once. */
export function addHandler(table: HandlerTable, type: EventType, handler: unknown, target: object): void {
  if (!handler || !target) return;
  let records = table.getByKey(type);
  if (!records) table.put(type, (records = new List()));
  if (records.some(matches(handler, target))) return;
  const record = ObjectPool.Ins.impl(HandlerRecord)!;
  record.handler = handler as AnyHandler;
  record.target = target;
  records.add(record);
}

export function removeHandler(table: HandlerTable, type: EventType, handler: unknown, target: object): void {
  if (!handler || !target) return;
  const records = table.getByKey(type);
  if (records) ObjectPool.Ins.recover(records.removeAt(records.findIndex(matches(handler, target))));
}

export function removeAllHandlers(table: HandlerTable): void {
  for (const records of table.getValues()) {
    while (records.length) ObjectPool.Ins.recover(records.shift());
  }
  table.clear();
}

export function hasHandler(table: HandlerTable, type: EventType, handler?: unknown, target?: object): boolean {
  const records = table.getByKey(type);
  if (!records?.length) return false;
  return !handler || !target || records.some(matches(handler, target));
}

/**
 * Calls copies: a handler that subscribes or unsubscribes another one changes the next emission, not this one,
 * and a record that goes back to the pool meanwhile can't turn into somebody else's.
 */
export function callHandlers(table: HandlerTable, type: EventType, sender: object, args: unknown[]): void {
  const records = table.getByKey(type);
  if (!records?.length) return;
  const copies = records.toArray().map(record => record.clone());
  for (const { handler, target } of copies) handler!.call(target, sender, args);
}
