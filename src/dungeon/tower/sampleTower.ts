import { TimeMgr } from '../../core/time/TimeMgr';
import type { Tower } from './Tower';

/** For previews: half of a stretch is behind the player. */
export function sampleTower(...towers: readonly Tower[]): void {
  const timesInfo = { times: 7, buyTimes: 0, lRCD: TimeMgr.Ins.serverTime() - 600 };
  for (const tower of towers) tower.progress = { id: 8, claimed: [3, 4, 5], timesInfo };
}
