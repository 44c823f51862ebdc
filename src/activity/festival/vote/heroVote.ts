import { listOf } from '../../../core/base/readJson';
import type { ActInfo } from '../../ActInfo';

export type Candidate = readonly [id: number, name: string, picture: string, group: number];

export type VoteConfig = readonly [
  candidates: readonly Candidate[],
  reserved: unknown,
  /** Seconds from the beginning of the activity, in which votes count. */
  length: number,
];

export interface VoteData {
  /** Whom the player has voted for. */
  vote?: number;
  /** By candidate. */
  voteCounts?: { readonly [id: number]: number };
}

export interface Vote {
  id: number;
}

export enum ActVoteState {
  CanVote = 1,
  Voted = 2,
  TimeOut = 3,
}

/** In server seconds. */
export const voteEnd = ({ startDt, config }: ActInfo<VoteConfig>): number => startDt + (config?.[2] ?? 0);

export interface VoteGroup {
  /** From 1: A, B … */
  group: number;
  candidates: readonly Candidate[];
}

export function voteGroups(config?: VoteConfig | null): VoteGroup[] {
  const candidates = listOf(config?.[0]);
  const groups = [...new Set(candidates.map(([, , , group]) => group))].sort((a, b) => a - b);
  return groups.map(group => ({ group, candidates: candidates.filter(([, , , own]) => own === group) }));
}
