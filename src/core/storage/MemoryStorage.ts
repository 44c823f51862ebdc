import { RegisterClass } from '../base/RegisterClass';
import { Dictionary, type Key } from '../collections/Dictionary';

/** Keys and values that can be stored as one. */
@RegisterClass('MemoryStorage')
export class MemoryStorage<V = unknown> {
  storage = new Dictionary<Key, V>();

  /** Begins anew. */
  init(): void {
    this.storage = new Dictionary();
  }

  getItem(key: Key): V | undefined {
    return this.storage.getByKey(key);
  }

  setItem(key: Key, value: V): void {
    this.storage.overlay(key, value);
  }

  removeItem(key: Key): V | null {
    return this.storage.remove(key);
  }
}
