import { TimerMgr } from '../../core/time/TimerMgr';
import { FeatureId } from '../../data/FeatureId';
import { RedDotKey } from '../../data/RedDotKey';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { QualifyingModule } from './QualifyingModule';
import { QualifyingTierRewardTable } from './qualifyingTables';

/** Seconds. The income fills by itself. */
const INCOME_STEP = 5;

const { SeasonWarTierReward, SeasonWarChallenges, SeasonWarExtra, SeasonWarTickets } = RedDotKey;

const checks = new Map([
  [SeasonWarTierReward, hasTierReward],
  [SeasonWarChallenges, () => (QualifyingModule.Ins.info?.leftChallenges ?? 0) > 0],
  /** The income is full. */
  [SeasonWarExtra, () => QualifyingModule.Ins.info !== undefined && QualifyingModule.Ins.income?.isFull === true],
  /** Thumbs-ups are left. */
  [SeasonWarTickets, () => QualifyingModule.Ins.zones.thumbsUpLeft > 0],
]);

function hasTierReward(): boolean {
  const { info, isTierRewardClaimed } = QualifyingModule.Ins;
  if (!info) return false;
  return (
    QualifyingTierRewardTable.store.find(({ code, key }) => key <= info.hLevel && !isTierRewardClaimed(code)) !==
    undefined
  );
}

/** Gives what stops them. */
export function registerDots(): () => void {
  const dots = RedDotMgr.Ins;
  dots.addDotChildren(RedDotKey.SeasonWar, [...checks.keys()]);
  dots.addDotChildren(RedDotKey.SeasonWarRankReward, SeasonWarTierReward);
  for (const [key, check] of checks) dots.registerDotCheck(key, check, undefined, FeatureId.Qualifying);
  const timer = TimerMgr.Ins.loop(INCOME_STEP, () => dots.refreshDot(SeasonWarExtra));
  return () => TimerMgr.Ins.remove(timer);
}

export function refreshDots(): void {
  for (const key of checks.keys()) RedDotMgr.Ins.refreshDot(key);
}
