import { GuildWarPhase } from './GuildWarConst';

/** What the player's device remembers: the round whose result they were last to see, and whether they have. */
export interface ResultNote {
  round: number;
  /** Of the round: it tells the wars apart. */
  startDt: number;
  isOpen: boolean;
}

interface Now {
  round: number;
  startDt: number;
  /** Of the round before, if there was one and its times are known. */
  previousDt?: number | undefined;
  status: GuildWarPhase;
  /** All lanes of the battle are decided. */
  isDecided: boolean;
}

/** Each round's result is shown once: as soon as its battle is over, or else before the next one begins. */
export function dueResult(
  note: ResultNote | undefined,
  { round, startDt, previousDt, status, isDecided }: Now,
): { note: ResultNote; isDue: boolean } {
  const current = { round, startDt, isOpen: false };
  const previous = previousDt === undefined ? undefined : { round: round - 1, startDt: previousDt, isOpen: false };
  const isOf = (other: ResultNote | undefined) => note?.round === other?.round && note?.startDt === other?.startDt;
  if (note && isOf(current)) {
    const isOver = status > GuildWarPhase.Battle || (status === GuildWarPhase.Battle && isDecided);
    return { note, isDue: isOver && !note.isOpen };
  }
  const known = note && isOf(previous) ? note : previous;
  if (known && !known.isOpen && status < GuildWarPhase.Battle) return { note: known, isDue: true };
  return dueResult(current, { round, startDt, status, isDecided });
}
