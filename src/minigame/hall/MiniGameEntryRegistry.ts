import type { MiniGameKind } from '../../data/MiniGameKind';
import { port } from '../../engine/port';
import type { Class } from '../../engine/registry';

/** How a game of the hall begins. */
export interface MiniGameEntry {
  openGame(level: number): void;
}

const entries = port(new Map<MiniGameKind, MiniGameEntry>());

/** The class begins the games of that kind. */
export function MiniGameDecorator(kind: MiniGameKind) {
  return (cls: Class<MiniGameEntry>, _context: ClassDecoratorContext): void => void entries.set(kind, new cls());
}

export const MiniGameEntryRegistry = {
  /** Nothing for a kind that has no game. */
  getGameEntry: (kind: MiniGameKind): MiniGameEntry | undefined => entries.get(kind),
  get kinds(): readonly MiniGameKind[] {
    return [...entries.keys()];
  },
};
