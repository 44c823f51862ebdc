import type { ToyRecord } from '../net/records/ToyRecord';

/** Nobody has changed it: it lies in a stack with others, and may be used up for another one. */
export const isPlain = ({ randomAttrs }: Pick<ToyRecord, 'randomAttrs'>): boolean => !randomAttrs?.length;

/** What red dots ask of the treasures again and again. It is counted once after each change. */
export class ToyCounts {
  /** By code, how many there are. */
  readonly all = new Map<number, number>();
  /** Those that nobody wears and that have no random attributes. */
  readonly free = new Map<number, number>();
  readonly worn = new Map<string, ToyRecord>();

  constructor(toys: Iterable<ToyRecord>) {
    for (const toy of toys) {
      const { code, num, heroUuid } = toy;
      this.all.set(code, num + (this.all.get(code) ?? 0));
      if (heroUuid) this.worn.set(heroUuid, toy);
      else if (isPlain(toy)) this.free.set(code, num + (this.free.get(code) ?? 0));
    }
  }
}
