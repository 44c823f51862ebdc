import { TimeMgr } from '../../../core/time/TimeMgr';
import { HighPVPStageType, matchHour } from '../championshipClock';
import { HighPVPModule } from '../HighPVPModule';

export enum ScheduleStateType {
  pass = 0,
  openIng = 1,
  unOpen = 2,
}

export interface KnockoutEvening {
  stage: HighPVPStageType;
  name: string;
  picture: string;
  /** Server seconds; none without a season. */
  start?: number;
  state: ScheduleStateType;
  /** The players prepare for it, or fight. */
  isTop: boolean;
}

const names: [HighPVPStageType, string][] = [
  [HighPVPStageType.Top32, '三十二强'],
  [HighPVPStageType.Top16, '十六强'],
  [HighPVPStageType.Top8, '八强'],
  [HighPVPStageType.Top4, '四强'],
  [HighPVPStageType.Semifinal, '半决赛'],
  [HighPVPStageType.Finals, '决赛'],
];

function stateOf(stage: HighPVPStageType): ScheduleStateType {
  const hour = matchHour(stage);
  const now = TimeMgr.Ins.serverTime();
  if (!hour || now < hour.start) return ScheduleStateType.unOpen;
  return now < hour.end ? ScheduleStateType.openIng : ScheduleStateType.pass;
}

/** In their order, so those that are over come first. */
export const knockoutEvenings = (): KnockoutEvening[] =>
  names.map(([stage, name], i) => ({
    stage,
    name,
    picture: `ui/championship/schedule_banner_${i + 1}`,
    start: matchHour(stage)?.start,
    state: stateOf(stage),
    isTop: stage === HighPVPModule.Ins.currentStage(),
  }));
