import { GameMgr } from '../../boot/session/GameMgr';
import { DAY } from '../../core/time/calendar';
import { TimeMgr } from '../../core/time/TimeMgr';
import { EATYE } from '../../data/EATYE';
import { ActModule } from '../ActModule';

/** The player has bought a card, and for some days gets the rewards of adverts without them. */
export function isAdFree(): boolean {
  const days = ActModule.Ins.getInfo<[unknown, number?]>(EATYE.Act9)?.config?.[1] ?? 0;
  const { buyDt = 0 } = ActModule.Ins.getData<{ buyDt?: number }>(EATYE.Act9) ?? {};
  // the day on which it was bought is the first, however late
  return buyDt > 0 && TimeMgr.Ins.serverTime() < GameMgr.Ins.timeAt(buyDt, 0) + days * DAY;
}
