export type TableKey = string | number;

export enum KeyType {
  Text = 1,
  Number = 2,
}

/** The form in which a table holds the key: callers may give 5 or "5". */
export function tableKey(key: TableKey, type: KeyType): TableKey {
  if (type === KeyType.Text) return String(key);
  return typeof key === 'number' ? key : Number(key || Number.NaN);
}
