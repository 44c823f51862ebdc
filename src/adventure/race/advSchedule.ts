import { readJson } from '../../core/base/readJson';
import { ConfigTable } from '../../core/tables/ConfigTable';
import { atTimeOfDay, weekdayOf } from '../../core/time/calendar';
import { TimeMgr } from '../../core/time/TimeMgr';

/** Where the contest stands. Times here are zoned server seconds. */
export enum AdvPhase {
  Enrolling = 1,
  Preparing = 2,
  Challenging = 3,
  Closed = 4,
  /** Only shown: somebody joins while the others fight already. */
  Matching = 5,
}

export enum AdvScheduleKind {
  EnrolStart = 0,
  EnrolEnd = 1,
  ChallengeStart = 2,
  ChallengeEnd = 3,
  NextEnrolStart = 4,
}

const { EnrolStart, EnrolEnd, ChallengeStart, ChallengeEnd, NextEnrolStart } = AdvScheduleKind;

/** A time of every week. Monday is 1. */
type WeekPoint = readonly [day: number, hour: number, minute: number, second: number];

/** This week's time of that kind; nothing while none is planned. */
export function getScheduleTime(kind: AdvScheduleKind, now = TimeMgr.Ins.serverTime(false)): number | undefined {
  if (kind === NextEnrolStart) return nextEnrolStart(now);
  const point = weekPoints()[kind];
  return point?.length === 4 ? weekTime(point, now) : undefined;
}

export function getPhase(now = TimeMgr.Ins.serverTime(false)): AdvPhase {
  const [enrolStart, enrolEnd, start, end] = [EnrolStart, EnrolEnd, ChallengeStart, ChallengeEnd].map(
    kind => getScheduleTime(kind, now) ?? Number.NaN,
  ) as [number, number, number, number];
  if (enrolStart <= now && now <= enrolEnd) return AdvPhase.Enrolling;
  if (enrolEnd < now && now < start) return AdvPhase.Preparing;
  if (start <= now && now <= end) return AdvPhase.Challenging;
  return AdvPhase.Closed;
}

/** The first contest of all begins then, in plain server seconds. */
export const advOpenTime = (): number => Number(ConfigTable.get('AdvOpenTime')?.param ?? Number.POSITIVE_INFINITY);

export const hasAdvOpened = (): boolean => TimeMgr.Ins.serverTime() >= advOpenTime();

/** This week's before it has come, next week's once the contest is over. */
function nextEnrolStart(now: number): number | undefined {
  const start = getScheduleTime(EnrolStart, now);
  const end = getScheduleTime(ChallengeEnd, now);
  if (start === undefined || now <= start) return start;
  return end !== undefined && end <= now ? atTimeOfDay(start, timeOf(weekPoints()[EnrolStart]!), 7) : undefined;
}

const weekPoints = (): readonly WeekPoint[] =>
  readJson<WeekPoint[]>(ConfigTable.get('AdvSchedule')?.param, 'AdvSchedule') ?? [];

const timeOf = ([, hour, minute, second]: WeekPoint) => [hour, minute, second] as const;

const weekTime = (point: WeekPoint, now: number) => atTimeOfDay(now, timeOf(point), point[0] - weekdayOf(now));
