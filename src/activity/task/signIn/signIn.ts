import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import { GoodsState } from '../../../data/GoodsState';
import type { HelpEntry } from '../../../ui/common/help/helpSections';

export type SignInConfig = readonly [
  /** Of the first day, the second … Only the first thing of each is shown. */
  days: readonly (readonly Thing[])[],
  rules: readonly HelpEntry[],
];

export interface SignInData {
  /** The days up to this one can be signed. */
  count: number;
  /** The signed days, counted from 1. */
  received?: readonly number[];
}

export interface SignIn {
  /** Days. */
  ids: readonly number[];
}

export function signInState(day: number, { count, received }: SignInData): GoodsState {
  if (listOf(received).includes(day)) return GoodsState.RECEIVED;
  return day <= count ? GoodsState.CANGET : GoodsState.UNFINISHED;
}
