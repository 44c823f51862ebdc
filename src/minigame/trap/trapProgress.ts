import { readJson } from '../../core/base/readJson';
import { TimeMgr } from '../../core/time/TimeMgr';
import { drivers } from '../../engine/drivers';
import { levelTable } from './trapBoard';

/** Of the device: before the login there is no player yet. */
const saveKey = 'sbseds1';
/** Seconds that it is remembered. */
const LASTING = 86_400;

interface Progress {
  level: number;
  /** When it was written. */
  time: number;
}

/** The level to play next. */
export function savedLevel(): number {
  const { level, time } = readJson<Progress>(drivers.storage.get(saveKey), saveKey) ?? { level: 1, time: 0 };
  return levelTable[level - 1] && TimeMgr.Ins.serverTime() - time <= LASTING ? level : 1;
}

export function saveLevel(level: number): void {
  const progress: Progress = { level, time: TimeMgr.Ins.serverTime() };
  drivers.storage.set(saveKey, JSON.stringify(progress));
}
