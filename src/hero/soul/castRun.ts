import { TimeMgr } from '../../core/time/TimeMgr';
import type { SoulCastInfo } from './SoulCastMsg';
import { soulCastConfig } from './soulCastConfig';

export interface CastRun {
  /** Points, at most `target`. */
  value: number;
  target: number;
  /** Seconds until it is full. */
  left: number;
}

/** How far the casting has come since the server told of it. */
export function castRun({ current, target, progressTime }: SoulCastInfo, now = TimeMgr.Ins.serverTime()): CastRun {
  const [points, seconds] = soulCastConfig.rate();
  const rate = points / seconds;
  const passed = Math.max(0, now - progressTime);
  return {
    value: Math.min(target, current + passed * rate),
    target,
    left: Math.max(0, (target - current) / rate - passed),
  };
}
