export class DeepClone {
  /** Plain objects and arrays are copied through and through, everything else is shared. Cycles stay cycles. */
  static deepClone<T extends object>(value: T): T {
    return copy(value, new Map()) as T;
  }
}

/** `above` holds the copies that are being made around this one. */
function copy(value: object, above: Map<object, object>): object {
  const made: Record<string, unknown> | unknown[] = Array.isArray(value) ? [] : {};
  above.set(value, made);
  for (const [key, item] of Object.entries(value)) {
    const isObject = typeof item === 'object' && item !== null;
    (made as Record<string, unknown>)[key] = isObject ? (above.get(item) ?? copy(item, above)) : item;
  }
  above.delete(value);
  return made;
}
