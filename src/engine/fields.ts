import type { AnyClass } from './registry';

/** Standard decorators keep their notes here; the hosts' JavaScript does not know the symbol yet. */
(Symbol as { metadata?: symbol }).metadata ??= Symbol.for('Symbol.metadata');

interface Metadata {
  fields?: ReadonlyMap<string, string>;
}

/**
 * Marks a field that prefabs fill and copies take along.
 * On an accessor the value is stored in the field of the same name with an underscore in front,
 * so no setter runs while a node is put together; `onLoad` or `onEnable` applies it.
 */
export function field(_: unknown, context: ClassMemberDecoratorContext): void {
  const name = String(context.name);
  const metadata = context.metadata as Metadata;
  const stored = context.kind === 'field' ? name : `_${name}`;
  metadata.fields = new Map(metadata.fields).set(name, stored);
}

/** Name of each serialised field, parents' included, and the property that stores it. */
export function fieldsOf(cls: AnyClass): ReadonlyMap<string, string> {
  return (cls[Symbol.metadata] as Metadata | null | undefined)?.fields ?? none;
}

const none: ReadonlyMap<string, string> = new Map();
