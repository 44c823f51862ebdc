import { RegisterClass } from '../base/RegisterClass';
import { List } from './List';

/** Keys are matched by their text: 5 and "5" are one key. */
export type Key = string | number | bigint;

/**
 * A map that keeps the order in which keys came and reads by key or by position.
 * While `foreach` or `find` walks through it, writes are silently refused.
 */
@RegisterClass('Dictionary')
export class Dictionary<K extends Key, V> {
  private readonly keyList = new List<K>();
  private readonly valueList = new List<V>();
  private readonly keyIndex = new Map<string, number>();
  private _readOnly: boolean;
  private iterating = false;

  constructor(readOnly = false) {
    this._readOnly = readOnly;
  }

  get length(): number {
    return this.keyList.length;
  }

  get readOnly(): boolean {
    return this._readOnly;
  }

  /** There is no way back. */
  setReadOnly(readOnly: boolean): this {
    this._readOnly ||= readOnly;
    return this;
  }

  /** A known key keeps its place and gets the new value. */
  overlay(key: K, value: V): this {
    if (this.isLocked || isAbsent(key)) return this;
    const index = this.indexOfKey(key);
    if (index === undefined) {
      this.keyIndex.set(String(key), this.length);
      this.keyList.add(key);
      this.valueList.add(value);
    } else {
      this.valueList.set(index, value);
    }
    return this;
  }

  add(key: K, value: V): this {
    return this.overlay(key, value);
  }

  put(key: K, value: V): this {
    return this.overlay(key, value);
  }

  /** During a walk it is refused with null. */
  addAll(other: Dictionary<K, V> | null | undefined): this | null {
    if (this.iterating) return null;
    other?.keyList.forEach((key, i) => {
      this.overlay(key, other.valueList[i]!);
    });
    return this;
  }

  /** Gives the removed value, or null. */
  remove(key: K): V | null {
    const index = this.indexOfKey(key);
    if (this.isLocked || isAbsent(key) || index === undefined) return null;
    this.keyIndex.delete(String(key));
    this.keyList.removeAt(index);
    for (let i = index; i < this.length; i++) this.keyIndex.set(String(this.keyList[i]), i);
    return this.valueList.removeAt(index);
  }

  removeAt(index: number): V | null {
    const key = this.keyAt(index);
    return key === undefined ? null : this.remove(key);
  }

  clear(): this {
    if (this.isLocked) return this;
    this.keyIndex.clear();
    this.keyList.clear();
    this.valueList.clear();
    return this;
  }

  contains(key: K): boolean {
    return this.keyIndex.has(String(key));
  }

  getByKey(key: K): V | undefined {
    const index = this.indexOfKey(key);
    return index === undefined ? undefined : this.valueList[index];
  }

  keyAt(index: number): K | undefined {
    return this.keyList.get(index) ?? undefined;
  }

  valueAt(index: number): V | undefined {
    return this.valueList.get(index) ?? undefined;
  }

  indexOfKey(key: K): number | undefined {
    return this.keyIndex.get(String(key));
  }

  firstKey(): K | null {
    return this.keyList.first();
  }

  /** The first value that is not absent. */
  first(): V | null {
    return this.valueList.first();
  }

  /** Without a copy it is the dictionary's own list, for reading only. */
  getKeys(copy = true): List<K> {
    return copy ? this.keyList.clone() : this.keyList;
  }

  getValues(copy = true): List<V> {
    return copy ? this.valueList.clone() : this.valueList;
  }

  clone(): Dictionary<K, V> {
    return new Dictionary<K, V>().addAll(this)!;
  }

  find(test?: (value: V) => unknown): V | undefined {
    if (!test) return undefined;
    return this.walk(() => this.valueList.toArray().find(value => test(value)));
  }

  foreach(visit?: (key: K, value: V, index: number) => void): void {
    if (!visit) return;
    this.walk(() => {
      for (let i = 0; i < this.length; i++) visit(this.keyList[i]!, this.valueList[i]!, i);
    });
  }

  private get isLocked(): boolean {
    return this._readOnly || this.iterating;
  }

  /** A walk inside a walk ends the lock for both. */
  private walk<R>(run: () => R): R {
    this.iterating = true;
    try {
      return run();
    } finally {
      this.iterating = false;
    }
  }
}

const isAbsent = (key: unknown) => key === null || key === undefined;
