import { configOf } from '../../core/tables/configOf';
import { derived } from '../../core/tables/derived';
import { atTimeOfDay } from '../../core/time/calendar';
import { ServerClock } from '../../core/time/ServerClock';
import { TimeMgr } from '../../core/time/TimeMgr';
import { QualifyingTierTable, type TierRow } from './qualifyingTables';
import { type SeasonStatus, seasonAt } from './seasonWarRules';

/** A moment of the first day, in server seconds, and the days of each season and of the rest after it. */
const seasonTime = configOf<readonly [first: number, openDays: number, restDays: number]>(
  'QualifyingSeasonTime',
  [0, 7, 0],
);

const topTier = derived(QualifyingTierTable, rows => rows.valueAt(rows.length - 1));
const mostStars = derived(QualifyingTierTable, rows => {
  const most = new Map<number, number>();
  for (const { group, stars } of rows.getValues()) most.set(group, Math.max(stars, most.get(group) ?? 0));
  return most;
});

/** The tiers of the season war, and the seasons in which players climb them. */
export const QualifyingTierModel = {
  /** Levels beyond the table are further stars of the highest tier. */
  getTier(level: number): TierRow | undefined {
    const top = topTier();
    if (!top || level <= top.code) return QualifyingTierTable.get(level);
    return Object.assign(Object.create(top), { code: level, stars: top.stars + level - top.code });
  },

  /** Of all levels with that emblem. 0: it has no stars. */
  getGroupMaxStars: (level: number): number => mostStars().get(QualifyingTierModel.getTier(level)?.group ?? 0) ?? 0,

  /** 问道 2星 */
  getTierName(level: number): string {
    const tier = QualifyingTierModel.getTier(level);
    if (!tier) return '未知段位';
    return QualifyingTierModel.getGroupMaxStars(level) ? `${tier.tierName} ${tier.stars}星` : tier.tierName;
  },

  /** Server seconds: the first season begins at the server's midnight. */
  firstSeason(): number {
    const [first] = seasonTime();
    const zoned = ServerClock.Ins.toZone(first);
    return first - (zoned - atTimeOfDay(zoned, [0]));
  },

  getSeasonStatus(now = TimeMgr.Ins.serverTime()): SeasonStatus {
    const [, openDays, restDays] = seasonTime();
    return seasonAt(now, QualifyingTierModel.firstSeason(), openDays, restDays);
  },
};
