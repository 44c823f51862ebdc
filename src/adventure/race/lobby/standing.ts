import { TimeMgr } from '../../../core/time/TimeMgr';
import { AdvModule } from '../AdvModule';
import { AdvPhase, AdvScheduleKind, advOpenTime, hasAdvOpened } from '../advSchedule';

/** Where the contest stands, and for how much longer. */
interface Standing {
  text: string;
  color: string;
  countdownTitle: string;
  /** Seconds. */
  countdown?: number;
}

const CALM = '#5bffee';
const LIVELY = '#6dffab';

const looks: Readonly<Record<AdvPhase, Omit<Standing, 'countdown'> & { until?: AdvScheduleKind }>> = {
  [AdvPhase.Enrolling]: {
    text: '报名中',
    color: CALM,
    countdownTitle: '剩余报名时间：',
    until: AdvScheduleKind.EnrolEnd,
  },
  [AdvPhase.Preparing]: {
    text: '等待比赛',
    color: CALM,
    countdownTitle: '开始倒计时：',
    until: AdvScheduleKind.ChallengeStart,
  },
  [AdvPhase.Challenging]: {
    text: '进行中',
    color: LIVELY,
    countdownTitle: '结束倒计时：',
    until: AdvScheduleKind.ChallengeEnd,
  },
  [AdvPhase.Closed]: {
    text: '等待比赛',
    color: LIVELY,
    countdownTitle: '报名倒计时：',
    until: AdvScheduleKind.NextEnrolStart,
  },
  [AdvPhase.Matching]: { text: '匹配中', color: '#ff7af4', countdownTitle: '正在寻找对手' },
};

export function standingOf(phase = AdvModule.Ins.displayPhase): Standing {
  if (!hasAdvOpened()) {
    const countdown = advOpenTime() - TimeMgr.Ins.serverTime();
    return { text: '尚未开启', color: CALM, countdownTitle: '开启倒计时：', countdown };
  }
  const { until, ...look } = looks[phase];
  const time = until === undefined ? undefined : AdvModule.Ins.getScheduleTime(until);
  return { ...look, countdown: time === undefined ? undefined : time - TimeMgr.Ins.serverTime(false) };
}
