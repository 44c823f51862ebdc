import { UserCacheMgr } from '../core/storage/UserCacheMgr';
import { Quality } from '../data/Quality';
import type { Hero } from '../net/records/Hero';
import { HeroNoticeKind, SDKEventType } from '../platform/SDKEventType';
import { SDKMgr } from '../platform/SDKMgr';
import { milestones } from './growth/heroRules';
import { HeroTable } from './HeroTable';

const REACHED = 'heroMilestones';

/** The host celebrates each grade, and each star of the best heroes, when the player reaches it for the first time. */
export function noteMilestone({ code, sectionLevel, starLevel }: Hero, kind: HeroNoticeKind): void {
  const isStar = kind === HeroNoticeKind.Second;
  if (isStar && HeroTable.get(code)?.quality !== Quality.Red) return;
  const value = isStar ? starLevel : sectionLevel;
  const reached = UserCacheMgr.Ins.getData<number[]>(REACHED + kind) ?? [];
  if (reached.includes(value)) return;
  if (!milestones().some(([of, values]) => of === kind && values.includes(value))) return;
  UserCacheMgr.Ins.setData(REACHED + kind, [...reached, value]);
  SDKMgr.Ins.emit(SDKEventType.NativeNotice, kind);
}
