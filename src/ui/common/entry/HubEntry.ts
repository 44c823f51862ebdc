import { FunctionOpenMgr } from '../../../core/open/FunctionOpenMgr';

/** One feature in a list of features. */
export interface HubEntry {
  /** Its function, by which the player is told why it is closed. */
  funcId: number;
  entryName?: string;
  /** The picture of the card. */
  bg?: string;
  /** The lowest comes first. */
  priority?: number;
  redDotKey?: number;
  /** Its battles, which may wait for the player to come back to this list. */
  battleType?: number | readonly number[];
  /** The list leaves it out. */
  isBlock?(): boolean;
  /** By default whether the function is open. */
  getState?(): HubEntryState;
  onTap?(): void;
}

export interface HubEntryState {
  isOpen?: boolean;
  /** Two lines, each of which a countdown may replace: seconds, and the words before them. */
  tip1?: string;
  countdown?: number;
  countdownTitle?: string;
  tip2?: string;
  tips2Dt?: number;
  tips2Title?: string;
  /** A tap counts although it is closed. */
  tapWhenClosed?: boolean;
}

export function stateOf(entry: HubEntry): HubEntryState {
  if (entry.getState) return entry.getState();
  const { allow, ext } = FunctionOpenMgr.Ins.checkOpen(entry.funcId, false);
  return { isOpen: allow, tip1: allow ? '' : ext.tip };
}
