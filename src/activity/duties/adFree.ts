import { GameMgr } from '../../boot/session/GameMgr';
import { DAY } from '../../core/time/calendar';
import { TimeMgr } from '../../core/time/TimeMgr';
import { EATYE } from '../../data/EATYE';
import { ActModule } from '../ActModule';

/** The player has bought this activity's card, and it still counts. */
export function isCardActive(actId: number): boolean {
  const days = ActModule.Ins.getInfo<[unknown, number?]>(actId)?.config?.[1] ?? 0;
  const { buyDt = 0 } = ActModule.Ins.getData<{ buyDt?: number }>(actId) ?? {};
  // the day on which it was bought is the first, however late
  return buyDt > 0 && TimeMgr.Ins.serverTime() < GameMgr.Ins.timeAt(buyDt, 0) + days * DAY;
}

/** For some days the player gets the rewards of adverts without them. */
export const isAdFree = (): boolean => isCardActive(EATYE.Act9);
