import { readJson } from '../../core/base/readJson';
import { ConfigTable } from '../../core/tables/ConfigTable';
import { DAY } from '../../core/time/calendar';
import { TimeMgr } from '../../core/time/TimeMgr';

/*
 * When the championship does what. All times are plain server seconds, as the server sends them: seasons begin at its
 * midnight, and every hour is counted from there. Only who shows a date or an hour goes through `ServerClock.toZone`.
 */

export enum HighPVPStageType {
  /** Eight groups, in which everybody meets everybody. */
  Group = 1,
  /** From 64 players to 32, and so on: one stage an evening. */
  Top32 = 2,
  Top16 = 3,
  Top8 = 4,
  Top4 = 5,
  Semifinal = 6,
  Finals = 7,
}

export enum HighPVPDayPhase {
  /** The groups are being drawn. */
  Grouping = 1,
  GroupStage = 2,
  Waiting = 3,
  Betting = 4,
  Fighting = 5,
}

export const HOUR = 3600;
/** What happens at which hour of a day. */
export const GROUPS_DRAWN = 6;
/** Line-ups are fixed and shown, and bets are taken. */
export const LOCK = 18;
export const FIGHT = 20;
/** The next stage begins. */
export const STAGE_END = 21;

const WEEK = 7 * DAY;
/** Monday, 27 November 2023, at the server's midnight. */
const FIRST_SEASON = 1_701_014_400;

const now = () => TimeMgr.Ins.serverTime();

interface Cycle {
  /** Its first season begins then. */
  first: number;
  length: number;
}

/** Seasons of a week, every two weeks. The oldest ones came every four weeks, after a trial. */
function cycleAt(time: number): Cycle | undefined {
  if (time >= FIRST_SEASON) return { first: FIRST_SEASON, length: 2 * WEEK };
  const [trial] = readJson<number[]>(ConfigTable.get('highPvpFirstSeason')?.param, 'highPvpFirstSeason') ?? [];
  return trial === undefined ? undefined : { first: trial - WEEK, length: 4 * WEEK };
}

/** Of the season that runs then; between two of them, of the next. */
export function seasonStart(time = now()): number | undefined {
  const cycle = cycleAt(time);
  if (!cycle) return undefined;
  const { first, length } = cycle;
  const latest = first + Math.floor((time - first) / length) * length;
  return time < latest + WEEK ? latest : latest + length;
}

/** From 1. Between two seasons it is that of the next. */
export const seasonNo = (time = now()): number =>
  1 + Math.floor(((seasonStart(time) ?? 0) - FIRST_SEASON) / (2 * WEEK));

/** Seconds since the season began; nothing between two of them. */
function secondsInto(time: number): number | undefined {
  const start = seasonStart(time);
  return start === undefined || time < start ? undefined : time - start;
}

export const isSeason = (time = now()): boolean => secondsInto(time) !== undefined;

/** 1 while a season runs, then 2 until the next one. */
export function weekNo(time = now()): number {
  const start = seasonStart(time) ?? Number.NaN;
  const last = time < start ? start - cycleAt(time)!.length : start;
  return Math.floor((time - last) / WEEK) + 1;
}

/** Each ends at 21:00. After the final there is none. */
export function stageAt(time = now()): HighPVPStageType | undefined {
  const seconds = secondsInto(time);
  if (seconds === undefined) return undefined;
  const stage = 1 + Math.floor((seconds + DAY - STAGE_END * HOUR) / DAY);
  return stage <= HighPVPStageType.Finals ? stage : undefined;
}

export function dayPhase(time = now()): HighPVPDayPhase | undefined {
  const seconds = secondsInto(time);
  if (seconds === undefined) return undefined;
  if (seconds < GROUPS_DRAWN * HOUR) return HighPVPDayPhase.Grouping;
  if (seconds < STAGE_END * HOUR) return HighPVPDayPhase.GroupStage;
  const hour = (seconds % DAY) / HOUR;
  if (hour <= LOCK || hour >= STAGE_END) return HighPVPDayPhase.Waiting;
  return hour < FIGHT ? HighPVPDayPhase.Betting : HighPVPDayPhase.Fighting;
}

/** When a stage of the knockout is fought. */
export function matchHour(stage: HighPVPStageType, time = now()): { start: number; end: number } | undefined {
  const season = seasonStart(time);
  if (season === undefined) return undefined;
  const start = season + (stage - 1) * DAY + FIGHT * HOUR;
  return { start, end: start + HOUR };
}

/** That hour on the server's date: `hourOfDay(LOCK)` is today at 18:00. */
export function hourOfDay(hour: number, time = now()): number {
  return time - modulo(time - FIRST_SEASON, DAY) + hour * HOUR;
}

const modulo = (a: number, b: number) => ((a % b) + b) % b;
