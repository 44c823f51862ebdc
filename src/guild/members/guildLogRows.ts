import { TimeMgr } from '../../core/time/TimeMgr';
import type { GuildLog } from '../GuildMsg';

/** Something that has happened, or above it the day. */
export interface GuildLogItemData {
  logInfo?: GuildLog;
  isTitle: boolean;
  text?: string;
}

/** The latest first, under the day on which it was on the server. `logs` begin with the oldest. */
export function guildLogRows(logs: readonly GuildLog[]): GuildLogItemData[] {
  const rows: GuildLogItemData[] = [];
  let day: string | undefined;
  for (const logInfo of [...logs].reverse().sort((a, b) => b.dt - a.dt)) {
    const text = TimeMgr.Ins.formatDate(logInfo.dt);
    if (text !== day) rows.push({ isTitle: true, text });
    day = text;
    rows.push({ isTitle: false, logInfo });
  }
  return rows;
}
