import { TimeMgr } from '../../core/time/TimeMgr';
import { RiskModule } from '../RiskModule';

/** How long the income has been gathering, and how long it still can, in seconds. */
export function hangupTime(): { elapsed: number; left: number } {
  const { hangupDt, maxSeconds } = RiskModule.Ins.boostInfo ?? { hangupDt: 0, maxSeconds: 0 };
  const elapsed = Math.min(TimeMgr.Ins.serverTime() - hangupDt, maxSeconds);
  return { elapsed, left: maxSeconds - elapsed };
}

/** As the player reads a limit: 12小时, 12.5小时 */
export const hoursText = (seconds: number): string => `${Math.floor(seconds / 360) / 10}小时`;
