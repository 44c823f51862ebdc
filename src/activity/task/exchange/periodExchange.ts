import { DAY } from '../../../core/time/calendar';
import type { ExchangeOffer } from '../../purchase/goods/exchange';

/** The activity's id: no server has one for it yet. */
export const PERIOD_EXCHANGE: number = 90001;

export type PeriodExchangeConfig = readonly [
  /** How long a period is. */
  days: number,
  /** Counted from 1. */
  periods: readonly (readonly [period: number, offers: readonly ExchangeOffer[]])[],
];

/** At a time, in server seconds. */
export const periodAt = ([days]: PeriodExchangeConfig, startDt: number, now: number): number =>
  Math.max(0, Math.ceil((now - startDt) / (days * DAY)));

export const offersIn = ([, periods]: PeriodExchangeConfig, period: number): readonly ExchangeOffer[] =>
  periods.find(([number]) => number === period)?.[1] ?? [];
