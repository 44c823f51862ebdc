import { ActModule } from '../../activity/ActModule';
import { listOf } from '../../core/base/readJson';
import { TimeMgr } from '../../core/time/TimeMgr';

/** The activity that sells them. */
export const HOUR_PACKS = 1;

/** Lets the income gather longer. */
export type HourPack = readonly [code: number, goodsId: number, reserved: unknown, seconds: number];

/** Nothing while the activity isn't there, or is over. */
export function hourPacks(): readonly HourPack[] | undefined {
  const info = ActModule.Ins.getInfo<readonly HourPack[]>(HOUR_PACKS);
  if (!info || !ActModule.Ins.getData(HOUR_PACKS) || TimeMgr.Ins.serverTime() >= info.endDt) return undefined;
  return listOf(info.config);
}

/** Those that the player has not bought yet. */
export function hourPacksLeft(): readonly HourPack[] {
  const data = ActModule.Ins.getData<{ received?: readonly (readonly [code: number])[] }>(HOUR_PACKS);
  const received = listOf(data?.received);
  return hourPacks()?.filter(([code]) => !received.some(([bought]) => bought === code)) ?? [];
}
