const strict = JSON.parse;

/** Data tables and servers leave empty what has no entries, and some values are parsed already. */
function tolerant(value: unknown, reviver?: Parameters<typeof JSON.parse>[1]): unknown {
  if (value === undefined || value === null || value === '') return [];
  if (typeof value === 'object') return value;
  return strict(typeof value === 'string' ? value.trim() : (value as string), reviver);
}

/** For the whole page. */
export function makeJsonTolerant(): void {
  JSON.parse = tolerant;
}
