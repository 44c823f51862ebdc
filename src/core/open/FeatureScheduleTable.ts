import { json, num, unread } from '../tables/columns';
import { defineTable } from '../tables/defineTable';
import type { DailyWindowSpec } from '../time/dailyWindow';

/** Features that are open at certain times of the day only. */
export const FeatureScheduleTable = defineTable('FeatureScheduleTable', {
  /** Feature id */
  id: num,
  _: unread(3),
  schedule: json<DailyWindowSpec[]>(),
});

/** The periods in which a feature is open. */
export const scheduleOf = (feature: number): readonly DailyWindowSpec[] =>
  FeatureScheduleTable.get(feature)?.schedule ?? [];
