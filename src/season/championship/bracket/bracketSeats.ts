import { BattleResult } from '../../../data/BattleEnum';
import { HighPVPStageType } from '../championshipClock';
import type { Match, StageMatches } from '../HighPVPMsg';
import { resultOf, scheduleResult } from '../matchRows';
import { finalRounds, groupRounds, type Round } from './bracketRounds';

const { Top32, Top16, Top8, Semifinal, Finals } = HighPVPStageType;

/** A place for somebody who has won a match, and below it the two who fought for it. */
export interface Seat {
  readonly x: number;
  readonly y: number;
  /** From 0 in the middle. */
  readonly round: number;
  readonly match?: number;
  readonly rivals: readonly Seat[];
  /** 0 while it is empty. */
  roleId: number;
}

/** By round. */
function emptySeats(rounds: readonly Round[]): Seat[][] {
  const seats: Seat[][] = [];
  for (let round = rounds.length - 1; round >= 0; round--) {
    const { places, matches } = rounds[round]!;
    const outer = seats[0];
    seats.unshift(
      places.map(([x, y], i) => {
        const rivals = outer?.slice(2 * i, 2 * i + 2) ?? [];
        return { x, y, round, match: matches?.[i], rivals, roleId: 0 };
      }),
    );
  }
  return seats;
}

function winnerOf({ challenger, beChallenger }: Match, result?: BattleResult): number {
  if (result === BattleResult.Win) return challenger;
  return result === BattleResult.Lose ? beChallenger : 0;
}

/** Below its winner, who has come further; while there is none, on free seats, perhaps only those of its number. */
function place(match: Match, winner: number, seats: readonly Seat[], number?: number): void {
  const isFree = (seat: Seat) => seat.match === number && seat.rivals.every(({ roleId }) => !roleId);
  const seat = seats.find(seat => (winner ? seat.roleId === winner : isFree(seat)));
  const [left, right] = seat?.rivals ?? [];
  if (!left || !right) return;
  left.roleId = match.challenger;
  right.roleId = match.beChallenger;
}

const byNumber = (records: readonly Match[] = []) => [...records].sort((a, b) => a.groupId - b.groupId);
const recordsOf = (stages: readonly StageMatches[], wanted: HighPVPStageType) =>
  byNumber(stages.find(({ stage }) => stage === wanted)?.records);

// ---------------------------------------------------------------- groups

const GROUPS = 8;

/** The matches of a group in the knockout: the last one, the two before it and the four before these. */
export type GroupMatches = readonly (readonly Match[])[];

export function groupsOf(stages: readonly StageMatches[]): GroupMatches[] {
  const rounds = [Top8, Top16, Top32].map(stage => recordsOf(stages, stage));
  const share = (matches: readonly Match[], group: number) =>
    matches.slice((group * matches.length) / GROUPS, ((group + 1) * matches.length) / GROUPS);
  return Array.from({ length: GROUPS }, (_, group) => rounds.map(matches => share(matches, group)));
}

export const isInGroup = (group: GroupMatches, roleId: number): boolean =>
  group.at(-1)!.some(({ challenger, beChallenger }) => challenger === roleId || beChallenger === roleId);

/** The eight of a group. Winners are shown an hour after their match. */
export function groupSeats(group: GroupMatches): Seat[] {
  const seats = emptySeats(groupRounds);
  const winner = (match: Match) => winnerOf(match, scheduleResult(match));
  const [last] = group[0]!;
  if (last) seats[0]![0]!.roleId = winner(last);
  group.forEach((matches, round) => {
    for (const match of matches) place(match, winner(match), seats[round]!);
  });
  return seats.flat();
}

// ---------------------------------------------------------------- the best sixteen

/** Winners go on when the next stage begins; only the champion is there at once. */
export function finalSeats(stages: readonly StageMatches[], current?: HighPVPStageType): Seat[] {
  const seats = emptySeats(finalRounds);
  const winner = (match: Match) => winnerOf(match, resultOf(match.teamResults));
  const [final] = recordsOf(stages, Finals);
  if (final) {
    seats[0]![0]!.roleId = winner(final);
    for (const match of recordsOf(stages, Semifinal)) {
      const finalist = seats[1]!.find(seat => seat.match === match.groupId);
      if (finalist) finalist.roleId = winner(match);
    }
  }
  for (let stage = Semifinal; stage >= Top8; stage--) {
    for (const match of recordsOf(stages, stage)) {
      place(match, stage === current ? 0 : winner(match), seats[Finals - stage]!, match.groupId);
    }
  }
  return seats.flat();
}
