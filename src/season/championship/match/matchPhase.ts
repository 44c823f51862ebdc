import { TimeMgr } from '../../../core/time/TimeMgr';
import { HighPVPStageType, hourOfDay, LOCK } from '../championshipClock';
import type { MatchRow } from '../matchRows';

export enum MatchPhase {
  /** Players may hide teams until the evening. */
  Covered = 1,
  /** All line-ups are known. */
  Revealed = 2,
  Fighting = 3,
  Over = 4,
}

/** From so many seconds on a match counts as played. */
export const BEGUN = 300;
/** Seconds for which a team fights. */
export const BATTLE = 180;
const TEAMS = 3;
/** By how much the server may be late with the battles. */
const PATIENCE = 5;

/** For which a match is fought. */
export const matchSeconds = (stage: HighPVPStageType) => (stage < HighPVPStageType.Top8 ? BATTLE : TEAMS * BATTLE);

export function phaseOf({ stage, battleDt }: Pick<MatchRow, 'stage' | 'battleDt'>): MatchPhase {
  const now = TimeMgr.Ins.serverTime();
  const passed = now - battleDt;
  if (passed >= matchSeconds(stage)) return MatchPhase.Over;
  if (passed >= PATIENCE) return MatchPhase.Fighting;
  return now < hourOfDay(LOCK, battleDt) ? MatchPhase.Covered : MatchPhase.Revealed;
}
