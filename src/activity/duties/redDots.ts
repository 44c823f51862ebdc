import { ActOpenKind } from '../../data/ActOpenKind';
import { EATYE } from '../../data/EATYE';
import { activityDotKey, noticeDotKey, RedDotKey } from '../../data/RedDotKey';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';

/** The halls that share a button of the main screen. */
export function linkHallDots(): void {
  const { LimitedActs, ActHub, DragonBoatFest, DragonBoatGames } = RedDotKey;
  RedDotMgr.Ins.addDotChildren(LimitedActs, [noticeDotKey(ActOpenKind.CYCLE), noticeDotKey(ActOpenKind.HEFU)]);
  RedDotMgr.Ins.addDotChildren(DragonBoatFest, DragonBoatGames);
  RedDotMgr.Ins.addDotChildren(ActHub, [LimitedActs, noticeDotKey(ActOpenKind.FIX), activityDotKey(EATYE.Act12)]);
}
