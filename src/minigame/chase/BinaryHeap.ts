/** The lowest score leaves first. Among equal ones their places in the heap decide, not who came first. */
export class BinaryHeap<T> {
  private readonly content: T[] = [];

  constructor(private readonly scoreOf: (element: T) => number) {}

  get size(): number {
    return this.content.length;
  }

  push(element: T): void {
    this.content.push(element);
    this.moveUp(this.content.length - 1);
  }

  pop(): T | undefined {
    const { content } = this;
    const first = content[0];
    const last = content.pop();
    if (content.length) {
      content[0] = last!;
      this.moveDown(0);
    }
    return first;
  }

  /** Its score has fallen. */
  rescoreElement(element: T): void {
    this.moveUp(this.content.indexOf(element));
  }

  private scoreAt(index: number): number {
    return index < this.content.length ? this.scoreOf(this.content[index]!) : Number.POSITIVE_INFINITY;
  }

  private swap(a: number, b: number): void {
    const { content } = this;
    [content[a], content[b]] = [content[b]!, content[a]!];
  }

  private moveUp(index: number): void {
    while (index > 0) {
      const parent = (index - 1) >> 1;
      if (this.scoreAt(index) >= this.scoreAt(parent)) return;
      this.swap(index, parent);
      index = parent;
    }
  }

  private moveDown(index: number): void {
    for (;;) {
      let least = index;
      for (const child of [2 * index + 1, 2 * index + 2]) if (this.scoreAt(child) < this.scoreAt(least)) least = child;
      if (least === index) return;
      this.swap(index, least);
      index = least;
    }
  }
}
