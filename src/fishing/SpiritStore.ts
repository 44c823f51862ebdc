import { Logger } from '../core/log/Logger';
import type { Fish } from '../net/records/Fish';
import { SpiritTable } from './fishingTables';

/** The spirits that the player holds, also those in the jars of heroes, in the order in which they came. */
export class SpiritStore {
  private spirits = new Map<string, Fish>();
  private known?: readonly Fish[];

  /** Those that our tables know: the server may be newer. */
  get all(): readonly Fish[] {
    return (this.known ??= [...this.spirits.values()].filter(isKnown));
  }

  /** Those that nobody can see take their place as well. */
  get size(): number {
    return this.spirits.size;
  }

  get(uuid: string): Fish | undefined {
    return this.spirits.get(uuid);
  }

  countOf(code: number): number {
    return this.all.filter(spirit => spirit.code === code).length;
  }

  /** All that there are. */
  reset(spirits: readonly Fish[] = []): void {
    this.spirits = new Map(spirits.map(spirit => [spirit.uuid, spirit]));
    this.known = undefined;
  }

  add(spirit: Fish): void {
    this.spirits.set(spirit.uuid, spirit);
    this.known = undefined;
  }

  remove(uuid: string): void {
    this.spirits.delete(uuid);
    this.known = undefined;
  }
}

function isKnown({ code }: Fish): boolean {
  const isKnown = SpiritTable.get(code) !== undefined;
  if (!isKnown) Logger.error(`There is no spirit ${code}`);
  return isKnown;
}
