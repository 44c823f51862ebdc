import type { HandbookStars } from './HandbookStarRow';

/** In the order of the list. */
export enum HandbookState {
  /** The player has it, and nothing of it has been activated yet. */
  canActive = 0,
  /** It has been activated, and has come further since. */
  canUpgrade = 1,
  actived = 2,
  /** The player doesn't have it. */
  locked = 3,
}

/** What is shown of one thing that can be collected. */
export interface HandbookFace {
  /** In the tables of its line: a hero's changes with its stars. */
  code: number;
  state: HandbookState;
  name: string;
  /** As `ResPath.iconPath` takes it. */
  icon: string;
  quality: number;
  /** That the next activation brings. */
  points: number;
  classIcon?: string;
  stars?: HandbookStars;
}

/** Things of one kind that can be collected: heroes, their skins … */
export interface HandbookLine {
  /** As it is now. Nothing for what the tables don't know. */
  faceOf(code: number): HandbookFace | undefined;
  /** Asks for what `canActive` and `canUpgrade` offer. `onDone` comes when the answer is applied. */
  activate(face: HandbookFace, onDone: () => void): void;
  /** Opens the window that tells more. */
  preview(face: HandbookFace): void;
}

export interface HandbookEntry {
  line: HandbookLine;
  code: number;
  state: HandbookState;
  quality: number;
}

/** What the player can do comes first, then the best. */
export function handbookEntries(line: HandbookLine, things: readonly { code: number; quality: number }[]) {
  const entries = things.flatMap(({ code, quality }): HandbookEntry[] => {
    const face = line.faceOf(code);
    return face ? [{ line, code, state: face.state, quality }] : [];
  });
  return entries.sort((a, b) => a.state - b.state || b.quality - a.quality);
}
