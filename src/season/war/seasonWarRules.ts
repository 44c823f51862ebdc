import { DAY } from '../../core/time/calendar';
import { SeasonState } from './QualifyingEnum';
import type { TierRow } from './qualifyingTables';

export interface SeasonStatus {
  state: SeasonState;
  /** Seconds until the season ends, while it runs. */
  settleIn: number;
  /** Seconds until the next one begins, between two of them. */
  startIn: number;
}

/** They follow each other with so many days for playing and resting. `start` is when the first one begins. */
export function seasonAt(now: number, start: number, openDays: number, restDays: number): SeasonStatus {
  if (now < start) return { state: SeasonState.Unopen, settleIn: 0, startIn: 0 };
  const open = openDays * DAY;
  const cycle = open + restDays * DAY;
  const passed = (now - start) % cycle;
  if (passed < open) return { state: SeasonState.Open, settleIn: open - passed, startIn: 0 };
  return { state: SeasonState.Rest, settleIn: 0, startIn: cycle - passed };
}

type Paying = Pick<TierRow, 'incomePeriod' | 'incomeCap'>;

export interface Income {
  /** That count. */
  seconds: number;
  /** Each pays the tier's reward once. */
  periods: number;
  isFull: boolean;
}

/** What has added up in so many seconds; nothing in a tier without income. */
export function incomeAfter(seconds: number, { incomePeriod, incomeCap }: Paying): Income | undefined {
  if (incomeCap <= 0) return undefined;
  const counted = Math.min(Math.max(0, seconds), incomeCap);
  return { seconds: counted, periods: Math.floor(counted / incomePeriod), isFull: counted >= incomeCap };
}

/** Of so much in a period. */
export const hourly = (num: number, { incomePeriod }: Paying): number => (num * 3600) / incomePeriod;

/** Games out of so many that a promotion takes. */
export const winsNeeded = (games: number): number => Math.ceil(games / 2);
