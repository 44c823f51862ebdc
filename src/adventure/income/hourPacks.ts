import { ActModule } from '../../activity/ActModule';
import { TimeMgr } from '../../core/time/TimeMgr';

/** The activity that sells them. */
export const HOUR_PACKS = 1;

/** Lets the income gather longer. */
export type HourPack = readonly [code: number, goodsId: number, reserved: unknown, seconds: number];

/** Nothing while the activity isn't there, or is over. */
export function hourPacks(): readonly HourPack[] | undefined {
  const info = ActModule.Ins.getInfo(HOUR_PACKS);
  if (!info || !ActModule.Ins.getData(HOUR_PACKS) || TimeMgr.Ins.serverTime() >= info.endDt) return undefined;
  return (info.config as HourPack[] | null) ?? [];
}

/** Those that the player has not bought yet. */
export function hourPacksLeft(): readonly HourPack[] {
  const claimed = (ActModule.Ins.getData(HOUR_PACKS)?.['claimed'] ?? []) as (readonly [code: number])[];
  return hourPacks()?.filter(([code]) => !claimed.some(([bought]) => bought === code)) ?? [];
}
