/*
 * Keeps a sequence as numbered properties on the object itself, with the length counted
 * separately. Methods that change it check the read-only flag and the range first, and then store
 * through one unchecked private method or shrink through the length setter. Sorting works on an
 * array copy that is written back in place. Sorting by fields also leaves the bounds of equal runs
 * in sortIndex, which the next ThenBy takes as the stretches to sort, so the order of these calls
 * matters.
 */
import { RegisterClass } from '../base/RegisterClass';
import { RandomUtil } from '../math/RandomUtil';
import type { SortOrder } from './SortOrder';
import { type Compare, exchangeSort, SortUtil } from './SortUtil';

type Test<T> = (element: T, index: number) => unknown;

/**
 * An ordered sequence, read by `list[i]` or `get(i)`. Changes chain, and do nothing once the list is read-only.
 * What it doesn't have is null.
 */
@RegisterClass('List')
export class List<T> {
  readonly [index: number]: T;
  /** Where runs of equal keys begin, left by the last `SortBy` or `ThenBy`. */
  sortIndex: number[] = [];
  private _readOnly = false;
  private _length = 0;

  /**
   * The arguments are the elements: new List(5) holds a single 5, unlike new Array(5).
   */
  constructor(...items: T[]) {
    this.addRange(items);
  }

  get length(): number {
    return this._length;
  }

  /** Drops elements from the end, or appends absent ones. */
  set length(length: number) {
    if (this._readOnly) return;
    // The property is deleted as well as the count lowered, or list[i] would still show the
    // dropped element.
    while (this._length > length) delete (this as { [index: number]: T })[--this._length];
    while (this._length < length) this.put(this._length++, undefined as T);
  }

  get readOnly(): boolean {
    return this._readOnly;
  }

  /** There is no way back. */
  setReadOnly(readOnly: boolean): this {
    this._readOnly ||= readOnly;
    return this;
  }

  add(element: T): this {
    if (!this._readOnly) this.put(this._length++, element);
    return this;
  }

  push(...elements: T[]): this {
    return this.addRange(elements);
  }

  addRange(elements: readonly T[] | null | undefined): this {
    // The length is read again on each round, so this must not be given something that grows while
    // elements are added.
    if (elements) for (let i = 0; i < elements.length; i++) this.add(elements[i]!);
    return this;
  }

  addAll(other: List<T> | readonly T[] | null | undefined): this {
    // Copying the other list first lets a list be added to itself without chasing its own end.
    return this.addRange(other instanceof List ? other.toArray() : other);
  }

  /** Past the end, the gap is filled with absent elements. */
  insert(index: number, element: T): this {
    if (this._readOnly || index < 0) return this;
    if (index >= this._length) {
      // With two elements, inserting at 4 first raises the length to 4, and the element is then
      // added at index 4. At exactly the end this assignment changes nothing.
      this.length = index;
      return this.add(element);
    }
    // Goes from the back so that each element is copied before its place is overwritten.
    for (let i = this._length++; i > index; i--) this.put(i, this[i - 1]!);
    this.put(index, element);
    return this;
  }

  concat(other: List<T> | readonly T[]): List<T> {
    return this.clone().addAll(other);
  }

  reverse(): this {
    // The bounds describe the old order. A read-only list keeps its order, and so its bounds.
    if (!this._readOnly) this.sortIndex = [];
    return this.replace(this.toArray().reverse());
  }

  remove(element: T): this {
    // For an unknown element the index is -1, which removeAt refuses.
    this.removeAt(this.indexOf(element));
    return this;
  }

  removeAt(index: number): T | null {
    if (this._readOnly || !this.has(index)) return null;
    const removed = this[index]!;
    this.removeRange(index, 1);
    return removed;
  }

  /** Without a count, everything from `index` on. */
  removeRange(index: number, count = 0): this {
    if (this._readOnly || !this.has(index)) return this;
    // A count that reaches past the end is cut to what is there.
    const end = count > 0 ? Math.min(index + count, this._length) : this._length;
    // Moves the tail down over the removed range, and the shorter length then drops the leftovers.
    // Removing two from the start of 1, 2, 3 puts 3 at index 0 and leaves a length of 1.
    for (let i = end; i < this._length; i++) this.put(index + i - end, this[i]!);
    this.length -= end - index;
    return this;
  }

  contains(element: T): boolean {
    return this.indexOf(element) >= 0;
  }

  set(index: number, element: T): void {
    // An index outside the list is ignored, so set never makes the list longer.
    if (!this._readOnly && this.has(index)) this.put(index, element);
  }

  get(index: number): T | null {
    return this.has(index) ? this[index]! : null;
  }

  /** The elements from `start` up to, without, `end`. With a start outside the list it is the list itself. */
  getValues(start = 0, end = 0): List<T> {
    // In this case changes to the result are changes to this list, while otherwise the caller gets
    // a new one.
    if (!this.has(start)) return this;
    const values = new List<T>();
    const stop = end > 0 ? end : this._length;
    for (let i = start; i < stop; i++) values.add(this[i]!);
    return values;
  }

  indexOf(element: T): number {
    // Compares strictly, so 5 does not match "5" and NaN is never found.
    for (let i = 0; i < this._length; i++) if (this[i] === element) return i;
    return -1;
  }

  lastIndexOf(element: T): number {
    for (let i = this._length - 1; i >= 0; i--) if (this[i] === element) return i;
    return -1;
  }

  findIndex(test: (element: T) => unknown): number {
    for (let i = 0; i < this._length; i++) if (test(this[i]!)) return i;
    return -1;
  }

  clear(): this {
    if (this._readOnly) return this;
    this.length = 0;
    this.sortIndex = [];
    return this;
  }

  shift(): T | null {
    return this.removeAt(0);
  }

  pop(): T | null {
    return this.removeAt(this._length - 1);
  }

  random(): T | null {
    return RandomUtil.pick(this);
  }

  removeRandom(): T | null {
    // On an empty list removeAt refuses whatever index comes, and the result is null.
    return this.removeAt(RandomUtil.rangeInt(0, this._length - 1));
  }

  /** The first element that is not absent. */
  first(): T | null {
    for (const element of this) if (element !== null && element !== undefined) return element;
    return null;
  }

  /** Equal elements keep their order. */
  sort(compare: Compare<T> = this.compare): this {
    return this._length > 1 ? this.replace(exchangeSort(this.toArray(), compare)) : this;
  }

  /**
   * Values that are neither greater nor smaller, such as undefined or NaN against a number, count
   * as equal. It must not use `this`, since sort passes it on as a bare function.
   */
  compare(a: T, b: T): number {
    if (a > b) return 1;
    return a < b ? -1 : 0;
  }

  /** Sorts records by one field. `ThenBy` orders those that are equal in it by a further one. */
  SortBy(order: SortOrder, field: keyof T): this {
    // The whole list is one stretch here. This new array is later refilled with the bounds that
    // were found and becomes sortIndex.
    return this.sortByField(order, String(field), [0, this._length]);
  }

  /** Follows `SortBy` directly. */
  ThenBy(order: SortOrder, field: keyof T): this {
    // With an empty sortIndex there is no stretch to sort, and the order stays as it is.
    return this.sortByField(order, String(field), this.sortIndex);
  }

  forEach(visit?: (element: T, index: number) => void): void {
    // The length is checked on each round, so elements that the visitor appends are visited too.
    if (visit) for (let i = 0; i < this._length; i++) visit(this[i]!, i);
  }

  some(test?: Test<T>): boolean {
    if (test) for (let i = 0; i < this._length; i++) if (test(this[i]!, i)) return true;
    return false;
  }

  map<R>(convert?: (element: T, index: number) => R): List<R> {
    const results = new List<R>();
    if (convert) for (let i = 0; i < this._length; i++) results.add(convert(this[i]!, i));
    return results;
  }

  filter(test?: Test<T>): List<T> {
    const results = new List<T>();
    if (test) for (let i = 0; i < this._length; i++) if (test(this[i]!, i)) results.add(this[i]!);
    return results;
  }

  toString(): string {
    return `[${this.toArray().join(',')}]`;
  }

  toArray(): T[] {
    const elements: T[] = [];
    for (let i = 0; i < this._length; i++) elements.push(this[i]!);
    return elements;
  }

  asArray(): T[] {
    return this.toArray();
  }

  clone(): List<T> {
    // The copy can be written to even if this list is read-only, and it starts without sort
    // bounds.
    return new List<T>().addAll(this);
  }

  [Symbol.iterator](): IterableIterator<T> {
    // The array iterator works on any object with a length and numbered properties. It reads them
    // as it goes, so changes during the loop are seen.
    return Array.prototype.values.call(this);
  }

  private has(index: number): boolean {
    return index >= 0 && index < this._length;
  }

  /**
   * Checks neither the read-only flag nor the range, so callers must do both. The cast gets round
   * the readonly index signature.
   */
  private put(index: number, element: T): void {
    (this as { [index: number]: T })[index] = element;
  }

  /**
   * Expects as many elements as the list has, since set can't add any. Going through set also
   * makes sort and reverse do nothing on a read-only list.
   */
  private replace(elements: readonly T[]): this {
    elements.forEach((element, i) => {
      this.set(i, element);
    });
    return this;
  }

  private sortByField(order: SortOrder, field: string, segments: number[]): this {
    if (this._readOnly || this._length <= 1) return this;
    // The first record that is not absent decides the comparison for all of them. If its field is
    // neither text nor a number, records are only told apart as true-like or not.
    const kind = typeof (this.first() as Record<string, unknown> | null)?.[field];
    const compare =
      kind === 'string'
        ? SortUtil.compareText
        : kind === 'number' || kind === 'bigint'
          ? SortUtil.compareNumber
          : SortUtil.compareTruthy;
    SortUtil.sortSegments(this, field, order, compare, segments);
    // This has to come after sorting, because it compares neighbours and overwrites the segments
    // that the sort has just used. Grades 2, 2, 1, 1 turn the bounds 0, 4 into 0, 2, 4.
    this.sortIndex = SortUtil.segmentBounds(this, field, segments);
    return this;
  }
}
